/*
 * Builds the HTML page of attributions from `package-lock.json` and the licence files in the
 * installed package folders. Both are read relative to the working directory, so it has to run in
 * the project's root after the packages are installed.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

interface Package {
  readonly version?: string;
  readonly license?: string;
  /** Only needed to build and test. */
  readonly dev?: boolean;
}

/** The page that names the packages with which Tessary is shipped, and has their licences. */
export function attributionsPage() {
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8')) as { packages: Record<string, Package> };
  // The lock file lists the project itself under an empty folder name, which is left out here.
  const entries = Object.entries(packages)
    .filter(([folder, { dev }]) => folder && !dev)
    .map(([folder, { version, license }]) => {
      const name = folder.replace(/^.*node_modules\//, '');
      return `<details><summary><b>${name}</b> ${version}, ${license}</summary><pre>${asHtml(readLicences(folder))}</pre></details>`;
    });
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <meta name="google" content="notranslate" />
    <title>Attributions</title>
    <link rel="stylesheet" href="./page.css" />
  </head>
  <body>
    <main>
      <h1>Attributions</h1>
      <p>Tessary is made with the work of others. Open an entry to read its licence.</p>
      ${entries.join('\n      ')}
    </main>
  </body>
</html>
`;
}

const readLicences = (folder: string) =>
  readdirSync(folder)
    .filter((file) => /licen[cs]e|notice/i.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8').trim())
    .join('\n\n');

/**
 * The ampersand goes first, or the one in `&lt;` would be escaped again.
 */
const asHtml = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
