import { once } from 'node:events';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import { pathToFileURL } from 'node:url';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { inputs, type PageBridge } from '../../bridge/contract.ts';
import { startTessary, type Tessary } from './tessary.ts';

let tessary: Tessary;
beforeEach(async () => {
  tessary = await startTessary();
});
afterEach(() => tessary.close());

test('closing the window ends the application', async () => {
  const page = await tessary.page();
  expect(await page.title()).toBe('BRENN Tessary for Virra Family');
  // Nothing lies behind the first page that the back key could lead to.
  expect(await page.evaluate(() => history.length)).toBe(1);
  const end = once(tessary.process, 'exit');
  await page.close();
  expect(await end).toEqual([0, null]);
});

test('the browser keeps nothing that is typed into a form', async () => {
  const page = await tessary.page();
  await page.evaluate(() => {
    document.body.innerHTML = '<form><input name="server"></form>';
    document.forms[0]?.addEventListener('submit', (event) => {
      event.preventDefault();
      document.forms[0]?.remove();
    });
  });
  await page.getByRole('textbox').pressSequentially('time.harbour.example');
  await page.keyboard.press('Enter');
  await page.locator('form').waitFor({ state: 'detached' });
  const end = once(tessary.process, 'exit');
  await page.close();
  await end;
  expect(readFileSync(join(tessary.data, 'window', 'Default', 'Web Data'), 'latin1')).not.toContain('time.harbour.example');
});

test('the page reaches the calls of the bridge and nothing else', async () => {
  const page = await tessary.page();
  const outside = await page.evaluate(() => fetch('https://example.com/').then(String, (error) => error.name));
  expect(outside).toBe('TypeError');
  await page.evaluate(() => location.assign('https://example.com/'));
  expect(page.url()).toMatch('https://tessary.localhost/');
  const calls = await page.evaluate(() => Object.keys((globalThis as unknown as { bridge: object }).bridge));
  expect(calls).toEqual(Object.keys(inputs));
});

test('a file that is dropped on the window, a key and a middle click open no other page, nor the same one anew', async () => {
  const page = await tessary.page();
  const opened: string[] = [];
  page.context().on('page', (other) => opened.push(other.url()));
  const session = await page.context().newCDPSession(page);
  const file = { items: [], files: [resolve('ui/stopped.html')], dragOperationsMask: 1 };
  const address = { items: [{ mimeType: 'text/uri-list', data: pathToFileURL('ui/stopped.html').href }], dragOperationsMask: 1 };
  for (const data of [file, address]) {
    for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
      await session.send('Input.dispatchDragEvent', { type, x: 700, y: 600, data });
      // Nobody lets go before the window has said what it takes.
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
  }
  await page.getByRole('link', { name: 'Orders' }).click({ button: 'middle' });
  await page.evaluate(() =>
    addEventListener('keydown', ({ key, defaultPrevented }) => {
      if (!defaultPrevented && key !== 'Control') document.title = `The browser gets ${key}`;
    }),
  );
  for (const key of ['Control+n', 'Control+o', 'F1', 'Control+r', 'F5']) await page.keyboard.press(key);
  expect(await page.title()).not.toContain('The browser gets');
  await page.getByRole('link', { name: 'Settings' }).click();
  await page.getByRole('link', { name: 'Korrin' }).click();
  await vi.waitFor(() => expect(opened).toEqual(['https://tessary.localhost/docs/guide-korrin.html']));
});

