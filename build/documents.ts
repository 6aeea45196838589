import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { checkCompanions } from '../service-client/definition/check-companions.ts';
import { checkModel } from '../service-client/definition/check-model.ts';
import type { Service } from '../service-client/definition/notation.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import type { Pager, Waiter } from '../service-client/runtime/documents.ts';

/** What a service's module exports. */
interface ServiceModule {
  readonly model: Service;
  readonly pages?: { readonly [operation: string]: Pager };
  readonly waiters?: { readonly [name: string]: Waiter };
}

/** Turns each service module of a folder into the documents that the service client reads. Fails where one breaks the format. */
export async function buildDocuments(modules: string, output: string) {
  rmSync(output, { recursive: true, force: true });
  const problems: string[] = [];
  for (const file of readdirSync(modules).filter((name) => name.endsWith('.ts'))) {
    const definition: ServiceModule = await import(pathToFileURL(resolve(modules, file)).href);
    problems.push(...writeDocuments(definition, output).map((problem) => `${file}: ${problem}`));
  }
  if (problems.length > 0) throw new Error(`The service definitions have faults:\n${problems.join('\n')}`);
}

function writeDocuments({ model: service, pages: paginators = {}, waiters = {} }: ServiceModule, output: string): string[] {
  const model = writeModel(service);
  const folder = join(output, String(model.metadata.uid));
  const write = (name: string, document: object) => writeFileSync(join(folder, name), JSON.stringify(document));
  mkdirSync(folder, { recursive: true });
  write('model.json', model);
  if (Object.keys(paginators).length > 0) write('paginators.json', { paginators });
  if (Object.keys(waiters).length > 0) write('waiters.json', { waiters });
  return [...checkModel(model), ...checkCompanions(model, { paginators }, { waiters })];
}
