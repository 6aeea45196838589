/*
 * Runs the whole page of services in a browser against a device that is played by a few variables.
 * Before each test a global `bridge` is set up, which looks up each operation in `answers`. A test
 * changes `answers`, `state` or `interfaces` on the way, and the page learns of it when it asks
 * again, by itself or because the test invalidates its queries. What the page has sent is read
 * from `calls`. `start` clicks the button of that name: in the row it opens the form, and in the
 * open form it sends it.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { Device } from '../../../bridge/contract.ts';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { serviceQuery } from '../../device/services.ts';
import { places } from '../../place.ts';
import { Services } from './services.tsx';

/** Another one for each test: what was typed into its forms stays. */
let harbour: Device;
const ports = ['port-1', 'port-2'].map((PhysicalNetworkInterfaceId) => ({ PhysicalNetworkInterfaceId }));

/** What the device answers, by operation. */
let answers: Record<string, (input: object) => object>;
/**
 * The operations that change something, in order, as the name and its input in JSON. Reading ones
 * are not noted.
 */
let calls: string[];
/**
 * Read anew at each answer, so an assignment in a test is what the device says from then on.
 */
let state: { State: string; Details?: string };
/**
 * Grows with what the page creates, so that a later listing names it too.
 */
let interfaces: object[];

beforeEach(() => {
  harbour = { id: crypto.randomUUID(), name: 'Harbour 3', address: '10.20.4.31' };
  calls = [];
  state = { State: 'INACTIVE' };
  interfaces = [];
  answers = {
    ListServices: () => ({ ServiceIds: ['nfs'] }),
    DescribeService: () => ({ ServiceId: 'nfs', Status: state }),
    DescribePhysicalNetworkInterfaces: () => ({ PhysicalNetworkInterfaces: ports }),
    DescribeVirtualNetworkInterfaces: () => ({ VirtualNetworkInterfaces: interfaces }),
    // What is created here is called 'new', which tells it apart from interfaces that a test lists
    // itself, such as 'virtual-1'.
    CreateVirtualNetworkInterface: (input) => {
      const created = { ...input, VirtualNetworkInterfaceTyx: 'new', IpAddress: '10.20.4.60' };
      interfaces = [...interfaces, created];
      return { VirtualNetworkInterface: created };
    },
    // The service gets no further than ACTIVATING by itself. A test that wants it to run has to
    // say so.
    StartService: () => {
      state = { State: 'ACTIVATING' };
      return {};
    },
  };
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callCompute: async () => ({}),
    callDevice: async ({ operation, input }: { operation: string; input: object }) => {
      // JSON leaves out members that are undefined. So a test that finds no "AllowedHosts" in the
      // text knows that no value was sent for it.
      if (!/^(List|Describe|Get)/.test(operation)) calls.push(`${operation} ${JSON.stringify(input)}`);
      // An answer that throws becomes a rejected promise, because the function is async. An
      // operation without an answer gives undefined.
      return answers[operation]?.(input);
    },
  };
  Object.assign(globalThis, { bridge });
});

// Both would reach into the next test: a faked date, and the place in the address from which a
// page opens its form.
afterEach(() => {
  vi.useRealTimers();
  location.hash = '';
});

async function open() {
  // A new client for each opening, so nothing that an earlier page has cached is there. Queries
  // are not repeated after a failure unless they ask for it themselves.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const { unmount } = await renderOnDevice(<Services />, { client, device: harbour });
  return { client, leave: unmount };
}
const start = () => userEvent.click(page.getByRole('button', { name: 'Start file share' }));
async function openForm() {
  const opened = await open();
  await start();
  return opened;
}
const alert = () => page.getByRole('alert');

/**
 * Runs at the address that a created interface gets above, so whichever service answers with this
 * holds the interface 'new'.
 */
const ran = { Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] };
const refuse = () => {
  throw { problem: { kind: 'refused', message: 'Not now.', code: 'Busy' } };
};
const startCalls = () => calls.filter((call) => call.startsWith('StartService'));

