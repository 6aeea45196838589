import { AnswerError, CertificateError, ConnectionError, OutageError, ServiceError, statusOf } from '../service-client/runtime/errors.ts';
import { classifyRetryFailure } from '../service-client/runtime/retry/classify.ts';
import type { Problem } from './contract.ts';

/** An error that the operator is told of. */
export class ProblemError extends Error {
  constructor(readonly problem: Problem) {
    super(problem.kind);
  }
}

/** Something answers in the place of a device, with a web page. Like other answers that cannot be read, it may pass. */
export class WebPageError extends AnswerError {}

/** What an error means to the operator. */
export function problemOf(error: unknown): Problem {
  if (error instanceof ProblemError) return error.problem;
  if (error instanceof CertificateError) return { kind: 'certificate', fingerprint: error.fingerprint };
  if (error instanceof ConnectionError) return { kind: 'silent' };
  if (error instanceof WebPageError) return { kind: 'webPage' };
  if (error instanceof AnswerError) return { kind: 'unreadable' };
  if (error instanceof ServiceError && asksToWait(error)) return { kind: 'busy' };
  if (error instanceof OutageError) return { kind: 'outOfOrder' };
  if (error instanceof ServiceError) {
    return { kind: Number(statusOf(error)) < 500 ? 'refused' : 'failed', message: error.message, code: error.name };
  }
  return { kind: 'unexpected' };
}

/** A limit, as on the number of interfaces, does not go by waiting. */
const asksToWait = (error: ServiceError) =>
  statusOf(error) === 429 || (error.name !== 'LimitExceededException' && classifyRetryFailure(error) === 'THROTTLING');

/** An error of this computer's disk as what the operator can do about it. One of a connection has a meaning already. */
export async function onDisk<Result>(work: Promise<Result>): Promise<Result> {
  return work.catch((error: NodeJS.ErrnoException) => {
    if (!error.syscall) throw error;
    throw new ProblemError({ kind: 'notSaved', message: error.message, diskIsFull: error.code === 'ENOSPC' });
  });
}
