import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { openDeviceBook } from './device-book.ts';

const harbour = { id: '0b9f4f5e-3c59-4c0e-9d7c-0f6d3f0f9a11', name: 'Harbour 3', address: '192.0.2.10' };

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tessary-book-'));
  file = join(folder, 'data', 'devices.json');
});

test('what is saved is there after the next start, and a device is replaced by its id', () => {
  const book = openDeviceBook(file);
  book.save(harbour);
  book.save({ ...harbour, name: 'Harbour 4', fingerprint: 'AA:BB' });
  expect(openDeviceBook(file).entries).toEqual([{ ...harbour, name: 'Harbour 4', fingerprint: 'AA:BB' }]);
});

test.each(['{"devices": [{"id": ', '{"devices": [{"name": 7}]}', ''])('a damaged file (%j) is set aside, not emptied', (text) => {
  openDeviceBook(file).save(harbour);
  writeFileSync(file, text);
  const book = openDeviceBook(file);
  expect(book.entries).toEqual([]);
  expect(readFileSync(book.damaged ?? '', 'utf8')).toBe(text);
  book.save(harbour);
  expect(readdirSync(join(folder, 'data'))).toHaveLength(2);
});
