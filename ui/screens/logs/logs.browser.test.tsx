/*
 * Tests the saving of a log and the life of the challenge in a real browser, against a bridge put
 * on globalThis. Both tests hold an answer back and give it by hand, so that they decide what
 * happens while a call is still open.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { SaveResult, Transfer } from '../../../bridge/contract.ts';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { LogList } from './log-list.tsx';
import { Logs } from './logs.tsx';

test('a log is saved once by a double click, and does not look saved when the last try was called off', async () => {
  const log = { LogTyx: 'log-1', LogType: 'system' };
  // Shared with the bridge below, which gives a copy at each call: what is pushed here is seen
  // from the next listing on.
  const transfers: Transfer[] = [];
  // Each call of saveLog puts its own resolve here, so end settles the latest saving.
  let end = (_result: SaveResult) => {};
  const saveLog = vi.fn(() => new Promise<SaveResult>((resolve) => (end = resolve)));
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    listTransfers: async () => [...transfers],
    saveLog,
  };
  Object.assign(globalThis, { bridge });
  await page.viewport(1200, 800);
  const query = { data: { Logs: [log] } } as Parameters<typeof LogList>[0]['query'];
  await renderOnDevice(<LogList query={query} challenge={{}} />);
  const save = page.getByRole('button', { name: 'Save System' });
  const notSaved = page.getByText('Not saved');
  // The saving stays open until end is called, so the second click finds it under way and must not
  // reach the bridge.
  await userEvent.dblClick(save);
  expect(saveLog).toHaveBeenCalledOnce();
  end('cancelled');
  await expect.element(notSaved).toBeVisible();

  await userEvent.click(save);
  await expect.element(notSaved).not.toBeInTheDocument();
  const about = { id: 'transfer-1', subject: log.LogTyx, fileName: 'system.log', startedAt: new Date(), moved: 9 };
  // Must be listed before the saving ends, as the transfers are asked for again right after it.
  transfers.push({ ...about, state: 'done' });
  end('saved');
  // Without exact, "Not saved" would match as well.
  await expect.element(page.getByText('Saved', { exact: true })).toBeVisible();

  await userEvent.click(page.getByRole('button', { name: 'Actions for System' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Save again' }));
  // The finished transfer is still listed, so only the cancelled try can take "Saved" away.
  end('cancelled');
  await expect.element(notSaved).toBeVisible();
  await expect.element(page.getByText('Saved', { exact: true })).not.toBeInTheDocument();
});

test('a page that is opened again asks for the challenge, also when the logs of the last visit come late', async () => {
  let answer = (_logs: object) => {};
  const callDevice = ({ operation }: { operation: string }) =>
    operation === 'ListLogs' ? new Promise((resolve) => (answer = resolve)) : Promise.resolve({});
  const describeDevice = async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() });
  Object.assign(globalThis, { bridge: { describeDevice, callDevice, listTransfers: async () => [] } });
  // Both visits share this client; with one each, a late answer could not reach the second visit
  // anyway.
  const client = new QueryClient();
  const open = () => renderOnDevice(<Logs />, { client });
  const { unmount } = await open();
  await userEvent.fill(page.getByLabelText('Name', { exact: true }), 'Code');
  await userEvent.fill(page.getByLabelText('Value', { exact: true }), '4711');
  await userEvent.keyboard('{Enter}');
  // The key is matched by its beginning, whatever device and visit follow. The page may only be
  // closed once the call is on its way.
  await expect.poll(() => client.isFetching({ queryKey: ['logs'] })).toBe(1);
  await unmount();
  await open();
  answer({ Logs: [{ LogTyx: 'log-1', LogType: 'system' }] });
  await expect.poll(() => client.isFetching({ queryKey: ['logs'] })).toBe(0);
  await expect.element(page.getByRole('button', { name: 'Show logs' })).toBeVisible();
});