test('a file share that is slow to say who may use it is not opened to everyone', async () => {
  location.hash = places.startFileShare(harbour.id);
  // Does nothing until the device is asked, and is then replaced by what lets the answer go. The
  // test calls it only after the page has shown that it waits.
  let answer = () => {};
  answers.DescribeService = () =>
    new Promise((resolve) => {
      answer = () => resolve({ Status: state, ServiceConfiguration: { AllowedHosts: ['10.20.4.7'] } });
    });
  await open();
  const send = page.getByRole('button', { name: 'Start file share' });
  await expect.element(page.getByText('Finding out which hosts are allowed')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Port Port 1' })).toBeVisible();
  await expect.element(send).toBeDisabled();
  await expect.element(page.getByLabelText('Allowed hosts').first()).toBeDisabled();
  answer();
  await expect.element(page.getByText('10.20.4.7', { exact: true })).toBeVisible();
  // From here on the device does not name the hosts any more. The start must still carry the one
  // that was found before.
  answers.DescribeService = () => ({ Status: state });
  await userEvent.click(send);
  await expect.poll(startCalls).toEqual([expect.stringContaining('"AllowedHosts":["10.20.4.7"]')]);
});

test('the form of a quick device does not say first that it is asked', async () => {
  location.hash = places.startFileShare(harbour.id);
  const seen = new Set<string | null>();
  // Takes down the text of the page after each batch of changes, so that words which show only for
  // a moment are caught too.
  const observer = new MutationObserver(() => seen.add(document.body.textContent));
  observer.observe(document.body, { subtree: true, childList: true, characterData: true });
  await open();
  await expect.element(page.getByRole('button', { name: 'Start file share' })).toBeEnabled();
  observer.disconnect();
  // Proves that the form was observed at all. Without this the next check would also pass on an
  // empty record.
  expect([...seen].join()).toContain('A file share has no passwords');
  expect([...seen].join()).not.toContain('Finding out');
});

test('what the list of services shows already is not asked for again when the form opens', async () => {
  answers.DescribeService = () => ({ Status: state, ServiceConfiguration: {} });
  await open();
  await expect.element(page.getByRole('button', { name: 'Start file share' })).toBeVisible();
  // Never settles: if the form waited for a new answer, the text below would not come.
  answers.DescribeService = () => new Promise(() => {});
  await start();
  await expect.element(page.getByText('No host is allowed yet')).toBeVisible();
});

test('where a file share never says who may use it, that stays as it is, also at the second try', { timeout: 30_000 }, async () => {
  location.hash = places.startFileShare(harbour.id);
  answers.DescribeService = () => {
    throw { problem: { kind: 'busy' } };
  };
  // The refusal keeps the form open, so that the same form can be sent again.
  answers.StartService = refuse;
  await open();
  await expect.element(page.getByText('It is not known who may use this one'), { timeout: 12_000 }).toBeVisible();
  for (const count of [1, 2]) {
    await start();
    await expect.poll(startCalls).toHaveLength(count);
    await expect.element(alert()).toHaveTextContent('Not now.');
  }
  // Who allows a host and takes it back has not said that there is none.
  await userEvent.fill(page.getByLabelText('Allowed hosts').first(), '10.20.4.7');
  await userEvent.keyboard('{Enter}');
  await userEvent.click(page.getByRole('button', { name: /10.20.4.7/ }));
  await start();
  await expect.poll(startCalls).toHaveLength(3);
  expect(calls.join()).not.toContain('AllowedHosts');
});

test('the form of a service that has started is closed for who comes back, also where the device has a word of its own for that', async () => {
  // Only the date is faked. Timers go on as usual, for the page as well as for the wait further
  // down.
  vi.useFakeTimers({ toFake: ['Date'] });
  answers.StartService = () => {
    state = { State: 'HUMMING' };
    return {};
  };
  const { leave } = await openForm();
  await start();
  await expect.poll(startCalls).toHaveLength(1);
  await leave();
  // One second more than the 30 seconds after which an unknown word that stays the same counts as
  // the end of a start.
  vi.setSystemTime(Date.now() + 31_000);
  await new Promise((resolve) => setTimeout(resolve, 2500));
  await open();
  await expect.element(page.getByText('Harbour 3 says: Humming').first()).toBeVisible();
  // Its row has no buttons as long as its form is open.
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
});

test('after a failed start the same interface is used again, and what was chosen outlasts new answers of the device', async () => {
  const { client } = await openForm();
  await userEvent.click(page.getByRole('button', { name: /^Port/ }));
  await userEvent.click(page.getByRole('option', { name: 'Port 2' }));
  // A new port comes first in the list, so a choice that was kept by its position would now mean
  // another port.
  answers.DescribePhysicalNetworkInterfaces = () => ({ PhysicalNetworkInterfaces: [{ PhysicalNetworkInterfaceId: 'port-0' }, ...ports] });
  await client.invalidateQueries();
  // The usual answer is put aside, to be given again at the second try.
  const { StartService: willStart } = answers;
  answers.StartService = () => {
    throw { problem: { kind: 'failed', message: 'The disk is busy.', code: 'Busy' } };
  };
  await start();
  await expect.element(alert()).toHaveTextContent('File share not startedHarbour 3 says: The disk is busy.');
  answers.StartService = willStart as () => object;
  await start();
  // One interface is created, and then come the failed start and the second one. Both starts name
  // the interface 'new'.
  await expect.poll(() => calls.length).toBe(3);
  expect(calls[0]).toContain('"PhysicalNetworkInterfaceId":"port-2"');
  expect(calls.slice(1)).toEqual(Array(2).fill(expect.stringMatching(/^StartService .*"new"/)));
});

test.each<[string, number, () => void]>([
  ['is there', 1, () => {}],
  ['may be there', 1, () => (answers.DescribeVirtualNetworkInterfaces = refuse)],
  ['was deleted', 2, () => (interfaces = [])],
  ['is in use', 2, () => (answers.DescribeService = ({ ServiceId }: { ServiceId?: string }) => (ServiceId === 'lodix' ? ran : {}))],
])('after a failed start whose interface %s, %i are created in all', async (_, count, change) => {
  answers.ListServices = () => ({ ServiceIds: ['nfs', 'lodix'] });
  answers.StartService = refuse;
  const { client } = await openForm();
  await start();
  await expect.element(alert()).toBeVisible();
  change();
  // The page has not asked for the interfaces again.
  await client.invalidateQueries({ predicate: ({ queryKey }) => queryKey.includes('DescribeService') });
  await start();
  await expect.poll(startCalls).toHaveLength(2);
  expect(calls.filter((call) => call.startsWith('CreateVirtual'))).toHaveLength(count);
});

test('a file share is said to run only once the device says so', async () => {
  // It failed before, which tells nothing of this start.
  state = { State: 'ERROR', Details: 'Old trouble.' };
  await openForm();
  await start();
  await expect.element(page.getByText('Starting').first()).toBeVisible();
  // `elements` looks at once and does not wait, so this holds for the moment at which the page
  // says that it is starting.
  expect(page.getByText('File share started').elements()).toEqual([]);
  state = { State: 'ACTIVE' };
  await expect.element(page.getByRole('button', { name: 'Copy address' }), { timeout: 5000 }).toBeVisible();
  // The ERROR from before the start has not been taken for the outcome of this one.
  expect(alert().elements()).toEqual([]);
});

test.each(['ACTIVATING', 'WAKING'])(
  'a start whose answer was lost on the way is followed all the same, where the device says %s',
  async (State) => {
    // Another address than the usual one. The device gives no endpoints in this test, so the
    // address in the news can only come from this answer.
    answers.CreateVirtualNetworkInterface = () => ({ VirtualNetworkInterface: { IpAddress: '10.20.4.61' } });
    await openForm();
    // The device begins with the start and the call fails nevertheless, so the page has to find
    // out by asking.
    answers.StartService = () => {
      state = { State };
      throw { problem: { kind: 'silent' } };
    };
    await start();
    await expect.element(page.getByText('Starting').first()).toBeVisible();
    expect(alert().elements()).toEqual([]);
    state = { State: 'ACTIVE' };
    await expect.element(page.getByText('started at 10.20.4.61').first(), { timeout: 5000 }).toBeVisible();
  },
);

// The second value is how another service stands: running without an address, broken without
// endpoints, or running at the very address that the file share had. Only the last keeps
// 'virtual-1' from being used again.
test.each([
  ['the last address again', { State: 'ACTIVE', Host: '' }, 'virtual-1'],
  ['the last address again beside a service that is broken and does not say where it is', { State: 'ERROR' }, 'virtual-1'],
  ['a new address where another service has taken the last one', { State: 'ACTIVE', Host: '10.20.4.60' }, 'new'],
])('a service that is started again gets %s', async (_, { State, Host }: { State: string; Host?: string }, expected) => {
  const services: Record<string, object> = {
    nfs: { Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] },
    lodix: { Status: { State }, Endpoints: Host === undefined ? undefined : [{ Host }] },
  };
  answers.ListServices = () => ({ ServiceIds: Object.keys(services) });
  answers.DescribeService = (input) => services[(input as { ServiceId: string }).ServiceId] ?? {};
  let tellList = (_: object) => {};
  const list = new Promise<object>((resolve) => {
    tellList = resolve;
  });
  // The listing is held back until `tellList` is called, which gives time to see that nothing can
  // be sent before it is there.
  answers.DescribeVirtualNetworkInterfaces = () => list;
  const { client } = await open();
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
  // The stopped service does not name its address any more. The page has to remember it from when
  // the service ran.
  services.nfs = { Status: { State: 'INACTIVE' } };
  await client.invalidateQueries({ predicate: ({ queryKey }) => queryKey.includes('DescribeService') });
  await start();
  const send = page.getByRole('button', { name: 'Start file share' });
  await expect.element(send).toBeDisabled();
  const last = { VirtualNetworkInterfaceTyx: 'virtual-1', PhysicalNetworkInterfaceId: 'port-2', IpAddress: '10.20.4.60' };
  // The right one comes second, so it has to be found by its address and not by its place in the
  // list.
  tellList({ VirtualNetworkInterfaces: [{ ...last, VirtualNetworkInterfaceTyx: 'virtual-0', IpAddress: '10.20.4.59' }, last] });
  await expect.element(send, { timeout: 12_000 }).toBeEnabled();
  await start();
  await expect.poll(() => calls.at(-1)).toMatch(/^StartService/);
  expect(calls.at(-1)).toContain(`["${expected}"]`);
});

