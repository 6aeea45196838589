import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmodSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type Page } from 'playwright-core';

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
  const browser = join(folder, 'browser');
  // The browser tells the address of the door among its messages.
  const messages = join(folder, 'messages');
  writeFileSync(
    browser,
    `#!/bin/sh\nexec "${process.env.TESSARY_BROWSER}" --headless --window-size=1400,900 --remote-debugging-port=0 "$@" 2>"${messages}"\n`,
  );
  chmodSync(browser, 0o755);
  const env = { ...process.env, TESSARY_DATA: data, TESSARY_BROWSER: browser };
  const start = () => spawn(process.execPath, ['dist/main/main.js'], { stdio: ['ignore', 'inherit', 'pipe'], env });
  const application = start();
  let terminal = '';
  application.stderr.on('data', (text) => {
    terminal += text;
  });

  async function findDoor(): Promise<string> {
    for (;;) {
      const [address] = (existsSync(messages) && readFileSync(messages, 'utf8').match(/ws:\S+/)) || [];
      if (address) return address;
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
