import { randomUUID } from 'node:crypto';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { BrowserContext, Page, Route } from 'playwright-core';
import { ChosenFile } from '../../bridge/contract.ts';
import { startBrowser } from './browser.ts';
import { openNothingElse } from './open-nothing-else.ts';
import { askWhereToSave, writePreferences } from './save-dialog.ts';

export interface WindowOptions {
  readonly title: string;
  /** The folder of the page's files. It holds `index.html` and `stopped.html`, which is shown after the page crashed. */
  readonly page: string;
  /**
   * The calls that the page finds in `window.bridge`. A file in the input arrives as a `ChosenFile`. What a call throws reaches the page
   * with its message and own members.
   */
  readonly bridge: { readonly [call: string]: (input: never) => Promise<unknown> };
  /** The Chromium-family browser that draws the window. */
  readonly browser: string;
  /** The folder of the browser's own data. */
  readonly profile: string;
  /** Told of crashes, and of errors that the page did not catch. */
  readonly onError: (error: Error) => void;
  /** Told why the browser cannot start with its profile. It gets a temporary one. */
  readonly onUnusableProfile: (error: unknown) => void;
}

export interface Window {
  /** Settles when the operator has closed the window. */
  readonly closed: Promise<void>;
  focus(): Promise<void>;
  close(): Promise<void>;
  /** Asks the operator where to save a file, in the system's dialog. Leaves an empty file there and gives its path. */
  askWhereToSave(name: string): Promise<string | undefined>;
}

/** No such host exists: the shell itself answers under this name. */
export const origin = 'https://tessary.localhost';

const headers = {
  'content-security-policy': "default-src 'self'; img-src 'self' data: blob:; connect-src 'none'; frame-src 'none'; form-action 'none'",
  'x-content-type-options': 'nosniff',
};

/** Documents to read open in a window of their own. Nothing runs in them, so the calls of the bridge are out of their reach. */
const documentHeaders = { ...headers, 'content-security-policy': "default-src 'none'; style-src 'self'" };

export async function openWindow(options: WindowOptions): Promise<Window> {
  let shown = await show(options, 'index.html');
  // The browser's own reload button leaves a crashed page without its calls, so a new window takes the place of the old.
  const closed = (async () => {
    while ((await shown.end) === 'crashed') shown = await show(options, 'stopped.html');
  })();
  return {
    closed,
    focus: () => shown.page.bringToFront(),
    close: () => shown.page.close(),
    askWhereToSave: (name) => askWhereToSave(shown.page, name),
  };
}

async function show(options: WindowOptions, file: string) {
  const context = await launch(options);
  // The window begins with a page of this kind. A file that somebody drops on it at once may open in another.
  const isOurs = (page: Page) => page.url().startsWith('data:');
  const page = context.pages().find(isOurs) ?? (await context.waitForEvent('page', isOurs));
  let hasCrashed = false;
  const end = new Promise<'closed' | 'crashed'>((resolve) => context.on('close', () => resolve(hasCrashed ? 'crashed' : 'closed')));
  page.on('close', () => void context.close());
  page.on('crash', () => {
    hasCrashed = true;
    options.onError(new Error('The page crashed.'));
    void context.close();
  });
  page.on('pageerror', options.onError);
  // Where the page does not want to be closed yet, it says so itself.
  page.on('dialog', (dialog) => dialog.dismiss());
  const load = async () => {
    await servePage(page, options.page, options.bridge);
    await page.goto(`${origin}/${file}`);
    // Or the back key would lead to the empty page with which the window began.
    await (await context.newCDPSession(page)).send('Page.resetNavigationHistory');
    // While it starts, the browser would end together with such a page.
    context.on('page', closeUnlessDocument);
    for (const other of context.pages()) if (other !== page) closeUnlessDocument(other);
  };
  await load().catch(async (error) => {
    // The operator may close the window while it loads.
    if (await Promise.race([end, pause(1000)])) return;
    throw error;
  });
  return { page, end };
}

async function launch({ profile, onUnusableProfile, ...options }: WindowOptions): Promise<BrowserContext> {
  const start = async (folder: string) => {
    writePreferences(folder);
    const { transport, ended } = startBrowser({ ...options, profile: folder });
    // Loading this takes about as long as the browser takes to start.
    const { chromium } = await import('playwright-core');
    const connecting = chromium.connectOverCDP(transport, { noDefaults: true, isLocal: true, artifactsDir: folder, timeout: 180_000 });
    const connected = await Promise.race([connecting, ended]);
    if (connected instanceof Error) throw connected;
    return connected.contexts()[0] as BrowserContext;
  };
  return start(profile).catch((error) => {
    onUnusableProfile(error);
    // On Linux that is one in memory: where the disk is full, the usual one is full too.
    const temporary = mkdtempSync(join(existsSync('/dev/shm') ? '/dev/shm' : tmpdir(), 'tessary-'));
    process.once('exit', () => rmSync(temporary, { recursive: true, force: true }));
    return start(temporary);
  });
}

