import type { ComponentProps, ReactNode } from 'react';
import { useText } from '../messages/text.tsx';
import { ProblemAlert, problemOf } from '../parts/problem.tsx';
import { useAccount } from './data.ts';

interface VendorProblemProps extends Pick<ComponentProps<typeof ProblemAlert>, 'isAct'> {
  error: unknown;
  /** What did not happen. Without it the vendor was only asked: whom it refuses an answer has the wrong account. */
  title?: string;
  /** Stands where another account would help. */
  action?: ReactNode;
}

/** Whether the vendor knows the account and only does not let it do this one thing. */
export function isForbidden(error: unknown) {
  const problem = problemOf(error);
  return problem.kind === 'refused' && problem.code.startsWith('AccessDenied');
}

/** Says why the vendor does not answer, or does not do something. */
export function VendorProblem({ error, isAct, title, action }: VendorProblemProps) {
  const text = useText();
  const { data: { profile = '' } = {} } = useAccount();
  const problem = problemOf(error);
  const isRefused = !title && problem.kind === 'refused';
  const isForeign = isRefused && !isForbidden(error);
  return (
    <ProblemAlert
      error={error}
      isAct={isAct}
      device="Brenn"
      title={isForeign ? text('Account.refused.title', { profile }) : title}
      advice={{
        refused: isForeign ? 'Account.refused.text' : undefined,
        silent: title ? 'Account.silentForAct' : 'Account.silent',
        outOfOrder: title ? 'Account.outOfOrderForAct' : 'Account.outOfOrder',
        busy: title ? undefined : 'Account.outOfOrder',
        unreadable: 'Account.changedOnTheWay',
        certificate: 'Account.changedOnTheWay',
      }}
      action={(isRefused || problem.kind === 'badAccount' || problem.kind === 'nameNotFound') && action}
    />
  );
}
