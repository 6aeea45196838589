import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { checkCompanions } from '../service-client/definition/check-companions.ts';
import { checkModel } from '../service-client/definition/check-model.ts';
import type { Service } from '../service-client/definition/notation.ts';
import { writeModel } from '../service-client/definition/write-model.ts';
import { catalogueOrder } from '../service-client/models/catalogue-order.ts';
import { filePrefix, serviceTable } from '../service-client/models/service-table.ts';
import type { ModelDocument, Pager, Waiter } from '../service-client/runtime/documents.ts';

/** A service as one of its API versions has it. */
interface Version {
  readonly model: Service;
  readonly pages?: { readonly [operation: string]: Pager };
  readonly waiters?: { readonly [name: string]: Waiter };
}

/** What a service's module exports. */
export interface ServiceModule extends Version {
  /** The catalogue's copy of the model, where it has one of its own. */
  readonly catalogueModel?: Service;
  readonly olderVersions?: readonly Version[];
}

/** What was built of a module: the digest of all that it was built from, and the folders of its documents. */
interface Built {
  readonly digest: string;
  readonly folders: readonly string[];
}

/**
 * Turns each service module below some folders into the documents that the service client reads, unless it has done so since the
 * module was last changed. Fails where a module breaks the format.
 */
export async function buildDocuments(roots: readonly string[], output: string) {
  mkdirSync(output, { recursive: true });
  const record = join(output, 'built.json');
  const before: Readonly<Record<string, Built>> = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : {};
  const built: Record<string, Built> = {};
  const problems: string[] = [];
  const digestOf = prepareDigests();
  for (const file of roots.flatMap(modulesBelow)) {
    const digest = digestOf(file);
    const known = before[file];
    if (known?.digest === digest) {
      built[file] = known;
      continue;
    }
    const definition: ServiceModule = await import(pathToFileURL(resolve(file)).href).catch((error) => {
      problems.push(`${file}: ${error}`);
      return {};
    });
    const versions = 'model' in definition ? [definition, ...(definition.olderVersions ?? [])] : [];
    const written = versions.map((version) => writeVersion(basename(file, '.ts'), version, output));
    const faults = written.flatMap((version) => version.faults);
    if (faults.length === 0) built[file] = { digest, folders: written.map(({ folder }) => folder) };
    problems.push(...faults.map((fault) => `${file}: ${fault}`));
  }
  const current = Object.values(built).flatMap(({ folders }) => folders);
  for (const name of readdirSync(output)) if (!current.includes(name)) rmSync(join(output, name), { recursive: true });
  writeFileSync(record, JSON.stringify(built));
  if (problems.length > 0) throw new Error(`The service definitions have faults:\n${problems.join('\n')}`);
}

const modulesBelow = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .map((name) => join(folder, name));

/** Gives what tells whether anything has changed that the documents of a module depend on. */
function prepareDigests() {
  const digest = (...parts: readonly string[]) => createHash('sha256').update(parts.join()).digest('hex');
  const builder = filesBehind(fileURLToPath(import.meta.url));
  const shared = digest(...builder.values());
  return (module: string) => digest(shared, ...filesBehind(resolve(module), new Map(builder)).values());
}

/** The texts of a file, and of all files of ours that it imports. */
function filesBehind(file: string, texts = new Map<string, string>()) {
  if (texts.has(file)) return texts;
  const text = readFileSync(file, 'utf8');
  texts.set(file, text);
  for (const [, imported = ''] of text.matchAll(/ from '(\..+)';/g)) filesBehind(resolve(dirname(file), imported), texts);
  return texts;
}

/** Gives the name of the folder with the version's documents, and what in them breaks the format. */
function writeVersion(key: string, { model: service, catalogueModel, pages = {}, waiters = {} }: ServiceModule, output: string) {
  const model = writeModel(service);
  const catalogueCopy = catalogueModel && writeModel(catalogueModel);
  const folder = folderName(key, model);
  const write = (file: string, document: object) => writeFileSync(join(output, folder, file), JSON.stringify(document));
  rmSync(join(output, folder), { recursive: true, force: true });
  mkdirSync(join(output, folder));
  write('model.json', model);
  if (catalogueCopy) write('model.catalogue.json', catalogueCopy);
  write('paginators.json', { paginators: pages });
  write('waiters.json', { waiters });
  const faults = [
    ...(serviceTable[key] && !catalogueOrder.includes(folder) ? [`the catalogue has no document ${folder}`] : []),
    ...checkModel(model),
    ...(catalogueCopy ? checkModel(catalogueCopy) : []),
    ...checkCompanions(model, { paginators: pages }, { waiters }),
  ];
  return { folder, faults };
}

/** The device's own interface is not in the table: its folder bears the document's id. */
const folderName = (key: string, { metadata }: ModelDocument) =>
  serviceTable[key] ? `${filePrefix(key)}-${metadata.apiVersion}` : String(metadata.uid);
