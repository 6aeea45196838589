import { spawn } from 'node:child_process';
import { join } from 'node:path';
import type { Readable, Writable } from 'node:stream';
import { endOfBrowser } from './end-of-browser.ts';
import { openPipe } from './pipe.ts';

/** The browser draws one window: it asks the operator nothing of its own, and calls nobody. */
const switches = [
  '--no-first-run',
  '--no-default-browser-check',
  '--no-service-autorun',
  '--disable-search-engine-choice-screen',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-default-apps',
  '--disable-extensions',
  '--disable-sync',
  '--disable-breakpad',
  '--disable-features=HttpsUpgrades,MediaRouter,NetworkTimeServiceQuerying,OptimizationHints,PreconnectToSearch,SpareRendererForSitePerProcess,msForceBrowserSignIn',
  // It mends its damaged data by itself, and would tell the operator to sign in again.
  '--noerrdialogs',
  // Nothing listens there. Updates, the sign-in and hints for forms have no switch of their own; the page needs no network.
  '--proxy-server=127.0.0.1:9',
  // It keeps no passwords, so it needs no key ring.
  '--password-store=basic',
  '--use-mock-keychain',
  // Containers have little shared memory.
  '--disable-dev-shm-usage',
  // On Windows it may start itself once more, and would lose the pipe.
  '--edge-skip-compat-layer-relaunch',
  '--do-not-de-elevate',
  '--remote-debugging-pipe',
];

interface BrowserOptions {
  readonly browser: string;
  /** The folder of the browser's own data. */
  readonly profile: string;
  readonly title: string;
}

/** Starts a browser with an application window. It never outlives Tessary. */
export function startBrowser({ browser, profile, title }: BrowserOptions) {
  // Chromium does not start with its sandbox as root, and without the second switch it says so on top of each page.
  const sandbox = process.getuid?.() === 0 ? ['--no-sandbox', '--test-type'] : [];
  const args = [...switches, ...sandbox, `--user-data-dir=${profile}`, `--app=data:text/html,<title>${encodeURIComponent(title)}</title>`];
  const child = spawn(browser, args, {
    stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
    // In a process group of its own, it is not ended by the Ctrl+C that Tessary is told of.
    detached: process.platform !== 'win32',
    // It writes reports of its crashes though it sends none. They would go to the operator's own browser.
    env: { ...process.env, BREAKPAD_DUMP_LOCATION: join(profile, 'crashes') },
  });
  const [, , , input, output] = child.stdio as unknown as [null, null, Readable, Writable, Readable];
  const ended = endOfBrowser(browser, child);
  return { ...openPipe(input, output, ended), ended, kill: () => void child.kill('SIGKILL') };
}
