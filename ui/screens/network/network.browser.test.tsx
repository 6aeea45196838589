/*
 * Runs the whole network page in a browser against a bridge that is replaced by functions in
 * memory. Each test puts its answers into `answers`, opens the page, acts as an operator would and
 * then checks what is shown or what was collected in `changes`. The answers are looked up at every
 * call, so a test can swap one midway and invalidate the queries to play a device that has changed
 * meanwhile. The query client is shared with the page, which lets tests plant older answers and
 * wait until the open requests have settled.
 */
import { QueryClient } from '@tanstack/react-query';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { harbour, renderOnDevice } from '../../../test/render-on-device.tsx';
import { computeQuery } from '../../device/data.ts';
import { serviceQuery } from '../../device/services.ts';
import { Network } from './network.tsx';

/** What the device answers, by operation. */
let answers: Record<string, (input: { ServiceId?: string }) => object>;
/**
 * Collects, in order, the input of every device operation whose name starts with "Update" and
 * every port change. Creating and deleting leave no trace here.
 */
let changes: object[];
/**
 * Held outside the tests' render call so that they can seed, invalidate and count the same queries
 * that the page uses.
 */
let client: QueryClient;
// A new client for each test keeps cached answers from leaking into the next one. Retries are off
// by default so that a refused query fails at once instead of after several waits.
beforeEach(() => {
  answers = {};
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  changes = [];
  // An operation for which a test sets no answer gets an empty object, so each test has to
  // describe only what matters to it.
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callCompute: async ({ operation }: { operation: string }) => answers[operation]?.({}) ?? {},
    callDevice: async ({ operation, input }: { operation: string; input: object }) => {
      // Recorded before the answer is asked for, so an update that is refused or never answered is
      // listed as well. The operation and its input are merged into one flat object.
      if (operation.startsWith('Update')) changes.push({ operation, ...input });
      return answers[operation]?.(input) ?? {};
    },
    // Port changes do not go through `callDevice`, so their entries carry no operation name.
    changePort: async (change: object) => void changes.push(change),
  };
  // The screens use `bridge` as a global, so it has to be in place before anything is rendered.
  Object.assign(globalThis, { bridge });
});

/**
 * The default address is that of `port` below, which makes port 2 the way to the device unless a
 * test passes another address.
 */
const open = (address = '10.20.4.32:9443') => renderOnDevice(<Network />, { client, device: { ...harbour, address } });

/**
 * Has no MtuSize on purpose of use: tests that need the device to tell one add it.
 */
const port = {
  PhysicalNetworkInterfaceId: 'port-2',
  IpAddressAssignment: 'STATIC',
  IpAddress: '10.20.4.32',
  Netmask: '255.255.255.0',
  DefaultGateway: '10.20.4.1',
};
/**
 * Opens the page with this single port and its change dialog. The answer must be set before the
 * page is opened, as the first request goes out then.
 */
async function changePort(shown: object, address?: string) {
  answers.DescribePhysicalNetworkInterfaces = () => ({ PhysicalNetworkInterfaces: [shown] });
  await open(address);
  await userEvent.click(page.getByRole('button', { name: 'Change port 2' }));
}
/**
 * The exact match keeps a label such as "Address" from also finding longer labels that contain the
 * word.
 */
const type = (label: string, value: string) => userEvent.fill(page.getByLabelText(label, { exact: true }), value);
const save = () => userEvent.click(page.getByRole('button', { name: 'Save' }));

test.each(['10.20.4.32:9443', 'http://10.20.4.32:9080'])(
  'a port that leads to %s and gets another address keeps its gateway',
  async (address) => {
    await changePort({ ...port, MtuSize: 1500 }, address);
    await expect.element(page.getByText(/You reach the device through this port/)).toBeVisible();
    await type('Address', '10.20.4.40');
    await save();
    // Polled because the click returns before the asynchronous save has reached the bridge. The
    // gateway and mask were not touched but have to be sent along with the new address.
    await expect
      .poll(() => changes)
      .toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40', Netmask: '255.255.255.0', DefaultGateway: '10.20.4.1' } }]);
  },
);

/**
 * Throws synchronously, but the bridge functions that call it are async, so the page sees a
 * rejected promise.
 */
const fail = () => {
  throw { problem: { kind: 'failed', message: 'Not now.', code: 'Busy' } };
};
/**
 * A locator is resolved only when it is used, so it can be defined before the page exists.
 */
const remove = page.getByRole('button', { name: 'Delete 10.20.4.60' });
/**
 * Goes as far as the open question and does not confirm it. What the tests then look at is its
 * text and whether its button can be pressed.
 */
async function askToDelete() {
  answers.DescribeVirtualNetworkInterfaces = () => ({
    VirtualNetworkInterfaces: [{ VirtualNetworkInterfaceTyx: 'virtual-1', IpAddress: '10.20.4.60' }],
  });
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Actions for 10.20.4.60' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
}

