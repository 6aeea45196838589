import { mkdtempSync, readFileSync, renameSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { writeWhole } from './write-file.ts';

vi.mock('node:fs', async (original) => {
  const fs = await original<typeof import('node:fs')>();
  return { ...fs, renameSync: vi.fn(fs.renameSync) };
});
afterEach(() => vi.restoreAllMocks());

test('on Windows a file is written although a virus scanner holds it for a moment', () => {
  const file = join(mkdtempSync(join(tmpdir(), 'tessary-write-')), 'devices.json');
  vi.spyOn(process, 'platform', 'get').mockReturnValue('win32');
  const held = () => {
    throw Object.assign(new Error(), { code: 'EPERM' });
  };
  vi.mocked(renameSync).mockImplementationOnce(held).mockImplementationOnce(held);
  writeWhole(file, 'new');
  expect(readFileSync(file, 'utf8')).toBe('new');
});
