import { AnswerError, CertificateError, ConnectionError, OutageError, ServiceError, statusOf } from '../service-client/runtime/errors.ts';
import type { Problem } from './contract.ts';

/** An error that the operator is told of. */
export class ProblemError extends Error {
  constructor(readonly problem: Problem) {
    super(problem.kind);
  }
}

/** What an error means to the operator. */
export function problemOf(error: unknown): Problem {
  if (error instanceof ProblemError) return error.problem;
  if (error instanceof CertificateError) return { kind: 'certificate', fingerprint: error.fingerprint };
  if (error instanceof ConnectionError) return { kind: 'silent' };
  if (error instanceof AnswerError) return { kind: 'unreadable' };
  if (error instanceof OutageError) return { kind: 'outOfOrder' };
  if (error instanceof ServiceError) {
    return { kind: Number(statusOf(error)) < 500 ? 'refused' : 'failed', message: error.message, code: error.name };
  }
  return { kind: 'unexpected' };
}