test('a service that is started again starts with the device only if it did before', async () => {
  let service: object = { Autostart: false, Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] };
  answers.DescribeService = () => service;
  const { client } = await open();
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
  // It was seen running, so the false is taken as a decision and the box starts out unchecked.
  service = { Autostart: false, Status: { State: 'INACTIVE' } };
  await client.invalidateQueries();
  await start();
  await expect.element(page.getByLabelText('Start it whenever the device starts')).not.toBeChecked();
  await start();
  await expect.poll(startCalls).toEqual([expect.stringContaining('"Autostart":false')]);
});

test('a file share that failed to start for the first time is to start with the device at the next try too', async () => {
  const box = page.getByLabelText('Start it whenever the device starts');
  let service: object = { Autostart: false, Status: { State: 'INACTIVE' } };
  answers.DescribeService = () => service;
  answers.StartService = () => {
    // The failed service already names an address. That must not count as having run, or its false
    // would uncheck the box at the next try.
    service = { ...ran, Autostart: false, Status: { State: 'ERROR', Details: 'A disk is not ready yet.' } };
    return {};
  };
  const { client } = await openForm();
  for (const count of [1, 2]) {
    await start();
    await expect.poll(startCalls).toHaveLength(count);
    await expect.element(alert(), { timeout: 5000 }).toHaveTextContent('A disk is not ready yet.');
  }
  // Closes the form, so that the next one starts afresh and its box is worked out anew.
  await userEvent.click(page.getByRole('button', { name: 'Cancel' }));
  await start();
  await expect.element(box).toBeChecked();
  answers.StartService = () => {
    service = { ...ran, Autostart: false };
    return {};
  };
  await start();
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
  // Two failed tries and the one that succeeds, which was sent from a form opened again after the
  // cancel.
  expect(startCalls()).toEqual(Array(3).fill(expect.stringMatching(/"new".*"Autostart":true/)));

  // It has run at the address of the tries.
  service = { Autostart: false, Status: { State: 'INACTIVE' } };
  await client.invalidateQueries();
  await start();
  await expect.element(box).not.toBeChecked();
});

