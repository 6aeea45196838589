import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../build/set-up.mjs';

export interface Tessary {
  /** The data folder. */
  readonly data: string;
  readonly process: ChildProcess;
  /** Starts the application once more on the same data. */
  startAgain(): ChildProcess;
  /** The page as the operator sees it now: another one after a crash. */
  page(): Promise<Page>;
  log(): string;
  /** What the application wrote there. */
  terminal(): string;
  close(): Promise<void>;
}

/**
 * Starts the built application with a data folder of its own, or the one given. Its browser shows no window and opens a second
 * door for the test.
 */
export async function startTessary(givenData?: string): Promise<Tessary> {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-'));
  const data = givenData ?? join(folder, 'data');
  const door = join(folder, 'door');
  const env = { ...process.env, TESSARY_BROWSER: findBrowser(), TESSARY_DATA: data, TEST_DOOR: door };
  const args = ['--import', './test/end-to-end/second-door.mjs', 'dist/main/main.js'];
  const start = () => spawn(process.execPath, args, { stdio: ['ignore', 'inherit', 'pipe'], env });
  const application = start();
  let terminal = '';
  application.stderr.on('data', (text) => {
    terminal += text;
  });

  async function findDoor(): Promise<string> {
    for (;;) {
      if (existsSync(door)) return readFileSync(door, 'utf8');
      if (application.exitCode !== null) throw new Error(`The application has ended: ${terminal}`);
      await pause(50);
    }
  }

  return {
    data,
    process: application,
    startAgain: start,
    async page() {
      const [context] = (await chromium.connectOverCDP(await findDoor())).contexts();
      const [page = await context?.waitForEvent('page')] = context?.pages() ?? [];
      if (!page) throw new Error('The application shows no page.');
      await page.waitForURL('https://tessary.localhost/**');
      // Shorter than a test may take, so that a failure names the step.
      page.setDefaultTimeout(12_000);
      return page;
    },
    log: () => {
      const logs = join(data, 'logs');
      return readdirSync(logs)
        .map((name) => readFileSync(join(logs, name), 'utf8'))
        .join('');
    },
    terminal: () => terminal,
    async close() {
      if (application.exitCode === null) {
        application.kill();
        await once(application, 'exit');
      }
      rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
