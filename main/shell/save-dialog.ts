import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';

/**
 * The browser shows the system's dialog for what it downloads, and does not offer to keep unlock material as a password, when its preferences say
 * so. They are read when it starts.
 */
export function writePreferences(profile: string) {
  const folder = join(profile, 'Default');
  const file = join(folder, 'Preferences');
  const preferences = read(file);
  if (preferences.download?.prompt_for_download && preferences.credentials_enable_service === false) return;
  mkdirSync(folder, { recursive: true });
  const download = { ...preferences.download, prompt_for_download: true };
  writeFileSync(file, JSON.stringify({ ...preferences, download, credentials_enable_service: false }));
}

function read(file: string): { download?: { prompt_for_download?: boolean }; credentials_enable_service?: boolean } {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // The browser begins with new ones, too, where there are none that it can read.
    return {};
  }
}

/** Lets the page download an empty file: the place that the operator chooses for it is what we want to know. */
export async function askWhereToSave(page: Page, name: string): Promise<string | undefined> {
  const session = await page.context().newCDPSession(page);
  try {
    await session.send('Browser.setDownloadBehavior', { behavior: 'default', eventsEnabled: true });
    const file = await page.evaluate(() => URL.createObjectURL(new Blob()));
    const chosen = new Promise<string | undefined>((resolve) => {
      // Other downloads may be under way, each with a dialog of its own.
      let ours: string | undefined;
      session.on('Browser.downloadWillBegin', ({ url, guid }) => {
        if (url === file) ours = guid;
      });
      session.on('Browser.downloadProgress', ({ guid, state, filePath }) => {
        if (guid === ours && state !== 'inProgress') resolve(state === 'completed' ? filePath : undefined);
      });
      page.once('close', () => resolve(undefined));
    });
    await page.evaluate(([href, download]) => Object.assign(document.createElement('a'), { href, download }).click(), [
      file,
      name,
    ] as const);
    return await chosen;
  } finally {
    await session.detach().catch(() => {});
  }
}
