/*
 * Settles from the service's metadata and the operation's flags whether a call needs no proof, a
 * token or a signature; a token is fetched right here, while for a signature just the particulars
 * are gathered and the credentials are left to the signing step.
 */
import type { ModelDocument, OperationNode } from '../documents.ts';
import { InputError } from '../errors.ts';
import type { Identity, Proof } from './identity.ts';

/** The proof of identity that an operation asks for. */
export async function proofOf(
  identity: Identity | undefined,
  { metadata }: ModelDocument,
  { authtype, unsignedPayload }: OperationNode,
  region: string,
): Promise<Proof | undefined> {
  if (!identity || !metadata.signatureVersion || authtype === 'none') return undefined;
  if (metadata.signatureVersion === 'bearer') {
    if (!identity.token) throw new InputError(`${metadata.serviceId} takes a token, and the client was given none.`);
    return { token: await identity.token() };
  }
  const name = metadata.signingName ?? metadata.endpointPrefix;
  return { identity, region, name, coversBody: !unsignedPayload && authtype !== 'v4-unsigned-body' };
}
