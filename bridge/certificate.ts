import { X509Certificate } from 'node:crypto';
import { ProblemError } from './problem.ts';

/** Reads a certificate that a device has told. */
export function readCertificate(text: string): X509Certificate {
  try {
    return new X509Certificate(text);
  } catch {
    throw new ProblemError({ kind: 'unreadable' });
  }
}
