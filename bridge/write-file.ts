import { closeSync, fsyncSync, mkdirSync, openSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** Writes a file whole: it is either the old one or the new one, whatever happens in between. `beforeSwap` runs when the new one is on the disk. */
export function writeWhole(file: string, text: string, beforeSwap = () => {}) {
  const next = `${file}.next`;
  mkdirSync(dirname(file), { recursive: true });
  const handle = openSync(next, 'w');
  try {
    writeFileSync(handle, text);
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
  beforeSwap();
  renameSync(next, file);
}
