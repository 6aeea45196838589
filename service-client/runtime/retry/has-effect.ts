import { type ModelDocument, type OperationNode, resolve } from '../documents.ts';

/** Whether a call that is made twice may do its work twice. */
export function hasEffect(model: ModelDocument, name: string, { http, idempotent, readonly: onlyReads, input }: OperationNode): boolean {
  if (idempotent || onlyReads || http?.method === 'GET' || http?.method === 'HEAD') return false;
  if (/^(BatchGet|Describe|Get|Head|List|Search)[A-Z]/.test(name)) return false;
  // By its token, the service knows a call that it has seen before.
  return !Object.values(resolve(model, input).members ?? {}).some(({ idempotencyToken }) => idempotencyToken);
}
