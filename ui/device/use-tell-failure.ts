import { useText } from '../messages/text.tsx';
import { tell } from '../news.tsx';
import { isLost, problemOf, useProblemText } from '../parts/problem.tsx';
import { useDevice } from './device.tsx';

/**
 * For what starts with one press, without a form in which its failure could stand. `header` says what did not happen. `isQuestion`: the device was
 * only asked, and told to do nothing.
 */
export function useTellFailure({ isQuestion = false } = {}) {
  const { name } = useDevice();
  const text = useText();
  const problemText = useProblemText();
  return (header: string) => (error: unknown) => {
    const { title, reason } = problemText(problemOf(error), name);
    if (isLost(error) && !isQuestion)
      tell({ type: 'warning', device: name, header: `${header}?`, content: `${title}. ${text('Common.maybeDone')}` });
    else tell({ type: 'error', device: name, header, content: reason });
  };
}
