import { useText } from '../messages/text.tsx';
import { tell } from '../news.tsx';
import { isLost, problemOf, useProblemText } from './problem.tsx';

interface Told {
  error: unknown;
  device: string | undefined;
  /** Says what did not happen. */
  failed: string;
  /** Says that it may have happened: for an act of which only the answer is missing. */
  uncertain?: string | undefined;
}

/** Gives what tells in the news why something did not work that has no place of its own on the page any more. */
export function useTellProblem() {
  const text = useText();
  const problemText = useProblemText();
  return ({ error, device, failed, uncertain }: Told) => {
    const problem = problemOf(error);
    const { title, text: advice, reason } = problemText(problem, device);
    // The device has done it.
    if (problem.kind === 'outOfReach') return tell({ type: 'error', header: title, content: advice });
    const news =
      uncertain && isLost(error)
        ? ({ type: 'warning', header: uncertain, content: `${title}. ${text('Common.maybeDone')}` } as const)
        : ({ type: 'error', header: failed, content: reason } as const);
    // Brenn is no device, and the reason names it.
    tell({ ...news, device: device === 'Brenn' || (device && news.header.includes(device)) ? undefined : device });
  };
}
