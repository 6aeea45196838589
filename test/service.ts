import { once } from 'node:events';
import type { AddressInfo, Server } from 'node:net';
import type { ServiceModule } from '../build/documents.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';

/** The documents of a service as they are built of its definition, without any file. */
export function documentsOf({ model, pages = {}, waiters = {} }: ServiceModule): ServiceDocuments {
  const document = writeModel(model);
  return { model: async () => document, paginators: async () => ({ paginators: pages }), waiters: async () => ({ waiters }) };
}

/** Starts a server on a free port of this machine, and gives its host. */
export async function open(server: Server): Promise<string> {
  await once(server.listen(0, '127.0.0.1'), 'listening');
  return `127.0.0.1:${(server.address() as AddressInfo).port}`;
}

/** Has `JSON.stringify` leave out lists that are empty, as real devices and services do. */
export const withoutEmptyLists = (_name: string, value: unknown) => (Array.isArray(value) && value.length === 0 ? undefined : value);

/** The body of an answer. */
export async function* bodyOf(text: string) {
  yield Buffer.from(text);
}
