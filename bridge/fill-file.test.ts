/*
 * Leaves files half written, as a kill would, then opens the same notes again and looks at what
 * remains in the folder.
 */
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { openFillFile } from './fill-file.ts';

test('what is left of a file when Tessary is killed goes at the next start, and nothing else', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-fill-'));
  const begin = (name: string, found: string) => {
    const path = join(folder, name);
    writeFileSync(path, found);
    const fill = openFillFile(join(folder, 'notes'), () => {});
    void fill(path, async (part) => {
      writeFileSync(part, 'half of it');
      // Never settles, so the fill neither cleans up nor strikes its part from the notes.
      await new Promise(() => {});
    });
  };
  // Neither is in the notes, so both must stay, even the one named like a part.
  const others = ['empty', 'system.log.0a1b2c3d.part'];
  for (const name of others) writeFileSync(join(folder, name), '');
  begin('system.log', '');
  // The two others, the chosen file, its part and the notes.
  expect(readdirSync(folder)).toHaveLength(5);
  begin('access.log', 'of somebody else');
  await vi.waitFor(() => expect(readdirSync(folder)).not.toContain('system.log'));
  openFillFile(join(folder, 'notes'), () => {});
  await vi.waitFor(() => expect(readdirSync(folder).sort()).toEqual(['access.log', ...others, 'notes'].sort()));
  await vi.waitFor(() => expect(readFileSync(join(folder, 'notes'), 'utf8')).toBe('[]'));
});
