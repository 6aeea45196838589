/*
 * Runs the device list in a real browser against a bridge that answers from one shared object,
 * `statuses`. A test may replace that object, then calls `open` to render the page, and uses
 * `answer` to change the status of one device while the page is shown. What the operator would
 * meet is then checked: the order of rows, the texts of cells, buttons, links and messages. `open`
 * takes the list of devices from the keys of `statuses`, so a device has to be in there before
 * `open` is called.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DeviceStatus, PageBridge } from '../../../bridge/contract.ts';
import { statusQuery } from '../../device/status.ts';
import { UnlockingNews } from '../../device/unlocking-news.tsx';
import { NewsList } from '../../news.tsx';
import { places } from '../../place.ts';
import { Devices } from './devices.tsx';

const unlocked = { lockState: 'UNLOCKED' };
let client: QueryClient;
let statuses: { [id: string]: DeviceStatus };

// Tests change all of this: one narrows the viewport to 700, one moves to the orders page, and
// statuses end up in the query cache. Setting everything anew keeps a test from depending on the
// one before it.
beforeEach(async () => {
  await page.viewport(1200, 800);
  client = new QueryClient();
  statuses = { alma: unlocked, pier: unlocked };
  location.hash = places.devices;
});

/**
 * The list is fixed at this call, but `describeDevice` looks into `statuses` each time it is
 * asked. That is why `answer` can change a status later but cannot add a device. Another element
 * can be passed in place of the list, to see what the news does without it.
 */
async function open(devices = <Devices />) {
  const listed = Object.keys(statuses).map((id) => ({ id, name: id, address: `${id}.example` }));
  const calls: Partial<PageBridge> = {
    listDevices: async () => ({ devices: listed, known: statuses }),
    describeDevice: async ({ id }) => statuses[id] ?? {},
  };
  // The cast hides that this bridge has just two calls. A test that leads to another call has to
  // add it after `open`, as the one about forgetting does.
  globalThis.bridge = calls as PageBridge;
  await render(
    <QueryClientProvider client={client}>
      <NewsList />
      <UnlockingNews />
      {devices}
    </QueryClientProvider>,
  );
}

/**
 * The new status has to be in place before the query is invalidated, because the refetch reads it
 * at once. Awaiting covers the refetch of queries in use, not the rendering after it, so
 * expectations that follow should wait or poll.
 */
async function answer(id: string, status: DeviceStatus) {
  statuses = { ...statuses, [id]: status };
  await client.invalidateQueries(statusQuery(id));
}

/** The titles of the groups and the names under them. */
const order = () => [...document.querySelectorAll('tbody th')].map(({ textContent }) => textContent);

test('a row changes its group only when the pointer is about to press nothing', async () => {
  await open();
  await userEvent.hover(page.getByRole('link', { name: 'alma' }));
  await answer('pier', { lockState: 'LOCKED' });
  await expect.element(page.getByRole('button', { name: 'Unlock pier' })).toBeVisible();
  // Read once, without polling: the "Unlock pier" button shows that the new status has arrived, so
  // the old order proves that the row was held in its place while the pointer was on a link.
  expect(order()).toEqual(['No problems', 'alma', 'pier']);
  await userEvent.hover(page.getByRole('heading', { name: 'Devices' }));
  await expect.poll(order, { timeout: 3000 }).toEqual(['Need attention', 'pier', 'No problems', 'alma']);
});

// "mill 2 devices" is the shared name "mill" with the number of members, not the device "mill 2".
// The row takes its state from one member, Unlocking, and its storage from the other, 93 of 100 or
// 93%. The device "alone" names the same cluster but is not associated, so it keeps its own row.
test('devices of one cluster are one row, as bad as the worst of them', async () => {
  const description = { ClusterAssociation: { ClusterId: 'c-62f1', State: 'ASSOCIATED' } };
  const storage = [{ Name: 'Storage', Total: 100, Used: 93 }];
  statuses = {
    'mill 1': { ...unlocked, description: { ...description, DeviceCapacities: storage } },
    'mill 2': { lockState: 'UNLOCKING', description },
    alone: { ...unlocked, description: { ClusterAssociation: { ClusterId: 'c-62f1', State: 'NOT_ASSOCIATED' } } },
  };
  await open();
  await expect.poll(order).toEqual(['Need attention', 'mill 2 devices', 'No problems', 'alone']);
  await expect.element(page.getByRole('row', { name: 'mill 2 devices' })).toHaveTextContent(/Unlocking.*93%/);
});

test('a warning does not hide a critical alert', async () => {
  // The warning comes first on purpose: code that judged a device by its first alert would leave
  // pier among those without problems.
  const alerts = ['WARNING', 'CRITICAL'].map((Level) => ({ Namespace: 'hardware', Name: Level, State: 'ALERTING', Level }));
  statuses = { alma: unlocked, pier: { ...unlocked, alerts } };
  await open();
  await expect.poll(order).toEqual(['Need attention', 'pier', 'No problems', 'alma']);
});

