/*
 * Wraps the rest of the middleware stack in a loop that sends a call until it succeeds or the
 * strategy refuses another attempt. Each failure is turned into an error record, classified and
 * joined with what the context says about the call's effect; the strategy answers with a new token
 * or by failing. That token carries the retry count and the delay into the next round. Strategies
 * without the token methods get the call and run it themselves.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import { types } from 'node:util';
import { type ErrorRecord, hasNotArrived, SilenceError } from '../errors.ts';
import { defaultTimeout, isHttpRequest, isStream, withHeaders } from '../http.ts';
import { warn } from '../logger.ts';
import type { Answer, Call, CallContext, Handler, Plugin } from '../middleware/stack.ts';
import { classifyRetryFailure } from './classify.ts';
import type { ErrorInformation, RetryStrategy } from './retry-strategy.ts';

/** The same for all attempts of a call, so that a service knows them for one. */
export const invocationHeader = 'x-brenn-invocation-id';
export const attemptHeader = 'x-brenn-attempt';

/** A strategy of the older kind runs the whole call itself. */
export interface OlderRetryStrategy {
  readonly mode?: string;
  retry(next: Handler, call: Call): Promise<Answer>;
}

export interface RetrySettings {
  readonly retryStrategy: () => Promise<RetryStrategy | OlderRetryStrategy>;
  readonly maxAttempts: () => Promise<number>;
}

/** Makes a call again for as long as the strategy grants it. */
export const retryPlugin = ({ retryStrategy, maxAttempts }: RetrySettings): Plugin => ({
  applyToStack(stack) {
    stack.add(
      (next, context) => async (call) => {
        const strategy = await retryStrategy();
        const limit = await maxAttempts();
        // Only this path sets the invocation and attempt headers and the attempt counts in the
        // metadata.
        if (isTokenBased(strategy)) return callWithRetries(strategy, limit, next, call, context);
        if (strategy.mode) context.userAgent = [...(context.userAgent ?? []), ['cfg/retry-mode', strategy.mode]];
        return strategy.retry(next, call);
      },
      { name: 'retryMiddleware', tags: ['RETRY'], step: 'finalizeRequest', priority: 'high', override: true },
    );
  },
});

/**
 * The older kind lacks these three methods, so their presence tells the two apart without a
 * marker.
 */
const isTokenBased = (strategy: RetryStrategy | OlderRetryStrategy): strategy is RetryStrategy =>
  'acquireInitialRetryToken' in strategy && 'refreshRetryTokenForRetry' in strategy && 'recordSuccess' in strategy;

async function callWithRetries(strategy: RetryStrategy, limit: number, next: Handler, call: Call, context: CallContext): Promise<Answer> {
  const { request } = call;
  const signal = context.options?.signal;
  // Made once outside the loop, so that each attempt carries the same identifier.
  const invocation = randomUUID();
  let token = await strategy.acquireInitialRetryToken(context.partition_id);
  let attempts = 1;
  let totalRetryDelay = 0;
  for (;;) {
    const headers = { [invocationHeader]: invocation, [attemptHeader]: `attempt=${attempts}; max=${limit}` };
    try {
      // Each attempt starts from the original call, so headers of an earlier attempt do not pile
      // up.
      const answer = await next(isHttpRequest(request) ? { ...call, request: withHeaders(request, headers) } : call);
      strategy.recordSuccess(token);
      Object.assign(answer.output.$metadata, { attempts, totalRetryDelay });
      return answer;
    } catch (failure) {
      // A cancelled call ends with the failure as it was thrown, before it is classified or costs
      // any budget.
      if (signal?.aborted) throw failure;
      const error = recordOf(failure);
      const information = informationOf(error, context);
      // Told before the strategy decides, so the caller hears of it even when this call is not
      // repeated.
      if (information.kind === 'THROTTLING' || information.delay) context.onAskedToWait?.(information.delay);
      // The first attempt may have consumed the stream, so there may be nothing left to send
      // again.
      if (isHttpRequest(request) && isStream(request.body)) {
        warn(context.logger, 'An error was encountered in a non-retryable streaming request.');
        throw error;
      }
      try {
        // When the strategy refuses, its own error is dropped and the caller gets the service's
        // failure.
        token = await strategy.refreshRetryTokenForRetry(token, information);
      } catch {
        error.$metadata = { ...error.$metadata, attempts, totalRetryDelay };
        throw error;
      }
    }
    // The token counts retries, not attempts: after the first refresh it says 1, and the second
    // attempt follows.
    attempts = token.getRetryCount() + 1;
    totalRetryDelay += token.getRetryDelay();
    // Stands outside the try block, so cancelling during the pause ends the loop instead of
    // counting as a failed attempt.
    await pause(token.getRetryDelay(), undefined, { signal });
  }
}

function recordOf(failure: unknown): ErrorRecord {
  // One from another JavaScript context is no instance of this one's Error.
  if (failure instanceof Error || types.isNativeError(failure)) return failure;
  // Copies the members onto a real Error, so that name, code and metadata still count when it is
  // classified.
  if (typeof failure === 'object' && failure !== null) return Object.assign(new Error(), failure);
  return new Error(typeof failure === 'string' ? failure : `BRENN SDK error wrapper for ${failure}`);
}

function informationOf(error: ErrorRecord, { hasEffect, options }: CallContext): ErrorInformation {
  const kind = classifyRetryFailure(error);
  // May be undefined; `Number` then gives NaN, the comparison below is false, and the failure does
  // not count as long.
  const delay = error.$retryable?.delay;
  // Who has waited in vain is told so, and not made to wait as long again.
  const isLong = isSilence(error) || Number(delay) >= (options?.timeout ?? defaultTimeout);
  // A call with an effect is repeated only if the service turned it away by throttling or never
  // received it. A silent failure is not repeated even for a call that only reads.
  return { kind, delay, isRepeatable: !isLong && (!hasEffect || kind === 'THROTTLING' || hasNotArrived(error)) };
}

/** Whether it took long to find out that nobody answers. */
const isSilence = (error: ErrorRecord) => error instanceof SilenceError || ['EHOSTUNREACH', 'ETIMEDOUT'].includes(Object(error.cause).code);
