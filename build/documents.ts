import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { checkCompanions } from '../service-client/definition/check-companions.ts';
import { checkModel } from '../service-client/definition/check-model.ts';
import type { Service } from '../service-client/definition/notation.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import { catalogueOrder } from '../service-client/models/catalogue-order.ts';
import { filePrefix, serviceTable } from '../service-client/models/service-table.ts';
import type { ModelDocument, Pager, Waiter } from '../service-client/runtime/documents.ts';

/** What a service's module exports. */
export interface ServiceModule {
  readonly model: Service;
  /** The catalogue's copy of the model, where it has one of its own. */
  readonly catalogueModel?: Service;
  readonly pages?: { readonly [operation: string]: Pager };
  readonly waiters?: { readonly [name: string]: Waiter };
}

/** Turns each service module of a folder into the documents that the service client reads. Fails where one breaks the format. */
export async function buildDocuments(modules: string, output: string) {
  rmSync(output, { recursive: true, force: true });
  const problems: string[] = [];
  for (const file of readdirSync(modules).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))) {
    const definition: ServiceModule = await import(pathToFileURL(resolve(modules, file)).href);
    if (!('model' in definition)) continue;
    problems.push(...writeDocuments(basename(file, '.ts'), definition, output).map((problem) => `${file}: ${problem}`));
  }
  if (problems.length > 0) throw new Error(`The service definitions have faults:\n${problems.join('\n')}`);
}

function writeDocuments(
  key: string,
  { model: service, catalogueModel, pages = {}, waiters = {} }: ServiceModule,
  output: string,
): string[] {
  const model = writeModel(service);
  const catalogueCopy = catalogueModel && writeModel(catalogueModel);
  const name = folderName(key, model);
  const folder = join(output, name);
  const write = (file: string, document: object) => writeFileSync(join(folder, file), JSON.stringify(document));
  mkdirSync(folder, { recursive: true });
  write('model.json', model);
  if (catalogueCopy) write('model.catalogue.json', catalogueCopy);
  if (Object.keys(pages).length > 0) write('paginators.json', { paginators: pages });
  if (Object.keys(waiters).length > 0) write('waiters.json', { waiters });
  return [
    ...(serviceTable[key] && !catalogueOrder.includes(name) ? [`the catalogue has no document ${name}`] : []),
    ...checkModel(model),
    ...(catalogueCopy ? checkModel(catalogueCopy) : []),
    ...checkCompanions(model, { paginators: pages }, { waiters }),
  ];
}

/** The device's own interface is not in the table: its folder bears the document's id. */
const folderName = (key: string, { metadata }: ModelDocument) =>
  serviceTable[key] ? `${filePrefix(key)}-${metadata.apiVersion}` : String(metadata.uid);