/** Only documents to read have a window beside the application. Whatever else the browser opens is closed. */
function closeUnlessDocument(page: Page) {
  const check = async () => {
    const isDocument = page.url().startsWith(`${origin}/docs/`);
    // Each page begins as an empty one. One that is gone already cannot be closed.
    if (!isDocument && page.url() !== 'about:blank') await page.close().catch(() => {});
  };
  page.on('framenavigated', check);
  void check();
}

/** Answers the requests of all pages of a browser, and puts the calls into this one. */
export async function servePage(page: Page, folder: string, bridge: WindowOptions['bridge']) {
  await page.context().route('**', (route) => answer(route, folder));
  // Whatever else the page may show finds `callBridge` too. Only the application is given the key.
  const key = randomUUID();
  await page.exposeBinding('callBridge', (_source, given, call, input, files) =>
    reply(bridge, call, async () => {
      if (given !== key) throw new Error('Only the application may call.');
      return withChosenFiles(page, input, files);
    }),
  );
  await page.addInitScript(openNothingElse);
  await page.addInitScript(offerBridge, { origin, key, calls: Object.keys(bridge) });
}

/** Answers the page's own files and refuses every other request and navigation. */
async function answer(route: Route, folder: string) {
  const { origin: asked, pathname } = new URL(route.request().url());
  const file = join(folder, pathname);
  const isOurs = asked === origin && /^(\/[\w-]+)*\/[\w.-]+$/.test(pathname) && existsSync(file);
  return isOurs
    ? route.fulfill({ path: file, headers: pathname.startsWith('/docs/') ? documentHeaders : headers })
    : route.abort('aborted');
}

type Reply = { readonly answer: unknown } | { readonly error: { readonly message: string } };

async function reply(bridge: WindowOptions['bridge'], call: string, readInput: () => Promise<unknown>): Promise<Reply> {
  try {
    if (!Object.hasOwn(bridge, call)) throw new Error(`There is no call ${call}.`);
    return { answer: await bridge[call]?.((await readInput()) as never) };
  } catch (error) {
    return { error: { ...(error as Error), message: (error as Error).message } };
  }
}

/** `files` tells under which numbers the page holds the files of the input. Only files that the operator chose have a path. */
async function withChosenFiles(page: Page, input: unknown, files: { readonly [member: string]: number }) {
  if (Object.keys(files).length === 0) return input;
  const session = await page.context().newCDPSession(page);
  try {
    const paths = Object.entries(files).map(async ([member, number]) => {
      const { result } = await session.send('Runtime.evaluate', { expression: `chosenFiles.get(${Number(number)})` });
      const { path } = await session.send('DOM.getFileInfo', { objectId: String(result.objectId) });
      if (!path) throw new Error(`${member} is no file on this computer.`);
      return [member, new ChosenFile(path)];
    });
    return { ...Object(input), ...Object.fromEntries(await Promise.all(paths)) };
  } finally {
    await session.detach();
  }
}

/** Runs in the page before its own scripts. */
function offerBridge({ origin, key, calls }: { readonly origin: string; readonly key: string; readonly calls: readonly string[] }) {
  if (location.origin !== origin || top !== window) return;
  const page = globalThis as unknown as {
    callBridge: (key: string, call: string, input: unknown, files: object) => Promise<Reply>;
    chosenFiles: Map<number, File>;
    bridge: object;
  };
  page.chosenFiles = new Map();
  let count = 0;
  const offer = (call: string) => async (input: unknown) => {
    const files: { [member: string]: number } = {};
    for (const [member, value] of Object.entries(Object(input))) {
      if (!(value instanceof File)) continue;
      files[member] = ++count;
      page.chosenFiles.set(count, value);
    }
    const plain = Object.keys(files).length > 0 ? { ...Object(input), ...files } : input;
    const result = await page.callBridge(key, call, plain, files);
    for (const number of Object.values(files)) page.chosenFiles.delete(number);
    if ('error' in result) throw Object.assign(new Error(), result.error);
    return result.answer;
  };
  page.bridge = Object.fromEntries(calls.map((call) => [call, offer(call)]));
}