/** Waits until only as many questions are open. */
const settle = (open: number) => expect.poll(() => client.isFetching()).toBe(open);

test.each(['ACTIVE', 'DOZING'])(
  'as long as compute, which says %s, has not told its instances, they may use any address',
  async (State) => {
    const { queryKey } = computeQuery('3', 'DescribeInstances', {});
    // What it said some time ago counts no more.
    client.setQueryData(queryKey, { Reservations: [] }, { updatedAt: Date.now() - 60_000 });
    answers.ListServices = () => ({ ServiceIds: ['ruxel'] });
    answers.DescribeService = () => ({ Status: { State }, Endpoints: [] });
    // Does nothing until the page asks for the instances. Only then does the promise below put its
    // own reject function here.
    let refuse = (_: object) => {};
    answers.DescribeInstances = () =>
      new Promise((_, reject) => {
        refuse = reject;
      });
    await askToDelete();
    // The one request still open is that for the instances, so `refuse` holds its reject function
    // by now. Refusing earlier would call the empty function and leave the request hanging.
    await settle(1);
    await expect.element(remove).toBeDisabled();
    // Once compute has refused, deleting becomes possible, but the question must admit that the
    // use of the address is unclear.
    refuse({ problem: { kind: 'busy' } });
    await expect.element(remove).toBeEnabled();
    const question = page.getByRole('alertdialog');
    await expect.element(question).toHaveTextContent('does not tell clearly');
    // Now compute does answer, and the question that is already open has to name the instance
    // which uses the address.
    answers.DescribeInstances = () => ({ Reservations: [{ Instances: [{ InstanceId: 'tide-model', PublicIpAddress: '10.20.4.60' }] }] });
    await client.invalidateQueries({ queryKey });
    await expect.element(question).toHaveTextContent('Instance tide-model can no longer be reached there');
  },
);

// Differs from the test above in the age of the earlier answer: 12 seconds instead of 60. That one
// still counts after a failed request, so the empty list of instances leads to a plain "Nothing".
test('a single answer that slow compute has lost leaves it known what uses an address', async () => {
  answers.ListServices = () => ({ ServiceIds: ['ruxel'] });
  answers.DescribeService = () => ({ Status: { State: 'ACTIVE' }, Endpoints: [] });
  answers.DescribeInstances = fail;
  client.setQueryData(computeQuery('3', 'DescribeInstances', {}).queryKey, { Reservations: [] }, { updatedAt: Date.now() - 12_000 });
  await askToDelete();
  // With no request left open the failure has arrived, so the text is judged after it and not
  // before.
  await settle(0);
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('Nothing');
});

const starting = () => ({ Status: { State: 'ACTIVATING' } });
// Each row gives the state of `nfs`, the words for the title and the answer of `lodix`. The state
// of `nfs` must never block deleting, whereas `lodix` has to block it as long as it refuses or is
// starting.
test.each([
  ['INACTIVE', 'refuses to answer', fail],
  ['DOZING', 'refuses to answer', fail],
  ['ERROR', 'refuses to answer', fail],
  [undefined, 'starts', starting],
])('beside a service that says %s, an address can be deleted, but not while another one %s', async (State, _, other) => {
  // Looked up by id at each request, so replacing `lodix` further down changes what the next
  // request gets.
  const services: Record<string, () => object> = { nfs: () => ({ Status: { State } }), lodix: other };
  answers.ListServices = () => ({ ServiceIds: Object.keys(services) });
  answers.DescribeService = ({ ServiceId = '' }) => services[ServiceId]?.() ?? {};
  await askToDelete();
  await settle(0);
  await expect.element(remove).toBeDisabled();
  // Only `lodix` changes. That the button is enabled afterwards shows that it was the one in the
  // way, not `nfs`.
  services.lodix = () => ({ Status: { State: 'INACTIVE' } });
  await client.invalidateQueries();
  await expect.element(remove).toBeEnabled();
});

test('a service that was off when another page asked may use an address by now', async () => {
  const { queryKey } = serviceQuery('3', 'nfs');
  // The planted answer is a minute old and says that the service is off. The button must stay
  // disabled until a new answer is in, since the old one would wrongly leave the address free.
  client.setQueryData(queryKey, { Status: { State: 'INACTIVE' } }, { updatedAt: Date.now() - 60_000 });
  answers.ListServices = () => ({ ServiceIds: ['nfs'] });
  let answer = (_: object) => {};
  answers.DescribeService = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await askToDelete();
  // Waits until only the request for the service is open, so that `answer` has been replaced by
  // its resolve function.
  await settle(1);
  await expect.element(remove).toBeDisabled();
  answer({ Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] });
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('File share can no longer be reached there');
  await expect.element(remove).toBeEnabled();
});

