import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startBrowser } from './browser.ts';
import { BrowserError } from './end-of-browser.ts';
import type { Session } from './pipe.ts';
import { writePreferences } from './preferences.ts';
import { removeStaleLock } from './stale-lock.ts';

export interface LaunchOptions {
  readonly title: string;
  /** The Chromium-family browser that draws the window. */
  readonly browser: string;
  /** The folder of the browser's own data. No other application may use it. */
  readonly profile: string;
  /** Told why the browser cannot start with its profile. It gets a temporary one. */
  readonly onUnusableProfile: (error: unknown) => void;
}

/** Starts the browser with an empty window, and gives what it takes to speak with both. */
export function launch({ profile, onUnusableProfile, ...options }: LaunchOptions) {
  const start = async (folder: string, { isTemporary = false } = {}) => {
    removeStaleLock(folder);
    writePreferences(folder);
    const { openSession, kill, ...started } = startBrowser({ ...options, profile: folder });
    if (isTemporary) {
      process.once('exit', () => {
        // Where Tessary ends before its browser, that is still writing.
        kill();
        rmSync(folder, { recursive: true, force: true, maxRetries: 10 });
      });
    }
    const targetId = await findPage(started.browser);
    const attached = started.browser.send('Target.attachToTarget', { targetId, flatten: true }).catch((error) => {
      started.close();
      if (error instanceof BrowserError) throw error;
      const policy = "It may be that this computer's policy DeveloperToolsAvailability forbids it to";
      throw new BrowserError(`${options.browser} does not let Tessary draw its window. ${policy} (${error.message}).`, true);
    });
    const { sessionId } = await attached;
    return { ...started, targetId, page: openSession(sessionId) };
  };
  return start(profile).catch((error) => {
    if (error instanceof BrowserError && error.isRefusal) throw error;
    onUnusableProfile(error);
    // On Linux that is one in memory: where the disk is full, the usual one is full too.
    const temporary = mkdtempSync(join(existsSync('/dev/shm') ? '/dev/shm' : tmpdir(), 'tessary-'));
    return start(temporary, { isTemporary: true });
  });
}

/** The window begins with a page of this kind. A file that somebody drops on it at once may open in another. */
function findPage(browser: Session): Promise<string> {
  return new Promise((resolve, reject) => {
    onTarget(browser, ({ targetId, url }) => url.startsWith('data:') && resolve(targetId));
    browser.send('Target.setDiscoverTargets', { discover: true }).catch(reject);
  });
}

/** What the browser tells of a page. */
export interface Target {
  readonly targetId: string;
  readonly type: string;
  readonly url: string;
}

/** Tells of each page that is opened, and of each whose address changes. */
export function onTarget(browser: Session, note: (target: Target) => void) {
  browser.on('Target.targetCreated', ({ targetInfo }) => note(targetInfo));
  browser.on('Target.targetInfoChanged', ({ targetInfo }) => note(targetInfo));
}
