/*
 * Tests on a real temporary folder which mode ownFolder leaves behind, and that it refuses a
 * folder with the sticky bit.
 */
import { chmodSync, mkdtempSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ownFolder } from './own-folder.ts';

/**
 * The mask drops the file type and keeps the permissions together with the sticky bit.
 */
const modeOf = (folder: string) => statSync(folder).mode & 0o7777;

test('a folder is closed to other users, also one that was open to them, but not one that belongs to all', () => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-own-'));
  ownFolder(join(folder, 'new'));
  expect(modeOf(join(folder, 'new'))).toBe(0o700);
  chmodSync(folder, 0o755);
  ownFolder(folder);
  expect(modeOf(folder)).toBe(0o700);
  // This is the usual mode of /tmp. The refusal must come before the mode is changed, so it is
  // still the same afterwards.
  chmodSync(folder, 0o1777);
  expect(() => ownFolder(folder)).toThrow('TESSARY_DATA');
  expect(modeOf(folder)).toBe(0o1777);
});