// Takes one open question through three stages: the service runs at the address, it has stopped,
// and it is not known. The last place it was reached has to be remembered, because the answer of
// the stopped service has no endpoints.
test('who deletes the address of a service that has stopped is told that it will need another one', async () => {
  answers.ListServices = () => ({ ServiceIds: ['nfs'] });
  answers.DescribeService = () => ({ Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] });
  await askToDelete();
  const question = page.getByRole('alertdialog');
  await expect.element(question).toHaveTextContent('File share can no longer be reached there');
  answers.DescribeService = () => ({ Status: { State: 'INACTIVE' } });
  await client.invalidateQueries();
  await expect.element(question).toHaveTextContent('Last reached there: File share. The next start will need another address.');
  // One that has not answered yet may run.
  answers.DescribeService = () => new Promise(() => {});
  // Resetting drops the cached answer and asks again. Its promise is not awaited because the
  // request it waits for never ends.
  void client.resetQueries(serviceQuery('3', 'nfs'));
  await expect.element(question).toHaveTextContent('may be in use');
  await expect.element(question).not.toHaveTextContent('Last reached');
});

test('a service that has stopped belongs to its interface also when that gets another address', async () => {
  // Both variables are read by the answers at each request, so assigning to them changes what the
  // device tells next.
  let service: object = { Status: { State: 'ACTIVE' }, Endpoints: [{ Host: '10.20.4.60' }] };
  let address = { IpAddress: '10.20.4.60', Netmask: '255.255.255.0', IpAddressAssignment: 'STATIC' };
  answers.ListServices = () => ({ ServiceIds: ['nfs'] });
  answers.DescribeService = () => service;
  answers.DescribeVirtualNetworkInterfaces = () => ({
    VirtualNetworkInterfaces: [{ VirtualNetworkInterfaceTyx: 'virtual-1', ...address }],
  });
  await open();
  // The page must have seen the running service at this address before it stops. Otherwise there
  // would be nothing to remember.
  await expect.element(page.getByRole('cell', { name: 'File share' })).toBeVisible();
  service = { Status: { State: 'INACTIVE' } };
  await userEvent.click(page.getByRole('button', { name: 'Change 10.20.4.60' }));
  await type('Address', '10.20.4.70');
  // Set before saving, so that the list which is read after the update already has the new
  // address. The row is then found under 10.20.4.70.
  address = { ...address, IpAddress: '10.20.4.70' };
  await save();
  await userEvent.click(page.getByRole('button', { name: 'Actions for 10.20.4.70' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('Last reached there: File share');
});

// The update is held open while its dialog is closed and opened again, and is refused only after
// that. The message must appear on the page, but not as an error at the field of the new dialog,
// which has sent nothing yet.
test('that an address was refused is told in the news to who has opened its dialog again since', async () => {
  const own = { VirtualNetworkInterfaceTyx: 'virtual-1', IpAddress: '10.20.4.60', Netmask: '255.255.255.0', IpAddressAssignment: 'STATIC' };
  answers.DescribeVirtualNetworkInterfaces = () => ({ VirtualNetworkInterfaces: [own] });
  let refuse = () => {};
  answers.UpdateVirtualNetworkInterface = () =>
    new Promise((_, reject) => {
      refuse = () => reject({ problem: { kind: 'refused', message: '10.20.4.2 is in use.', code: 'AddressInUseException' } });
    });
  const change = page.getByRole('button', { name: 'Change 10.20.4.60' });
  const address = page.getByLabelText('Address', { exact: true });
  await open();
  await userEvent.click(change);
  await type('Address', '10.20.4.2');
  await save();
  await userEvent.click(page.getByText('Close', { exact: true }));
  await userEvent.click(change);
  refuse();
  // The message may stand in more than one place, and a locator that matches several elements
  // would fail here without `first`.
  await expect.element(page.getByText('10.20.4.2 is in use.').first()).toBeVisible();
  await expect.element(address).not.toHaveAccessibleDescription();
});

// The known MTU and the field are both empty, which counts as unchanged. The expected list has
// exactly one entry, so an MTU update sent as well would fail the test.
test('an MTU that the device does not tell need not be typed', async () => {
  await changePort(port);
  await type('Address', '10.20.4.40');
  await save();
  await expect.poll(() => changes).toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40' } }]);
});

// Emptying the field differs from the known "1500" and is not a number, so the save stops before
// anything is sent.
test('an MTU that the device tells cannot be taken away', async () => {
  await changePort({ ...port, MtuSize: 1500 });
  await type('MTU', '');
  await save();
  await expect.element(page.getByLabelText('MTU')).toHaveAccessibleDescription(/Type a number/);
  expect(changes).toEqual([]);
});

test('an address that would cut the device off is refused at its field, until another field makes it fit', async () => {
  await changePort(port);
  const field = (label: string) => page.getByLabelText(label, { exact: true });
  await type('Address', '10.20.4.255');
  await type('Gateway', '');
  await save();
  await expect.element(field('Address')).toHaveAccessibleDescription(/from 10.20.4.1 to 10.20.4.254/);
  await type('Subnet mask', '255.255.254.0');
  await expect.element(field('Address')).not.toHaveAccessibleDescription();

  await type('Gateway', '10.20.9.1');
  await save();
  await expect.element(field('Gateway')).toHaveAccessibleDescription(/from 10.20.4.1 to 10.20.5.254/);
  expect(changes).toEqual([]);
});

test('a time server that a colleague adds meanwhile stays', async () => {
  answers.DescribeTimeSources = () => ({ Sources: [{ Address: '10.20.4.2' }] });
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Edit' }));
  // The second server appears after the dialog has been opened, so the dialog's own list lacks it.
  // Saving has to read the list again to keep it.
  answers.DescribeTimeSources = () => ({ Sources: [{ Address: '10.20.4.2' }, { Address: '10.20.4.3' }] });
  await userEvent.click(page.getByRole('button', { name: 'Add server' }));
  // Typed without choosing a field, so this also relies on the new row taking the focus.
  await userEvent.keyboard('time.harbour.example');
  await save();
  await expect.poll(() => changes).toMatchObject([{ Servers: ['10.20.4.2', '10.20.4.3', 'time.harbour.example'] }]);
});

test('a direct interface that a colleague gives to another instance stays there when its VLAN is changed, and is deleted as what it is', async () => {
  // Returns a function that makes the device tell this owner from now on and has the page read it
  // again. Before the page is open there is nothing to refetch, and only the answer is set.
  const belongsTo = (InstanceId: string) => async () => {
    answers.DescribeDirectNetworkInterfaces = () => ({
      DirectNetworkInterfaces: [{ DirectNetworkInterfaceTyx: 'direct-1', PhysicalNetworkInterfaceId: 'port-3', InstanceId, VlanId: 210 }],
    });
    await client.invalidateQueries();
  };
  const [give, giveBack] = [belongsTo('tide-model'), belongsTo('web-cache')];
  answers.DescribeInstances = () => ({ Reservations: [{ Instances: [{ InstanceId: 'web-cache' }, { InstanceId: 'tide-model' }] }] });
  await giveBack();
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Change direct interface on port 3' }));
  // The owner changes while the dialog is open, but the dialog still compares with web-cache, from
  // which it started. The instance therefore counts as untouched.
  await give();
  await type('VLAN', '211');
  await save();
  // `toEqual` is strict about further values: an InstanceId sent along would move the interface
  // back and fail the test.
  await expect
    .poll(() => changes)
    .toEqual([{ operation: 'UpdateDirectNetworkInterface', DirectNetworkInterfaceTyx: 'direct-1', VlanId: 211 }]);

  await giveBack();
  await userEvent.click(page.getByRole('button', { name: 'Actions for direct interface on port 3' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  const question = page.getByRole('alertdialog');
  await expect.element(question).toHaveTextContent('web-cache');
  // The question is open already, so its text must follow the new owner.
  await give();
  await expect.element(question).toHaveTextContent('tide-model');
});

test.each([
  ['virtual', { VirtualNetworkInterfaceTyx: 'new' }, 'VirtualNetworkInterfaces'],
  ['direct', { DirectNetworkInterfaceTyx: 'new' }, 'DirectNetworkInterfaces'],
])('a %s interface whose creation was not answered is found, and no second one is asked for', async (kind, created, list) => {
  const operation = `Describe${list}`;
  answers.DescribePhysicalNetworkInterfaces = () => ({ PhysicalNetworkInterfaces: [port] });
  answers[operation] = () => ({ [list]: [] });
  // Cutting the last letter turns the list name into the operation, for example
  // "VirtualNetworkInterfaces" into "CreateVirtualNetworkInterface". The interface is put into the
  // list before the error is thrown, like a device that did the work but whose answer was lost.
  answers[`Create${list.slice(0, -1)}`] = () => {
    answers[operation] = () => ({ [list]: [{ ...created, PhysicalNetworkInterfaceId: 'port-2' }] });
    throw { problem: { kind: 'silent' } };
  };
  await open();
  const act = page.getByRole('button', { name: `Create ${kind} interface` });
  await userEvent.click(act);
  const dialog = page.getByRole('dialog');
  // The button that opens the dialog and the one that submits it have the same name, so this one
  // is looked up inside the dialog.
  await userEvent.click(dialog.getByRole('button', { name: `Create ${kind} interface` }));
  // The dialog closes although the create call failed, because the new interface was found in the
  // list.
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(act).toBeEnabled();
});
