import { tell } from '../news.tsx';
import { problemOf, useProblemText } from '../parts/problem.tsx';
import { useDevice } from './device.tsx';

/** For an act that starts with one press, without a form in which its failure could stand. `header` says what did not happen. */
export function useTellFailure() {
  const { name } = useDevice();
  const problemText = useProblemText();
  return (header: string) => (error: unknown) =>
    tell({ type: 'error', device: name, header, content: problemText(problemOf(error), name).reason });
}
