import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { writeModel } from '../service-client/definition/write-model.ts';
import { catalogueModel, model } from '../service-client/models/virradevicemanagement.ts';
import { type ModelDocument, resolve } from '../service-client/runtime/documents.ts';
import { buildDocuments } from './documents.ts';

const folder = mkdtempSync(join(tmpdir(), 'tessary-documents-'));
afterAll(() => rmSync(folder, { recursive: true }));

const moduleOf = (apiVersion: string, rest = '') => `
  const head = { protocol: 'rest-json', apiVersion: '${apiVersion}', endpointPrefix: 'crate', uid: 'crate-${apiVersion}' };
  export const model = { head, operations: {} };${rest}`;

test('each service gets a folder of documents, named after its file prefix, and other modules get none', async () => {
  const modules = mkdtempSync(join(folder, 'modules-'));
  const output = join(folder, 'output');
  const add = (name: string, text: string) => writeFileSync(join(modules, name), text);
  add('virradevicemanagement.ts', moduleOf('2021-08-04', 'export const catalogueModel = model;'));
  add('korrin.ts', moduleOf('2016-06-30'));
  add('device.ts', moduleOf('2020-01-02'));
  add('table.ts', 'export const table = {};');
  await buildDocuments(modules, output);
  expect(readdirSync(output, { recursive: true }).sort()).toEqual([
    'crate-2020-01-02',
    'crate-2020-01-02/model.json',
    'korrin-2016-06-30',
    'korrin-2016-06-30/model.json',
    'virra-device-management-2021-08-04',
    'virra-device-management-2021-08-04/model.catalogue.json',
    'virra-device-management-2021-08-04/model.json',
  ]);

  add('grell.ts', moduleOf('2011-06-16'));
  await expect(buildDocuments(modules, output)).rejects.toThrow('grell.ts: the catalogue has no document grell-2011-06-16');
});

/** The operations with every shared shape in its place, without what the two copies may differ in. */
const comparable = (document: ModelDocument) =>
  JSON.parse(
    JSON.stringify(document.operations, (key, value) => {
      if (key === 'readonly') return undefined;
      if (key === 'required' && Array.isArray(value)) return value.toSorted();
      return value?.shape ? resolve(document, value) : value;
    }),
  );

test('the two copies of the remote management interface describe the same operations', () => {
  const [own, catalogue] = [writeModel(model), writeModel(catalogueModel)];
  expect(comparable(catalogue)).toEqual(comparable(own));

  const differing = Object.keys({ ...own.metadata, ...catalogue.metadata }).filter(
    (key) => JSON.stringify(own.metadata[key]) !== JSON.stringify(catalogue.metadata[key]),
  );
  expect(differing.sort()).toEqual(['auth', 'jsonVersion', 'protocols']);

  const readOnly = ({ operations }: ModelDocument) => Object.values(operations).filter((operation) => operation.readonly).length;
  expect([readOnly(own), readOnly(catalogue)]).toEqual([9, 0]);
});
