/*
 * Finds the npm packages whose code ended up in a Vite build, and reads their licences from disk.
 * The paths of the bundled modules lead to package folders, and each folder gives one `Package`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { build } from 'vite';

export interface Package {
  readonly name: string;
  readonly version: string;
  /** Its name, like "MIT". */
  readonly license: string;
  readonly licenseText: string;
}

/** The packages of which a build has taken something. */
export function packagesIn(built: Awaited<ReturnType<typeof build>>): Package[] {
  // A build gives one result or a list of them; a watcher has no `output` and adds nothing.
  const files = [built].flat().flatMap((part) => ('output' in part ? part.output : []));
  const modules = files.flatMap((file) => (file.type === 'chunk' ? Object.entries(file.modules) : []));
  // The greedy match runs to the last `node_modules` in the path, so a nested package counts as
  // itself. Modules of which nothing was rendered are dropped.
  const folders = modules.flatMap(
    ([path, { renderedLength }]) => (renderedLength > 0 && path.match(/.*\/node_modules\/(@[^/]+\/)?[^/]+/)?.[0]) || [],
  );
  // Two versions of a package lie in different folders, so both stay.
  return [...new Set(folders)].map(readPackage).sort((one, other) => one.name.localeCompare(other.name, 'en'));
}

function readPackage(folder: string): Package {
  const { name, version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  const texts = readdirSync(folder)
    .filter((file) => /^(licen[cs]e|notice)/i.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8').trim());
  if (texts.length === 0) throw new Error(`${name} has no file with its licence, which has to be shipped with it.`);
  return { name, version, license, licenseText: texts.join('\n\n') };
}
