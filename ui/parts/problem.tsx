import type { ReactNode } from 'react';
import type { Problem } from '../../bridge/contract.ts';
import { Alert } from '../../ui-kit/display/alert/alert.tsx';
import { Popover } from '../../ui-kit/display/popover/popover.tsx';
import { type MessageId, useText } from '../messages/text.tsx';

/** What is the matter when a call of the bridge threw `error`. */
export const problemOf = (error: unknown): Problem => (error as { problem?: Problem }).problem ?? { kind: 'unexpected' };

/** For a problem that the page itself has found. */
export class PageProblem extends Error {
  constructor(readonly problem: Problem) {
    super(problem.kind);
  }
}

/** One that a field of the form says, as long as the form is there. */
export class FieldProblem extends PageProblem {}

/** Whether only the answer may be missing: what was asked for may be done all the same. */
export const isLost = (error: unknown) =>
  ['silent', 'nameNotFound', 'silentCompute', 'unreadable', 'outOfOrder'].includes(problemOf(error).kind);

/** The id of what to do. */
function adviceOf(problem: Problem): MessageId {
  if (problem.kind === 'notSaved' && problem.diskIsFull) return 'Problem.notSaved.full';
  if (problem.kind === 'unexpected' && problem.logs) return 'Problem.unexpected.logged';
  return `Problem.${problem.kind}.text`;
}

/** Their text alone says what happened. */
const plainKinds: readonly Problem['kind'][] = ['failed', 'notSaved', 'refused', 'unexpected'];

/** Gives what says in words what is the matter. `device` is what the operator calls it, or its address. */
export function useProblemText() {
  const text = useText();
  return (problem: Problem, device = '') => {
    const values = { address: device, device, ...problem };
    const title = text(`Problem.${problem.kind}.title`, values);
    const advice = text(adviceOf(problem), values);
    /** For a place with a heading of its own, which says what did not happen. */
    const reason = plainKinds.includes(problem.kind) ? advice : `${title}. ${advice}`;
    return { title, text: advice, reason };
  };
}

/** What to say of a question that Tessary asks again by itself, in place of "Try again". */
export const askedAgain: Partial<Record<Problem['kind'], MessageId>> = {
  busy: 'Problem.busy.lasting',
  outOfOrder: 'Problem.outOfOrder.lasting',
  webPage: 'Problem.webPage.lasting',
};

interface ProblemAlertProps {
  /** What a call of the bridge threw. */
  error: unknown;
  device?: string | undefined;
  /** Of the device: not each has a display. */
  model?: string | undefined;
  /** What did not happen, like "File share not started", in place of the general title. */
  title?: string | undefined;
  /** The device was told to do something. Where only its answer is missing, it may have done it. */
  isAct?: boolean;
  /** What to do, where this page knows better than the general text. */
  advice?: typeof askedAgain;
  action?: ReactNode;
}

/** Says at the place where something was tried why it did not work, and what to do. */
export function ProblemAlert({ error, device, model, title, isAct = false, advice, action }: ProblemAlertProps) {
  const text = useText();
  const problemText = useProblemText();
  const problem = problemOf(error);
  const general = problemText(problem, device);
  if (isAct && isLost(error))
    return (
      <Alert type="warning" role="alert" header={general.title} action={action}>
        {text('Common.maybeDone')}
      </Alert>
    );
  const own = advice?.[problem.kind];
  return (
    <Alert type="error" role="alert" header={title ?? general.title} action={action}>
      {own ? text(own, { device, model, ...problem }) : title ? general.reason : general.text}{' '}
      {'code' in problem && (
        // What was said is in the general text; the page's own may leave it out.
        <Popover inline content={own ? `${problem.message} (${problem.code})` : problem.code}>
          {text('Common.details')}
        </Popover>
      )}
    </Alert>
  );
}