test('a list without room for the alerts says under the state why a device needs attention, unless its storage shows it', async () => {
  const alert = (Name: string) => [{ Namespace: 'hardware', Name, State: 'ALERTING', Level: 'CRITICAL' }];
  const description = { DeviceCapacities: [{ Name: 'Storage', Total: 100, Used: 94 }] };
  statuses = { alma: { ...unlocked, alerts: alert('Storage'), description }, pier: { ...unlocked, alerts: alert('Disk') } };
  await open();
  const cell = (device: string) => page.getByRole('row', { name: device }).getByRole('cell', { name: 'Unlocked' });
  // The pattern is anchored because a plain string would also match a longer text. At a width of
  // 1200 the cell must hold the state and nothing more.
  await expect.element(cell('pier')).toHaveTextContent(/^Unlocked$/);
  await page.viewport(700, 800);
  await expect.element(cell('pier')).toHaveTextContent('UnlockedDisk is failing');
  // The critical alert of alma is about storage, and its storage figure of 94 of 100 is already in
  // the row, so even the narrow list adds no reason.
  await expect.element(cell('alma')).toHaveTextContent(/^Unlocked$/);
});

test('where a device does not tell its alerts, or how full it is, nothing says that all is well', async () => {
  const description = { DeviceCapacities: [{ Name: 'Storage', Total: 100 }] };
  // One missed round of alerts still leaves alma under "No problems"; the second, further down,
  // makes it "Not known". The storage of pier has a total but no `Used`, so no percentage may be
  // shown for it.
  statuses = { alma: { ...unlocked, alerts: [], missedAlerts: 1 }, pier: { ...unlocked, description } };
  await open();
  await expect.poll(order).toEqual(['No problems', 'alma', 'pier']);
  await expect.element(page.getByRole('row', { name: 'pier' })).not.toHaveTextContent('%');
  await answer('alma', { ...unlocked, alerts: [], missedAlerts: 2 });
  await expect.element(page.getByRole('row', { name: 'alma' })).toHaveTextContent('Not known');
  // One title is left for both rows: "Others" takes the place of "No problems", although the
  // status of pier has not changed.
  await expect.poll(order).toEqual(['Others', 'alma', 'pier']);
});

test('a silent member of a cluster hides neither that others are locked nor the way out', async () => {
  const description = { ClusterAssociation: { ClusterId: 'c-62f1', State: 'ASSOCIATED' } };
  const locked = { lockState: 'LOCKED', description };
  statuses = { 'mill 1': locked, 'mill 2': locked, 'mill 3': { ...locked, problem: { kind: 'silent' }, answeredAt: new Date() } };
  await open();
  const row = page.getByRole('row', { name: 'mill 3 devices' });
  await expect.element(row).toHaveTextContent(/No answer since .* mill 3.*Locked 2 devices/);
  await expect.element(row.getByRole('link', { name: 'Unlock mill' })).toBeVisible();

  // The last known state of "mill 3" is still locked, but it is silent. Once the members that
  // answer are unlocked, the link has to go, and it comes back when "mill 3" itself answers that
  // it is locked.
  await answer('mill 1', { ...unlocked, description });
  await answer('mill 2', { ...unlocked, description });
  await expect.element(row).toHaveTextContent(/Unlocked 2 devices/);
  await expect.element(row.getByRole('link', { name: 'Unlock mill' })).not.toBeInTheDocument();
  await answer('mill 3', locked);
  await expect.element(row).toHaveTextContent(/Locked mill 3.*Unlocked 2 devices/);
  await expect.element(row.getByRole('link', { name: 'Unlock mill' })).toBeVisible();
});

test('a press beside the unlock dialog drops nothing that was typed from paper', async () => {
  statuses = { pier: { lockState: 'LOCKED' } };
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Unlock pier' }));
  const name = page.getByLabelText('Name').last();
  await userEvent.fill(name, 'Serial');
  // The point 5, 5 lies beside the dialog. `force` skips the check that the body can receive the
  // click, which an open modal dialog would make fail.
  await userEvent.click(document.body, { position: { x: 5, y: 5 }, force: true });
  await expect.element(name).toHaveValue('Serial');
});

test.each([
  ['done', unlocked, 'pier is unlocked'],
  ['failed', { lockState: 'LOCKED', unlocking: 'failed' }, 'pier is locked again'],
  ['late', { lockState: 'UNLOCKING', unlockingSince: new Date(), unlocking: 'timedOut' }, 'pier is still unlocking'],
] as const)('an unlocking that is %s is told on another page, once', async (_end, status, message) => {
  location.hash = places.orders;
  statuses = { pier: { lockState: 'UNLOCKING', unlockingSince: new Date() } };
  await open(<p>Orders</p>);
  await answer('pier', status);
  // The copy is a new object with equal content, as a later poll would bring it. It must not lead
  // to a second message.
  await answer('pier', { ...status });
  await expect.poll(() => page.getByText(message, { exact: true }).all()).toHaveLength(1);
});

test('what was told of a device goes when it is forgotten', async () => {
  statuses = { pier: { lockState: 'UNLOCKING', unlockingSince: new Date() } };
  await open();
  // The bridge made by `open` has no `forgetDevice`, so it is added before the dialog calls it.
  Object.assign(globalThis.bridge, { forgetDevice: async () => undefined });
  await answer('pier', { lockState: 'LOCKED', unlocking: 'failed' });
  const message = page.getByText('pier is locked again', { exact: true });
  await expect.element(message).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Actions for pier' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Forget' }));
  await userEvent.click(page.getByRole('button', { name: 'Forget pier' }));
  await expect.element(message).not.toBeInTheDocument();
});
