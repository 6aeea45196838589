import { useTellProblem } from '../parts/use-tell-problem.ts';
import { useDevice } from './device.tsx';

/**
 * For what starts with one press, without a form in which its failure could stand. `header` says what did not happen. `isQuestion`: the device was
 * only asked, and told to do nothing.
 */
export function useTellFailure({ isQuestion = false } = {}) {
  const { name: device } = useDevice();
  const tellProblem = useTellProblem();
  return (header: string) => (error: unknown) =>
    tellProblem({ error, device, failed: header, uncertain: isQuestion ? undefined : `${header}?` });
}