test('whether a service starts with the device is sent again as it was, whatever the device tells of it after a failed start', async () => {
  let service: object = ran;
  answers.DescribeService = () => service;
  answers.StartService = refuse;
  const { client } = await open();
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
  for (const Autostart of [undefined, false]) {
    service = { Autostart, Status: state };
    await client.invalidateQueries();
    await start();
    // In the first round one click opens the form and the next sends it. In the second round the
    // form is still open after the refusal, so one click is enough.
    if (Autostart === undefined) await start();
    await expect.element(alert()).toBeVisible();
  }
  // The service did not say at first, and true was sent. The false that the device tells later
  // does not change what the open form sends.
  await expect.poll(startCalls).toEqual(Array(2).fill(expect.stringContaining('"Autostart":true')));
});

test('where nobody says which addresses there are, the last one is not given up unasked', { timeout: 20_000 }, async () => {
  state = { State: 'ACTIVE' };
  // The address is named only while the service runs, so after the stop the page knows it from
  // before.
  answers.DescribeService = () => ({ Status: state, Endpoints: state.State === 'ACTIVE' ? [{ Host: '10.20.4.60' }] : undefined });
  answers.DescribeVirtualNetworkInterfaces = () => {
    throw { problem: { kind: 'busy' } };
  };
  const { client } = await open();
  await expect.element(page.getByRole('button', { name: 'Stop file share' })).toBeVisible();
  state = { State: 'INACTIVE' };
  await client.invalidateQueries();
  await start();
  await expect.element(page.getByText(/does not list its virtual interfaces/).first(), { timeout: 12_000 }).toBeVisible();
  const send = page.getByRole('button', { name: 'Start file share' });
  // Without a list the page cannot tell which interface has the last address. It waits for the
  // operator to choose instead of creating another one.
  await expect.element(send).toBeDisabled();
  await page.viewport(1000, 700);
  await userEvent.click(page.getByText('Create new'));
  await expect.element(send).toBeEnabled();
});

