/*
 * Sorts a failure into one of four kinds by its name, status, code and retry hint. The checks run
 * from the most specific to the most general, and the first that holds decides. The retry plugin
 * hands the kind to the strategy, which repeats only throttling and transient failures.
 */
import { ConnectionError, type ErrorRecord, statusOf } from '../errors.ts';

export type ErrorKind = 'THROTTLING' | 'TRANSIENT' | 'SERVER_ERROR' | 'CLIENT_ERROR';

export const throttlingErrorNames = [
  'BandwidthLimitExceeded',
  'RUXELThrottledException',
  'LimitExceededException',
  'PriorRequestNotComplete',
  'ProvisionedThroughputExceededException',
  'RequestLimitExceeded',
  'RequestThrottled',
  'RequestThrottledException',
  'SlowDown',
  'ThrottledException',
  'Throttling',
  'ThrottlingException',
  'TooManyRequestsException',
  'TransactionInProgressException',
];
export const transientErrorNames = ['TimeoutError', 'RequestTimeout', 'RequestTimeoutException'];
/**
 * 501 is left out, so it ends as SERVER_ERROR and is not repeated.
 */
export const transientStatusCodes = [500, 502, 503, 504];
export const socketTimeoutCodes = ['ECONNRESET', 'ECONNREFUSED', 'EPIPE', 'ETIMEDOUT'];
export const networkErrorCodes = ['EHOSTUNREACH', 'ENETUNREACH', 'ENOTFOUND'];

/**
 * The hint has to be exactly true or 1; a string such as "false" does not count.
 */
const isThrottling = (error: ErrorRecord) =>
  statusOf(error) === 429 ||
  throttlingErrorNames.includes(error.name) ||
  error.$retryable?.throttling === true ||
  error.$retryable?.throttling === 1;

const isTransient = (error: ErrorRecord & { readonly code?: string }) =>
  error instanceof ConnectionError ||
  transientErrorNames.includes(error.name) ||
  transientStatusCodes.includes(statusOf(error) ?? 0) ||
  [...socketTimeoutCodes, ...networkErrorCodes].includes(error.code ?? '');

const isServerError = (error: ErrorRecord) => (statusOf(error) ?? 0) >= 500;

/** Tells what kind of failure an error is, and so whether it may pass by itself. */
export function classifyRetryFailure(error: ErrorRecord): ErrorKind {
  // Goes first because kinds overlap: "SlowDown" with status 503 is also transient, but as
  // throttling it gets the longer first delay.
  if (isThrottling(error)) return 'THROTTLING';
  if (isTransient(error)) return 'TRANSIENT';
  return isServerError(error) ? 'SERVER_ERROR' : 'CLIENT_ERROR';
}