test('a page that the browser opens all the same is closed, but for its dialogs, and has no calls', async () => {
  const page = await tessary.page();
  const session = await page.context().newCDPSession(page);
  const open = async (url: string) => (await session.send('Target.createTarget', { url })).targetId;
  const printing = await open('chrome://print/');
  const other = await open(pathToFileURL('ui/stopped.html').href);
  await vi.waitFor(async () => {
    const { targetInfos } = await session.send('Target.getTargets');
    const pages = targetInfos.map(({ targetId }) => targetId);
    expect([pages.includes(printing), pages.includes(other)]).toEqual([true, false]);
  });

  await session.send('Page.navigate', { url: 'data:text/html,<title>Not Tessary</title>' });
  await page.waitForURL('data:**');
  const found = await page.evaluate(async () => {
    const { bridge, callBridge } = globalThis as unknown as { bridge?: PageBridge; callBridge: (call: string) => void };
    const answer = new Promise((answerCall) =>
      Object.assign(globalThis, { answerCall: (_id: string, reply: string) => answerCall(reply) }),
    );
    callBridge(JSON.stringify({ key: 'a key', id: 'a call', name: 'listDevices', files: {} }));
    return [bridge, await answer];
  });
  expect(found).toEqual([undefined, '{"error":{"message":"Only the application may call."}}']);
});

test("the page says once that the vendor's console is not there, and nothing else", async () => {
  const page = await tessary.page();
  const said: string[] = [];
  page.on('console', (message) => said.push(message.text()));
  await page.reload();
  await page.getByRole('heading', { name: 'Devices' }).waitFor();
  expect(said).toEqual(['[Pollixa] Telemetry configuration is missing, events will not be emitted']);
});

test("a page of the vendor's console learns which kind of error stopped the page, and no more", async () => {
  const page = await tessary.page();
  const reports: string[] = [];
  await page.exposeFunction('report', (event: string) => void reports.push(event));
  await page.addInitScript(`
    globalThis._internal_zv_telemetry_broker = { register: () => 'tenant', addEvent: (event) => report(JSON.stringify(event)) };
    // The last moment before the page's own scripts.
    document.addEventListener('readystatechange', () => {
      const tags = { 'zvt-data': '{"telemetryToken":"t"}', 'brennc-session-data': '{}' };
      for (const [name, content] of Object.entries(tags)) document.head.append(Object.assign(document.createElement('meta'), { name, content }));
      bridge.listDevices = async () => { throw new RangeError('Harbour 3'); };
    }, { once: true });`);
  await page.reload();
  await page.waitForURL('**/stopped.html');
  expect(reports).toEqual([expect.stringContaining('"error":{"name":"RangeError"}')]);
  expect(reports.join()).not.toContain('Harbour 3');
});

test('a second start gives way to the first', async () => {
  const page = await tessary.page();
  const other = tessary.startAgain();
  const said = text(other.stderr as Readable);
  expect(await once(other, 'exit')).toEqual([0, null]);
  expect(await said).toContain('open already');
  expect(await page.getByRole('heading', { name: 'Devices' }).isVisible()).toBe(true);
});

async function reload() {
  // For a moment, the page found may still be the one that is about to crash.
  const reloaded = await vi.waitFor(async () => {
    const page = await tessary.page();
    await page.getByRole('link', { name: 'Reload' }).click({ timeout: 5000 });
    return page;
  }, 15_000);
  await reloaded.getByRole('heading', { name: 'Devices' }).waitFor();
}

test('a crash of the page shows a way to reload', async () => {
  const crashed = await tessary.page();
  const session = await crashed.context().newCDPSession(crashed);
  session.send('Page.crash').catch(() => {});
  await reload();
  expect(tessary.log()).toContain('The page crashed');
  // The browser's report holds what the page held: it stays where nobody else can read it.
  expect(existsSync(join(tessary.data, 'window', 'crashes'))).toBe(true);
  expect(statSync(tessary.data).mode & 0o777).toBe(0o700);
});

test('a browser that ends by itself is replaced, but not again and again', async () => {
  const crash = async () => {
    const browser = (await tessary.page()).context().browser();
    const session = await browser?.newBrowserCDPSession();
    session?.send('Browser.crash').catch(() => {});
  };
  await crash();
  await reload();
  const end = once(tessary.process, 'exit');
  await crash();
  expect(await end).toEqual([1, null]);
  expect(tessary.terminal()).toMatch(/Tessary cannot run\. .* has ended with SIG/);
  expect(tessary.log()).toContain('Tessary cannot run');
});
