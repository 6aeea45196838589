import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

interface Preferences {
  readonly download?: { readonly prompt_for_download?: boolean };
  readonly translate?: { readonly enabled?: boolean };
  readonly autofill?: { readonly profile_enabled?: boolean };
  readonly credentials_enable_service?: boolean;
}

/**
 * The browser shows the system's dialog for what it downloads, does not offer to translate the page, and keeps neither unlock material as a
 * password nor anything else that was typed, when its preferences say so. They are read when it starts.
 */
export function writePreferences(profile: string) {
  const folder = join(profile, 'Default');
  const file = join(folder, 'Preferences');
  const preferences = read(file);
  const { download, translate, autofill, credentials_enable_service } = preferences;
  const keepsNothing = autofill?.profile_enabled === false && credentials_enable_service === false;
  if (download?.prompt_for_download && translate?.enabled === false && keepsNothing) return;
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  // Earlier versions let the browser keep what was typed there.
  for (const name of ['Web Data', 'Web Data-journal']) rmSync(join(folder, name), { force: true });
  const wanted: Preferences = {
    download: { ...download, prompt_for_download: true },
    translate: { ...translate, enabled: false },
    autofill: { ...autofill, profile_enabled: false },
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
