import { X509Certificate } from 'node:crypto';
import type { DeviceLink } from './device-link.ts';
import { ProblemError } from './problem.ts';

/** Reads a certificate that a device has told. */
export function readCertificate(text: string): X509Certificate {
  try {
    return new X509Certificate(text);
  } catch {
    throw new ProblemError({ kind: 'unreadable' });
  }
}

/** Asks a device for one of its certificates. */
export async function askCertificate(device: DeviceLink, CertificateTyx: string) {
  const { Certificate = '' } = await device.call('GetCertificate', { CertificateTyx });
  return { text: Certificate, validUntil: new Date(readCertificate(Certificate).validTo) };
}