test.each(['DOZING', undefined])('a service that says %s can be stopped, also when it does not answer any more', async (State) => {
  answers.DescribeService = () => ({ Status: { State } });
  answers.StopService = () => ({});
  const { client } = await open();
  const stop = page.getByRole('button', { name: 'Stop file share' });
  await userEvent.click(stop);
  answers.DescribeService = () => {
    throw { problem: { kind: 'busy' } };
  };
  const { queryKey } = serviceQuery(harbour.id, 'nfs');
  // Dates the last answer back by a minute, so that the device has been silent for that long when
  // the next request fails.
  client.setQueryData(queryKey, { Status: { State } }, { updatedAt: Date.now() - 60_000 });
  await client.invalidateQueries({ queryKey });
  await expect.element(page.getByText('Not known', { exact: true })).toBeInTheDocument();
  // The button in the row and the one in the question have the same name. The question is still
  // open from the first click, and its button comes last.
  await userEvent.click(stop.last());
  await expect.poll(() => calls).toEqual(['StopService {"ServiceId":"nfs"}']);
});

test('the start of a service that never says how it is ends once the device has accepted it', async () => {
  // There is never a state, so nothing could tell the end of the start but its being accepted.
  answers.DescribeService = () => ({ ServiceId: 'nfs' });
  await openForm();
  await start();
  await expect.element(page.getByText('Harbour 3 has accepted the start').first()).toBeVisible();
  expect(calls.at(-1)).toMatch(/^StartService/);
  await expect.element(page.getByLabelText('Allowed hosts')).not.toBeInTheDocument();
});

