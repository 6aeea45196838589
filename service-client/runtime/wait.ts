import { setTimeout as pause } from 'node:timers/promises';
import type { Service } from '../definition/notation.ts';
import { type Client, exchange } from './client.ts';
import type { Acceptor } from './documents.ts';
import { AnswerError, type CallMetadata, type ErrorRecord, ServiceError, statusOf } from './errors.ts';
import type { SendOptions } from './http.ts';
import { readPath } from './read-path.ts';
import { classifyRetryFailure } from './retry/classify.ts';

/** What one attempt came to: an answer, or the error in its place. */
export interface Attempt {
  readonly $metadata?: CallMetadata;
  readonly output?: object;
  readonly error?: unknown;
}

export interface WaitOptions extends SendOptions {
  /** Told of each attempt, so that a screen can show how it goes. */
  readonly onAttempt?: (attempt: Attempt) => void;
}

export interface Waited {
  /** 'timedOut': the service was still on its way when the last attempt was made. */
  readonly outcome: 'reached' | 'failed' | 'timedOut';
  readonly last: Attempt;
}

/**
 * Polls until a waiter's wanted state is reached or cannot be reached any more. An attempt without a usable answer uses up
 * its turn; an error that will not pass by itself ends the waiting.
 */
export async function waitFor<Of extends Service>(
  client: Client<Of>,
  waiterName: string,
  input: object,
  { onAttempt, ...options }: WaitOptions = {},
): Promise<Waited> {
  const { waiters } = await client.documents.waiters();
  const waiter = waiters[waiterName];
  if (!waiter) throw new Error(`The service has no waiter ${waiterName}.`);

  for (let count = 1; ; count++) {
    const attempt: Attempt = await exchange(client, waiter.operation, input, options).catch((error: unknown) => ({ error }));
    options.signal?.throwIfAborted();
    onAttempt?.(attempt);
    const state = waiter.acceptors.find((acceptor) => matches(acceptor, attempt))?.state;
    if (state === 'success') return { outcome: 'reached', last: attempt };
    if (state === 'failure') return { outcome: 'failed', last: attempt };
    if (state === undefined && attempt.error && !mayPass(attempt.error)) throw attempt.error;
    if (count >= waiter.maxAttempts) return { outcome: 'timedOut', last: attempt };
    // An interrupted pause ends with an error of its own.
    await pause(waiter.delay * 1000, undefined, options.signal && { signal: options.signal }).catch(() => {});
    options.signal?.throwIfAborted();
  }
}

const mayPass = (error: unknown) => error instanceof AnswerError || classifyRetryFailure(error as ErrorRecord) !== 'CLIENT_ERROR';

function matches({ matcher, argument = '', expected }: Acceptor, { $metadata, output, error }: Attempt): boolean {
  if (matcher === 'error') return error instanceof ServiceError && error.name === expected;
  if (matcher === 'status') return ($metadata?.httpStatusCode ?? statusOf(error)) === expected;
  if (!output) return false;
  const value = readPath(output, argument);
  if (matcher === 'path') return value === expected;
  if (!Array.isArray(value)) return false;
  // An empty list says nothing yet: nothing in it has the state that is waited for.
  return matcher === 'pathAny' ? value.includes(expected) : value.length > 0 && value.every((item) => item === expected);
}
