import { homedir } from 'node:os';
import { join, resolve } from 'node:path';

export interface Settings {
  /** The Chromium-family browser that draws the window. */
  readonly browser: string;
  /** The folder of what the application keeps: the list of devices and the log. */
  readonly data: string;
  /** The folder of the window's own data. */
  readonly profile: string;
  /** Where the vendor's telemetry settings are, if not beside the application. */
  readonly telemetryFile?: string | undefined;
  /** The key that signs telemetry, in place of the one that the file names. */
  readonly telemetryKey?: string | undefined;
}

export function readSettings(environment: NodeJS.ProcessEnv): Settings {
  const { TESSARY_BROWSER: browser, TESSARY_DATA } = environment;
  const data = TESSARY_DATA || usualDataFolder(environment);
  if (!browser) throw new Error('TESSARY_BROWSER does not name a browser. `npm start` finds one and sets it.');
  return {
    browser,
    data,
    profile: profileFolder(browser, data, environment),
    telemetryFile: environment.TESSARY_TELEMETRY,
    telemetryKey: environment.TESSARY_TELEMETRY_KEY,
  };
}

function usualDataFolder({ APPDATA, XDG_DATA_HOME }: NodeJS.ProcessEnv): string {
  if (process.platform === 'win32' && APPDATA) return join(APPDATA, 'Tessary');
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support', 'Tessary');
  return join(XDG_DATA_HOME || join(homedir(), '.local', 'share'), 'tessary');
}

/** In the data folder, unless the browser may not write there, or Windows would copy it from computer to computer. */
function profileFolder(browser: string, data: string, { TESSARY_DATA, LOCALAPPDATA }: NodeJS.ProcessEnv): string {
  const snap = /\/snap\/bin\/([^/]+)$/.exec(browser)?.[1];
  const flatpak = /\/flatpak\/exports\/bin\/([^/]+)$/.exec(browser)?.[1];
  const browsersOwn = snap ? `snap/${snap}/common` : flatpak && `.var/app/${flatpak}/data`;
  if (browsersOwn) return join(homedir(), browsersOwn, 'tessary', resolve(data));
  if (process.platform === 'win32' && LOCALAPPDATA && !TESSARY_DATA) return join(LOCALAPPDATA, 'Tessary', 'window');
  return join(data, 'window');
}