test('a form that closes because a colleague has started the file share says so', async () => {
  const { client } = await openForm();
  await userEvent.fill(page.getByLabelText('Allowed hosts').first(), '10.20.4.7');
  answers.DescribeService = () => ({ Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.206' }] });
  // Nobody sends the form here: the new answer alone closes it.
  await client.invalidateQueries();
  await expect.element(page.getByText(/runs already.*at 10.20.4.206, perhaps with other settings/).first()).toBeVisible();
});

test('a file share that a colleague has started meanwhile is left as it is', async () => {
  await openForm();
  // The page is not told to ask again, so it still shows the old state at the click. It has to ask
  // by itself before it starts anything.
  answers.DescribeService = () => ({ Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.206' }] });
  await start();
  await expect.element(page.getByText(/runs already.*at 10.20.4.206, perhaps with other settings/).first()).toBeVisible();
  expect(calls.join()).not.toContain('StartService');
});

test('where a colleague starts the file share at the same time, the address is told at which it runs', async () => {
  await openForm();
  await start();
  await expect.poll(() => state.State).toBe('ACTIVATING');
  answers.DescribeService = () => ({ Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.102' }] });
  await expect.element(page.getByText('started at 10.20.4.102').first(), { timeout: 5000 }).toBeVisible();
});

test('a start that fails later on says why, and the form stays open', async () => {
  await openForm();
  await start();
  // Without this wait the start could still come in after the next line and set the state back to
  // ACTIVATING.
  await expect.poll(() => state.State).toBe('ACTIVATING');
  state = { State: 'ERROR', Details: 'Port 2049 is in use.' };
  await expect.element(alert(), { timeout: 5000 }).toHaveTextContent('Port 2049 is in use.');
  await expect.element(page.getByRole('button', { name: 'Start file share' })).toBeEnabled();
});

test('what was typed is there after a look at another page, until the form is closed', async () => {
  const { leave } = await openForm();
  const hosts = page.getByLabelText('Allowed hosts').first();
  await userEvent.fill(hosts, '10.20.4.0/24');
  await leave();
  // Opens with a new client, so the text cannot have come from the cache of the queries.
  await open();
  await expect.element(hosts).toHaveValue('10.20.4.0/24');
  await userEvent.click(page.getByRole('button', { name: 'Cancel' }));
  await start();
  await expect.element(hosts).toHaveValue('');
});

// The first is a name that every plain object inherits, so looking it up carelessly in a table of
// names would find a function.
test.each([
  ['constructor', 'Constructor'],
  ['data_sync', 'Data sync'],
])('a service %s, which Tessary does not know, is shown as %s', async (id, name) => {
  answers.ListServices = () => ({ ServiceIds: [id] });
  await open();
  await expect.element(page.getByRole('cell', { name })).toBeVisible();
});

test('notifications that the device is slow to tell can be changed by keyboard once they are there', async () => {
  let answer = (_configuration: object) => {};
  answers.GetNotificationConfiguration = () => new Promise((resolve) => (answer = resolve));
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Actions for File share' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Notifications' }));
  // The device has not answered yet, and the fields cannot be used until it has.
  await expect.element(page.getByRole('dialog')).toHaveFocus();
  answer({ Enabled: true });
  await expect.element(page.getByRole('checkbox', { name: 'Send notifications by email' })).toHaveFocus();
});

test('a recipient without an email address is refused at its field, and one that a colleague has added stays', async () => {
  answers.GetNotificationConfiguration = () => ({ Enabled: true, Recipients: ['crew@harbour.example'] });
  answers.PutNotificationConfiguration = () => ({});
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Actions for File share' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Notifications' }));
  await userEvent.click(page.getByRole('button', { name: 'Add recipient' }));
  // The new row has the focus, as nothing is clicked before typing. The space makes the address
  // wrong, and Enter tries to save.
  await userEvent.keyboard('pier 9@harbour{Enter}');
  const recipient = page.getByLabelText('Recipient').last();
  await expect.element(recipient).toHaveAccessibleDescription(/pier 9@harbour is not an email address/);
  expect(calls).toEqual([]);
  // The open dialog is not told of the second recipient. It can learn of it only by asking again
  // while it saves.
  answers.GetNotificationConfiguration = () => ({ Enabled: true, Recipients: ['crew@harbour.example', 'chief@harbour.example'] });
  await userEvent.fill(page.getByLabelText('Sender'), 'device@harbour.example ');
  await userEvent.fill(recipient, ' pier9@harbour ');
  await userEvent.keyboard('{Enter}');
  // The list keeps the order of the device, with the new one at its end and its spaces removed. An
  // address without a dot passes, since the check only wants something on both sides of the @.
  await expect.poll(() => calls).toEqual([expect.stringContaining('["crew@harbour.example","chief@harbour.example","pier9@harbour"]')]);
  expect(calls[0]).toContain('"Sender":"device@harbour.example"');
});
