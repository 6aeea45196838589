import { once } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { inputs } from '../../bridge/contract.ts';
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

test('the page reaches the calls of the bridge and nothing else', async () => {
  const page = await tessary.page();
  const outside = await page.evaluate(() => fetch('https://example.com/').then(String, (error) => error.name));
  expect(outside).toBe('TypeError');
  await page.evaluate(() => location.assign('https://example.com/'));
  expect(page.url()).toMatch('https://tessary.localhost/');
  const calls = await page.evaluate(() => Object.keys((globalThis as unknown as { bridge: object }).bridge));
  expect(calls).toEqual(Object.keys(inputs));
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
  expect(await once(tessary.startAgain(), 'exit')).toEqual([0, null]);
  expect(await page.getByRole('heading', { name: 'Devices' }).isVisible()).toBe(true);
});

test('a crash of the page shows a way to reload', async () => {
  const crashed = await tessary.page();
  const session = await crashed.context().newCDPSession(crashed);
  session.send('Page.crash').catch(() => {});
  // For a moment, the page found may still be the one that is about to crash.
  const reloaded = await vi.waitFor(async () => {
    const page = await tessary.page();
    await page.getByRole('link', { name: 'Reload' }).click({ timeout: 5000 });
    return page;
  }, 15_000);
  await reloaded.getByRole('heading', { name: 'Devices' }).waitFor();
  expect(tessary.log()).toContain('The page crashed');
});
