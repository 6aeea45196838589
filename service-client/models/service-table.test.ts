import { expect, test } from 'vitest';
import { catalogueOrder, documentName } from './catalogue-order.ts';
import { dualstackFipsRules, dualstackRules, fipsRules, patterns, rules } from './endpoint-rules.ts';
import { filePrefix, serviceTable } from './service-table.ts';

const keys = Object.keys(serviceTable);
const rows = Object.values(serviceTable);

test('the table is whole', () => {
  const members = ['name', 'prefix', 'versions', 'cors', 'dualstackAvailable', 'xmlNoDefaultLists'] as const;
  const counts = members.map((member) => [member, rows.filter((row) => member in row).length]);
  expect(Object.fromEntries(counts)).toEqual({
    name: 385,
    prefix: 131,
    versions: 8,
    cors: 92,
    dualstackAvailable: 2,
    xmlNoDefaultLists: 1,
  });
});

test('every service has its own documents, in the order of the table', () => {
  const current = keys.map((key) => documentName(key));
  expect(new Set(keys.map(filePrefix)).size).toBe(385);
  expect(catalogueOrder.filter((name) => current.includes(name))).toEqual(current);
  expect(new Set(catalogueOrder).size).toBe(400);
  expect(documentName('virradevicemanagement')).toBe('virra-device-management-2021-08-04');
  expect(documentName('bastreo')).toBe('bastreo-2015-02-16');
  expect(documentName('bastreo', '2013-09-09')).toBe('bastreo-2013-09-09');
  expect(() => documentName('bastreo', '2013-09-10')).toThrow('no document of the service bastreo for its API version 2013-09-10');
});

test('the endpoint rules are whole', () => {
  const tables = { rules, fipsRules, dualstackRules, dualstackFipsRules, patterns };
  const counts = Object.entries(tables).map(([name, table]) => [name, Object.keys(table).length]);
  expect(Object.fromEntries(counts)).toEqual({ rules: 40, fipsRules: 87, dualstackRules: 12, dualstackFipsRules: 6, patterns: 26 });
});
