import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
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

const other = { ...harbour, id: 'a6f1d1a4-9a53-4a43-8a0e-2c1b7f0c5d22', name: 'Pier 9' };

test.each([
  ['half of it', '{"devices": [{"id": ', []],
  ['nothing', '', []],
  ['a device without members', JSON.stringify({ devices: [{ name: 7 }, harbour] }), [harbour]],
  ['an address that is none', JSON.stringify({ devices: [harbour, { ...other, address: '10.20.4' }] }), [harbour]],
  ['two devices with one id', JSON.stringify({ devices: [harbour, { ...other, id: harbour.id }] }), [harbour]],
])('a damaged file (%s) is set aside, not emptied, and its good devices stay', (_damage, text, good) => {
  openDeviceBook(file).save(harbour);
  writeFileSync(file, text);
  const book = openDeviceBook(file);
  expect(book.entries).toEqual(good);
  expect(readFileSync(book.damaged ?? '', 'utf8')).toBe(text);
  book.save(other);
  expect(readFileSync(book.damaged ?? '', 'utf8')).toBe(text);
  expect(openDeviceBook(file)).toMatchObject({ entries: [...good, other], damaged: undefined });
});
