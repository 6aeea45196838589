/** What is known of a call besides its output. */
export interface CallMetadata {
  httpStatusCode?: number | undefined;
  requestId?: string | undefined;
  extendedRequestId?: string | undefined;
  cfId?: string | undefined;
  /** How often the call was made until it succeeded or was given up. */
  attempts?: number;
  /** Milliseconds that were waited between the attempts. */
  totalRetryDelay?: number;
}

/** An error with which a call ended. */
export interface ErrorRecord extends Error {
  $metadata?: CallMetadata;
  /** Hints for who would call again. */
  $retryable?: { readonly throttling?: boolean | number; readonly delay?: number } | undefined;
}

/** The HTTP status of the answer that a call failed with, where one came. */
export const statusOf = (error: unknown) => (error as ErrorRecord | undefined)?.$metadata?.httpStatusCode;

/** The input of a call is not what the operation takes; nothing was sent. */
export class InputError extends Error {
  override readonly name = 'InputError';
}

/** No whole answer came, so nothing is known of what the peer did. */
export class ConnectionError extends Error {
  override readonly name = 'ConnectionError';
}

/** No answer came for as long as the caller would wait, or no end of it. */
export class SilenceError extends ConnectionError {
  constructor(host: string, timeout: number, whatItDid = 'was silent for') {
    super(`${host} ${whatItDid} ${timeout} ms.`);
  }
}

/** Whether no connection came to be, so that the peer knows nothing of the call. */
export function hasNotArrived(error: unknown): boolean {
  if (!(error instanceof ConnectionError)) return false;
  // Several errors stand for the several addresses of one host.
  return [error, Object(error.cause)].some(({ syscall, errors }) => ['connect', 'getaddrinfo'].includes(syscall) || errors !== undefined);
}

/** The peer shows a certificate that is not trusted; it was sent nothing. */
export class CertificateError extends Error {
  override readonly name = 'CertificateError';
  constructor(
    /** SHA-256 of the certificate, as pairs of digits joined by colons. */
    readonly fingerprint: string,
    reason: string,
  ) {
    super(`The certificate ${fingerprint} is not trusted: ${reason}`);
  }
}

/** An answer came that cannot be read: it is damaged, or something else answers. */
export class AnswerError extends Error {
  override readonly name = 'AnswerError';
}

/** The service says that it will not or cannot do what was asked. Its name is the service's error code, without a namespace. */
export class ServiceError extends Error implements ErrorRecord {
  $metadata: CallMetadata;
  constructor(code: string, message: string, status: number | undefined) {
    super(message);
    this.name = code;
    this.$metadata = { httpStatusCode: status };
  }
}

/** A status alone says that the service does not work now. Often that is the answer of a proxy before it. */
export class OutageError extends ServiceError {}
