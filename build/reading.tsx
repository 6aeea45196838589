/** Writes what Settings offers to read: the guides, what is new, and whose work is in Tessary. */
import { cpSync, writeFileSync } from 'node:fs';
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Attributions } from '../docs/attributions.tsx';
import { Guide } from '../docs/guide.tsx';
import { VersionNotes } from '../docs/version-notes.tsx';
import type { Package } from './packages.ts';

/** `ofWindow` runs in the window, `besideIt` in the process that has opened it. */
export function writeReading(folder: string, { ofWindow, besideIt }: { ofWindow: Package[]; besideIt: Package[] }) {
  const pages: { [name: string]: ReactNode } = {
    'guide-korrin': <Guide model="Korrin" />,
    'guide-pelliq': <Guide model="Pelliq" />,
    'version-notes': <VersionNotes />,
    'attributions-window': (
      <Attributions title="Licences of others: the window" packages={ofWindow}>
        What you see of Tessary is made with the work of others.
      </Attributions>
    ),
    'attributions-computer': (
      <Attributions title="Licences of others: the background program" packages={besideIt}>
        What calls your devices, and keeps your list of them, is made with the work of others.
      </Attributions>
    ),
  };
  cpSync('docs/files', folder, { recursive: true });
  for (const model of ['korrin', 'pelliq']) cpSync(`ui/screens/setup-wizard/${model}.svg`, `${folder}/pictures/${model}.svg`);
  for (const [name, page] of Object.entries(pages)) writeFileSync(`${folder}/${name}.html`, `<!doctype html>${renderToStaticMarkup(page)}`);
}
