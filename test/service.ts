import type { ServiceModule } from '../build/documents.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';

/** The documents of a service as they are built of its definition, without any file. */
export function documentsOf({ model, pages = {}, waiters = {} }: ServiceModule): ServiceDocuments {
  const document = writeModel(model);
  return { model: async () => document, paginators: async () => ({ paginators: pages }), waiters: async () => ({ waiters }) };
}

/** The body of an answer. */
export async function* bodyOf(text: string) {
  yield Buffer.from(text);
}
