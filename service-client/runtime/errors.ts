/** The input of a call is not what the operation takes; nothing was sent. */
export class InputError extends Error {
  override readonly name = 'InputError';
}

/** No whole answer came, so nothing is known of what the peer did. */
export class ConnectionError extends Error {
  override readonly name = 'ConnectionError';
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
  /** The HTTP status of the answer, where one came. */
  status?: number;
}

/** The service says that it will not or cannot do what was asked. Its name is the service's error code, without a namespace. */
export class ServiceError extends Error {
  constructor(
    code: string,
    message: string,
    readonly status: number,
  ) {
    super(message);
    this.name = code;
  }
}
