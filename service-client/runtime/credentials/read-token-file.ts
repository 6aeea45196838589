import { readFile } from 'node:fs/promises';

/** `variable` is the environment variable that names the file. */
export async function readTokenFile(file: string, variable: string): Promise<string> {
  const text = await readFile(file, 'utf8').catch((cause) => {
    throw new Error(`${variable} names the file ${file}, which cannot be read (${cause.code}).`, { cause });
  });
  return text.trim();
}
