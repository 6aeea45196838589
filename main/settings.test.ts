/*
 * Checks which profile folder `readSettings` picks for a given platform, browser path and
 * environment; no browser is started.
 */
import { homedir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { readSettings } from './settings.ts';

afterEach(() => vi.restoreAllMocks());

// In the snap and Flatpak rows, the whole data path is appended to the browser's own folder, so
// `/data` ends in `tessary/data`. An empty `TESSARY_DATA` counts as unset, which lets
// `XDG_DATA_HOME` decide.
test.each([
  ['linux', { TESSARY_BROWSER: '/usr/bin/chromium', TESSARY_DATA: '/data' }, '/data/window'],
  ['linux', { TESSARY_BROWSER: '/snap/bin/chromium', TESSARY_DATA: '/data' }, join(homedir(), 'snap/chromium/common/tessary/data')],
  [
    'linux',
    { TESSARY_BROWSER: '/var/lib/flatpak/exports/bin/org.chromium.Chromium', TESSARY_DATA: '/data' },
    join(homedir(), '.var/app/org.chromium.Chromium/data/tessary/data'),
  ],
  ['linux', { TESSARY_BROWSER: '/usr/bin/chromium', TESSARY_DATA: '', XDG_DATA_HOME: '/shared' }, '/shared/tessary/window'],
  ['win32', { TESSARY_BROWSER: 'chrome.exe', APPDATA: '/roaming', LOCALAPPDATA: '/local' }, '/local/Tessary/window'],
])("on %s, with %o, the window's data is where its browser may write, and stays on this computer", (system, environment, profile) => {
  // `readSettings` reads the platform anew at each call, so replacing the getter is enough.
  vi.spyOn(process, 'platform', 'get').mockReturnValue(system as NodeJS.Platform);
  expect(readSettings(environment).profile).toBe(profile);
});
