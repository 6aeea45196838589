import type { Service } from '../service-client/definition/notation.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import type { Pager, ServiceDocuments, Waiter } from '../service-client/runtime/documents.ts';

interface Definition {
  readonly model: Service;
  readonly pages?: { readonly [operation: string]: Pager };
  readonly waiters?: { readonly [name: string]: Waiter };
}

/** The documents of a service as they are built of its definition, without any file. */
export function documentsOf({ model, pages = {}, waiters = {} }: Definition): ServiceDocuments {
  const document = writeModel(model);
  return { model: async () => document, paginators: async () => ({ paginators: pages }), waiters: async () => ({ waiters }) };
}

/** The body of an answer. */
export async function* bodyOf(text: string) {
  yield Buffer.from(text);
}
