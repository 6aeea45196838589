import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmodSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type Page } from 'playwright-core';

export interface Tessary {
  readonly process: ChildProcess;
  /** Starts the application once more on the same data. */
  startAgain(): ChildProcess;
  /** The page as the operator sees it now: another one after a crash. */
  page(): Promise<Page>;
  log(): string;
  close(): Promise<void>;
}

/** Starts the built application with a data folder of its own. Its browser shows no window and opens a second door for the test. */
export async function startTessary(): Promise<Tessary> {
  const data = mkdtempSync(join(tmpdir(), 'tessary-'));
  const browser = join(data, 'browser');
  writeFileSync(browser, `#!/bin/sh\nexec "${process.env.TESSARY_BROWSER}" --headless --remote-debugging-port=0 "$@"\n`);
  chmodSync(browser, 0o755);
  const env = { ...process.env, TESSARY_DATA: data, TESSARY_BROWSER: browser };
  const start = () => spawn(process.execPath, ['dist/main/main.js'], { stdio: 'inherit', env });
  const application = start();

  const door = join(data, 'window', 'DevToolsActivePort');
  return {
    process: application,
    startAgain: start,
    async page() {
      while (!existsSync(door)) await pause(50);
      const [port] = readFileSync(door, 'utf8').split('\n');
      const [context] = (await chromium.connectOverCDP(`http://127.0.0.1:${port}`)).contexts();
      const [page = await context?.waitForEvent('page')] = context?.pages() ?? [];
      if (!page) throw new Error('The application shows no page.');
      await page.waitForURL('https://tessary.localhost/**');
      return page;
    },
    log: () => readFileSync(join(data, 'tessary.log'), 'utf8'),
    async close() {
      if (application.exitCode === null) {
        application.kill();
        await once(application, 'exit');
      }
      rmSync(data, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
