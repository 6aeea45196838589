/*
 * Runs `buildDocuments` on small modules written to temporary folders, and looks at the folders
 * and errors that come of it. `start` returns a `build` that can run repeatedly on the same
 * output, so a test can change modules between two builds. The last test builds nothing: it
 * compares the two models of one real service in memory.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { writeModel } from '../service-client/definition/write-model.ts';
import { catalogueModel, model } from '../service-client/models/virradevicemanagement.ts';
import { type ModelDocument, resolve } from '../service-client/runtime/documents.ts';
import { buildDocuments } from './documents.ts';

/**
 * All modules and their output lie below this folder, so removing it once at the end is enough.
 */
const folder = mkdtempSync(join(tmpdir(), 'tessary-documents-'));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * `rest` comes after `head` and `model` in the module's text, so it can use both.
 */
const moduleOf = (apiVersion: string, rest = '') => `
  const head = { protocol: 'rest-json', apiVersion: '${apiVersion}', endpointPrefix: 'crate', uid: 'crate-${apiVersion}' };
  export const model = { head, operations: {} };${rest}`;

/** A folder of modules, and what builds them. */
function start(files: Readonly<Record<string, string>>) {
  const modules = mkdtempSync(join(folder, 'modules-'));
  // The output lies inside the folder that is searched for modules, which does no harm as only
  // JSON is written to it.
  const output = join(modules, 'built');
  const write = (name: string, text: string) => writeFileSync(join(modules, name), text);
  for (const [name, text] of Object.entries(files)) write(name, text);
  return { modules, output, write, build: () => buildDocuments([modules], output) };
}

test('each version of a service gets a folder of documents, named after its file prefix, and other modules get none', async () => {
  const { output, write, build } = start({
    'virradevicemanagement.ts': moduleOf('2021-08-04', 'export const catalogueModel = model;'),
    'atrelis.ts': moduleOf(
      '2019-01-25',
      "export const olderVersions = [{ model: { ...model, head: { ...head, apiVersion: '2018-08-20', uid: 'crate-2018-08-20' } } }];",
    ),
    'device.ts': moduleOf('2020-01-02'),
    'table.ts': 'export const table = {};',
  });
  await build();
  const documents = ['model.json', 'paginators.json', 'waiters.json'];
  // `device.ts` is not in the service table, so its folder bears the uid, `crate-2020-01-02`.
  // `table.ts` exports no model and gets no folder. `built.json` is the builder's own record.
  const built = ['atrelis-2018-08-20', 'atrelis-2019-01-25', 'built.json', 'crate-2020-01-02', 'virra-device-management-2021-08-04'];
  expect(readdirSync(output).sort()).toEqual(built);
  expect(readdirSync(join(output, 'atrelis-2018-08-20')).sort()).toEqual(documents);
  expect(readdirSync(join(output, 'virra-device-management-2021-08-04')).sort()).toEqual(['model.catalogue.json', ...documents]);

  write('grell.ts', moduleOf('2011-06-16'));
  await expect(build()).rejects.toThrow('grell.ts: the catalogue has no document grell-2011-06-16');
  // A module with faults is not entered in the record, so a second build tries it again and fails
  // again instead of skipping it as unchanged.
  await expect(build()).rejects.toThrow('grell.ts');
});

test('a module that cannot be loaded is named, and the others are built', async () => {
  const { output, build } = start({ 'korrin.ts': moduleOf('2016-06-30'), 'velsign.ts': 'export const model = nothing;' });
  // Problems are collected and thrown only after the last module, which is why the other one is
  // there.
  await expect(build()).rejects.toThrow('velsign.ts: ReferenceError: nothing is not defined');
  expect(readdirSync(output)).toContain('korrin-2016-06-30');
});

test('only what has changed is built again, and the documents of a module that is gone go too', async () => {
  const { modules, output, write, build } = start({
    'korrin.ts': moduleOf('2016-06-30'),
    'velsign.ts': `import { head } from './head.ts'; export const model = { head, operations: {} };`,
    'head.ts': `export const head = { protocol: 'rest-json', apiVersion: '2019-06-10', endpointPrefix: 'velsign' };`,
    'perrow.ts': moduleOf('2010-05-08'),
  });
  await build();
  const documents = ['korrin-2016-06-30', 'velsign-2019-06-10'].map((name) => join(output, name, 'model.json'));
  // The marker shows what was skipped: a module that is built again has its `model.json`
  // overwritten.
  for (const document of documents) writeFileSync(document, 'built before');
  // `velsign.ts` itself stays the same. Its digest also covers the text of what it imports, so
  // even a comment in `head.ts` causes a new build.
  write('head.ts', `${readFileSync(join(modules, 'head.ts'), 'utf8')} // changed`);
  rmSync(join(modules, 'perrow.ts'));
  await build();
  expect(documents.map((document) => readFileSync(document, 'utf8') === 'built before')).toEqual([true, false]);
  expect(readdirSync(output)).not.toContain('perrow-2010-05-08');
});

/** The operations with every shared shape in its place, without what the two copies may differ in. */
const comparable = (document: ModelDocument) =>
  JSON.parse(
    JSON.stringify(document.operations, (key, value) => {
      if (key === 'readonly') return undefined;
      if (key === 'required' && Array.isArray(value)) return value.toSorted();
      // `JSON.stringify` goes on into what this returns, so shapes inside a resolved shape are
      // resolved as well. It suits only models in which no shape contains itself.
      return value?.shape ? resolve(document, value) : value;
    }),
  );

test('the two copies of the remote management interface describe the same operations', () => {
  const [own, catalogue] = [writeModel(model), writeModel(catalogueModel)];
  expect(comparable(catalogue)).toEqual(comparable(own));

  // The keys of both are merged, so one that only a single copy has counts as differing too.
  const differing = Object.keys({ ...own.metadata, ...catalogue.metadata }).filter(
    (key) => JSON.stringify(own.metadata[key]) !== JSON.stringify(catalogue.metadata[key]),
  );
  expect(differing.sort()).toEqual(['auth', 'jsonVersion', 'protocols']);

  const readOnly = ({ operations }: ModelDocument) => Object.values(operations).filter((operation) => operation.readonly).length;
  // `comparable` leaves out `readonly`, so its difference is checked here: nine operations are
  // marked in the own model, none in the catalogue's.
  expect([readOnly(own), readOnly(catalogue)]).toEqual([9, 0]);
});
