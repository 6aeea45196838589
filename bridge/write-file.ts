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
  moveFile(next, file);
  syncFolder(dirname(file));
}

/** Until then a power cut would bring the old file back. Windows needs nothing of the kind, and some file systems refuse it. */
function syncFolder(folder: string) {
  if (process.platform === 'win32') return;
  try {
    const handle = openSync(folder, 'r');
    try {
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
  } catch {
    // The file is written all the same.
  }
}

/** On Windows a file stays where it is while a virus scanner reads it. That takes moments. */
export function moveFile(from: string, to: string) {
  for (let attempt = 1; ; attempt++) {
    try {
      return renameSync(from, to);
    } catch (error) {
      const isHeld = process.platform === 'win32' && /^(EPERM|EACCES|EBUSY)$/.test((error as NodeJS.ErrnoException).code ?? '');
      if (!isHeld || attempt === 20) throw error;
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 50);
    }
  }
}
