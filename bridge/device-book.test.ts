/*
 * Checks what a device book keeps from one start to the next and what it rescues from a damaged
 * file, using real files in a new temporary folder for each test. A restart is played by opening
 * the same path again. The damage cases overwrite a saved list, then compare the surviving
 * entries, the text set aside and the list after the next save.
 */
import { chmodSync, lstatSync, mkdirSync, mkdtempSync, readFileSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { openDeviceBook } from './device-book.ts';

/**
 * The default is read at the call, so `open()` takes the path that `beforeEach` has set for the
 * running test.
 */
const open = (place = file) => openDeviceBook(place, () => {});

const harbour = { id: '0b9f4f5e-3c59-4c0e-9d7c-0f6d3f0f9a11', name: 'Harbour 3', address: '192.0.2.10' };

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tessary-book-'));
  file = join(folder, 'data', 'devices.json');
});

test('what is saved is there after the next start, and a device is replaced by its id', () => {
  const book = open();
  book.save(harbour);
  book.save({ ...harbour, name: 'Harbour 4', fingerprint: 'AA:BB' });
  expect(open().entries).toEqual([{ ...harbour, name: 'Harbour 4', fingerprint: 'AA:BB' }]);
});

const other = { ...harbour, id: 'a6f1d1a4-9a53-4a43-8a0e-2c1b7f0c5d22', name: 'Pier 9' };

/**
 * The braces in the name check that the pattern for single devices takes quoted text as a whole
 * and does not end a device inside it.
 */
const third = { ...harbour, id: '5f0cbb0e-38c3-4c2f-a8c8-9a3f6f1f1c33', name: 'Quay {7}' };
/** As it is written, but for some characters. */
const written = (from: string, to: string) => JSON.stringify({ devices: [harbour, other, third] }, undefined, 2).replace(from, to);

test.each([
  ['half of it', '{"devices": [{"id": ', []],
  ['nothing', '', []],
  ['a device without members', JSON.stringify({ devices: [{ name: 7 }, harbour] }), [harbour]],
  ['an address that is none', JSON.stringify({ devices: [harbour, { ...other, address: '10.20.4' }] }), [harbour]],
  ['two devices with one id', JSON.stringify({ devices: [harbour, { ...other, id: harbour.id }] }), [harbour]],
  ['a member that nobody knows', written('"name": "Pier 9"', '"name": "Pier 9", "fingerprinu": "AA"'), [harbour, other, third]],
  ['a byte that is no text', written('Pier 9', 'Pier \xC8'), [harbour, { ...other, name: 'Pier \uFFFD' }, third]],
  ['a quotation mark too few', written('"Pier 9"', 'aPier 9"'), [harbour, third]],
  ['a comma too few', written(`"${other.id}",`, `"${other.id}"`), [harbour, third]],
  ['a bracket too few', written('[', ''), [harbour, other, third]],
])('a damaged file (%s) is set aside, not emptied, and its good devices stay', (_damage, text, good) => {
  // Opening and saving first creates the folder `data`, which `beforeEach` only names;
  // `writeFileSync` would fail without it.
  open().save(harbour);
  // As latin1, `\xC8` becomes one byte that is not valid UTF-8 here, so the name is expected back
  // with U+FFFD. Reading as latin1 below compares byte by byte.
  writeFileSync(file, text, 'latin1');
  const book = open();
  expect(book.entries).toEqual(good);
  expect(readFileSync(book.damaged ?? '', 'latin1')).toBe(text);
  const added = { ...harbour, id: '7d3c1a52-4f1e-4b0a-b6a5-2f8f3b6f4d44' };
  book.save(added);
  expect(readFileSync(book.damaged ?? '', 'latin1')).toBe(text);
  expect(open()).toMatchObject({ entries: [...good, added], damaged: undefined });
});

test('a list that this user may not read is not called damaged', () => {
  open().save(harbour);
  chmodSync(file, 0);
  // Root may read everything.
  const isRoot = process.geteuid?.() === 0;
  if (isRoot) process.seteuid?.(65_534);
  const book = open();
  if (isRoot) process.seteuid?.(0);
  expect(book).toMatchObject({ entries: [], damaged: file, isClosed: true });
});

test('a byte order mark before the list is no damage', () => {
  open().save(harbour);
  writeFileSync(file, `\uFEFF${readFileSync(file, 'utf8')}`);
  expect(open()).toMatchObject({ entries: [harbour], damaged: undefined });
});

test.each(['', 'half of it'])('a list that is a link stays one, to a file with %j too', (text) => {
  const real = join(folder, 'cloud', 'shared.json');
  mkdirSync(join(folder, 'cloud', 'tessary'), { recursive: true });
  symlinkSync('cloud/tessary', join(folder, 'data'));
  // The target counts from the real folder `cloud/tessary`, which makes it `cloud/shared.json`;
  // counted from the path through `data`, it would be `shared.json` directly in `folder`. Without
  // text, the target does not exist yet.
  symlinkSync('../shared.json', file);
  if (text) writeFileSync(real, text);
  const book = open();
  book.save(harbour);
  expect(lstatSync(file).isSymbolicLink()).toBe(true);
  expect(open(real).entries).toEqual([harbour]);
  if (text) expect(readFileSync(book.damaged ?? '', 'utf8')).toBe(text);
});
