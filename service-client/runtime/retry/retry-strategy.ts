import type { ErrorKind } from './classify.ts';

export interface RetryToken {
  /** How often the call was made again so far. */
  getRetryCount(): number;
  /** Milliseconds to wait before the next attempt. */
  getRetryDelay(): number;
}

export interface ErrorInformation {
  readonly kind: ErrorKind;
  /** Whether the call may be made again without doing its work twice. */
  readonly isRepeatable: boolean;
  /** Milliseconds that the service asks to wait. */
  readonly delay?: number | undefined;
}

export interface RetryStrategy {
  acquireInitialRetryToken(partition: string | undefined): Promise<RetryToken>;
  /** Fails when the call is not to be made again. */
  refreshRetryTokenForRetry(token: RetryToken, information: ErrorInformation): Promise<RetryToken>;
  recordSuccess(token: RetryToken): void;
}

export const usualAttempts = 3;

/** Retries that the calls of one partition share. Each call that succeeds gives one back. */
const budget = 20;

/** The first delay, in milliseconds; each further one is twice as long. */
const firstDelay = { THROTTLING: 500, TRANSIENT: 100 };

interface BudgetToken extends RetryToken {
  readonly partition: string;
}

/** Repeats what may pass by itself, with growing pauses, and ever less while nothing succeeds. */
export function createRetryStrategy(maxAttempts: () => Promise<number>): RetryStrategy {
  /** By partition, how much of its budget is used up. */
  const used = new Map<string, number>();
  const tokenOf = (partition: string, count: number, delay: number): BudgetToken => ({
    partition,
    getRetryCount: () => count,
    getRetryDelay: () => delay,
  });

  return {
    async acquireInitialRetryToken(partition = '') {
      return tokenOf(partition, 0, 0);
    },
    async refreshRetryTokenForRetry(token: BudgetToken, { kind, isRepeatable, delay = 0 }) {
      const limit = await maxAttempts();
      const { partition } = token;
      const count = token.getRetryCount() + 1;
      const usedUp = used.get(partition) ?? 0;
      const mayPass = kind === 'THROTTLING' || kind === 'TRANSIENT';
      if (!mayPass || !isRepeatable || count >= limit || usedUp >= budget) {
        throw new Error('The call is not made again.');
      }
      used.set(partition, usedUp + 1);
      // Callers that failed together do not come back together.
      const ownDelay = firstDelay[kind] * 2 ** (count - 1) * (0.5 + Math.random() / 2);
      return tokenOf(partition, count, Math.max(delay, Math.round(ownDelay)));
    },
    recordSuccess({ partition }: BudgetToken) {
      const left = (used.get(partition) ?? 0) - 1;
      if (left > 0) used.set(partition, left);
      else used.delete(partition);
    },
  };
}
