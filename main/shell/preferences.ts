import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

interface Preferences {
  readonly download?: { readonly prompt_for_download?: boolean };
  readonly translate?: { readonly enabled?: boolean };
  readonly credentials_enable_service?: boolean;
}

/**
 * The browser shows the system's dialog for what it downloads, and offers neither to translate the page nor to keep unlock material as a
 * password, when its preferences say so. They are read when it starts.
 */
export function writePreferences(profile: string) {
  const folder = join(profile, 'Default');
  const file = join(folder, 'Preferences');
  const preferences = read(file);
  const { download, translate, credentials_enable_service } = preferences;
  if (download?.prompt_for_download && translate?.enabled === false && credentials_enable_service === false) return;
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const wanted: Preferences = {
    download: { ...download, prompt_for_download: true },
    translate: { ...translate, enabled: false },
    credentials_enable_service: false,
  };
  writeFileSync(file, JSON.stringify({ ...preferences, ...wanted }));
}

function read(file: string): Preferences {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // The browser begins with new ones, too, where there are none that it can read.
    return {};
  }
}
