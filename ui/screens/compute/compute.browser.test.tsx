/*
 * Runs the compute page in a real browser against a fake bridge, which answers from a table of
 * functions by operation. Before each test the table, the recorded calls and the one instance are
 * set afresh. A test then replaces answers, opens the page, acts as an operator would and checks
 * what is shown and which changing calls were made. Answers are looked up when a call comes in, so
 * replacing one and invalidating the queries plays a change made elsewhere. The location hash
 * decides which page is shown and has to be set before the page is opened.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { NewsList } from '../../news.tsx';
import { places } from '../../place.ts';
import { Compute } from './compute.tsx';

const harbour = { id: '', name: 'Harbour 3', address: '10.20.4.31' };
/**
 * After silence nobody knows whether the act was done, whereas a refusal comes with a message and
 * a code. The page treats the two differently.
 */
const silent = { problem: { kind: 'silent' } };
const refused = { problem: { kind: 'refused', message: 'Not now.', code: 'Busy' } };

/** What the device and its compute service answer, by operation. */
let answers: Record<string, () => unknown>;
/**
 * Operations that change something, in the order they came. Reads are not recorded, so tests can
 * compare the whole list.
 */
let calls: { operation: string; input: { ClientToken?: string } }[];
/**
 * The one instance that the fake service has, or undefined while there is none. Launching sets it,
 * and tests move it on to other states.
 */
let instance: { InstanceId: string; State: { Name: string } } | undefined;

beforeEach(async () => {
  // A fixed size keeps the layout from depending on the browser's own default.
  await page.viewport(1200, 800);
  // What is typed for a device is kept.
  harbour.id = crypto.randomUUID();
  calls = [];
  instance = undefined;
  // Enough for the launch form to be filled and sent: one port, one image, one size and no
  // instance yet.
  answers = {
    DescribePhysicalNetworkInterfaces: () => ({ PhysicalNetworkInterfaces: [{ PhysicalNetworkInterfaceId: 'port-1' }] }),
    // The address is listed once any change has been recorded. Before that the list is empty, and
    // the answer to the creation names the interface without its address, so the page has to ask
    // again.
    DescribeVirtualNetworkInterfaces: () => ({
      VirtualNetworkInterfaces: calls.length > 0 ? [{ VirtualNetworkInterfaceTyx: 'new', IpAddress: '10.20.4.60' }] : [],
    }),
    // The network gives the address a moment later.
    CreateVirtualNetworkInterface: () => ({ VirtualNetworkInterface: { VirtualNetworkInterfaceTyx: 'new' } }),
    DescribeImages: () => ({ Images: [{ ImageId: 'image-1' }] }),
    DescribeInstanceTypes: () => ({ InstanceTypes: [{ InstanceType: 'small', VCPU: 2, MemoryGB: 8 }] }),
    DescribeInstances: () => ({ Reservations: [{ Instances: instance ? [instance] : [] }] }),
    // The instance is kept as well as returned, so that the next DescribeInstances lists it as
    // pending.
    LaunchInstances: () => {
      instance = { InstanceId: 'tide-model', State: { Name: 'pending' } };
      return { Instances: [instance] };
    },
  };
  // Serves both the device and its compute service. A call is recorded before it is answered, so
  // one that fails is counted too. An operation without an entry answers with an empty object, and
  // since the function is async, an answer that throws becomes a rejected promise.
  const answer = async (call: (typeof calls)[number]) => {
    if (!/^(Describe|List)/.test(call.operation)) calls.push(call);
    return answers[call.operation]?.() ?? {};
  };
  const describeDevice = async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() });
  // The bridge has to be in place before the page is rendered, since that is when it starts to
  // ask.
  Object.assign(globalThis, { bridge: { describeDevice, callDevice: answer, callCompute: answer } });
  // The launch form is where tests begin. Those about the list of instances set another hash
  // before they call open.
  location.hash = places.launchInstance(harbour.id);
});

// One test fakes the timers. Restoring them here also works if that test fails halfway.
afterEach(() => vi.useRealTimers());

/**
 * Renders the page with a query client of its own, so nothing is cached from an earlier opening.
 * The client is returned so that a test can have everything asked again.
 */
async function open() {
  // By default React Query repeats a failed query three times, which would delay the errors that
  // the tests wait for.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  // The news list stands outside the page, so it stays when the page is taken away.
  const around = (children: React.ReactNode) => (
    <Kit>
      <QueryClientProvider client={client}>
        <NewsList />
        {children}
      </QueryClientProvider>
    </Kit>
  );
  const { rerender } = await render(
    around(
      <CurrentDeviceProvider device={harbour}>
        <Compute />
      </CurrentDeviceProvider>,
    ),
  );
  // Takes away the page but keeps the client and the news list mounted, as when an operator goes
  // elsewhere in the running app.
  const leave = async () => {
    location.hash = places.devices;
    await rerender(around(undefined));
  };
  return { client, leave };
}
const launch = () => userEvent.click(page.getByRole('button', { name: 'Launch instance' }));
/** What is told is also read out for a while, and then there twice. */
const news = page.getByRole('list', { name: 'Notifications' });
/**
 * Gives back a function that throws when it is called, so it can stand in the table like any other
 * answer.
 */
const fail = (error: object) => () => {
  throw error;
};

test('an instance is launched once though an answer was lost, and gets its address when it runs, whatever page is open then', async () => {
  const { client, leave } = await open();
  // The working answer is put aside for the second attempt. The default is not used here, because
  // beforeEach has set the entry.
  const { LaunchInstances = fail(silent) } = answers;
  answers.LaunchInstances = fail(silent);
  await launch();
  await expect.element(page.getByRole('alert')).toHaveTextContent('It may be done all the same');
  answers.LaunchInstances = LaunchInstances;
  // With the address refused at first, it is still to be given when the page is left.
  answers.AssociateAddress = fail(refused);
  await launch();
  await expect.element(page.getByRole('row', { name: 'tide-model' })).toHaveTextContent('Starting');
  // The interface is created once although the launch is sent twice: the second attempt goes on
  // with the one from the first.
  await expect
    .poll(() => calls.map(({ operation }) => operation))
    .toEqual(['CreateVirtualNetworkInterface', 'LaunchInstances', 'LaunchInstances', 'AssociateAddress']);
  // The first call made the interface, the next two are the launches. The same token in both lets
  // the service recognise the second as a repetition.
  const [, first, second] = calls;
  expect(second?.input.ClientToken).toBe(first?.input.ClientToken);

  // From here on no compute page is open, so the address has to be given and told without it.
  await leave();
  answers.AssociateAddress = () => ({});
  instance = { InstanceId: 'tide-model', State: { Name: 'running' } };
  await client.invalidateQueries();
  await expect.element(news.getByText('tide-model is running at 10.20.4.60')).toBeVisible();
});

test('a launch that fails after the page was left is told on the page that is open then', async () => {
  const { leave } = await open();
  let end = () => {};
  answers.LaunchInstances = () =>
    new Promise((_, reject) => {
      // Keeps the way to reject the launch, so that the test can let it fail after the page was
      // left.
      end = () => reject(refused);
    });
  await launch();
  // The two calls are the interface and the launch. Waiting for the second makes sure that end has
  // been set before it is used.
  await expect.poll(() => calls.length).toBe(2);
  await leave();
  end();
  await expect.element(news.getByText('Instance not launched')).toBeVisible();
  // The news must not take the operator back to the launch form.
  expect(location.hash).toBe(places.devices);
});

test('that an instance does not run is no news to who has deleted it while it started', async () => {
  // The fake instance goes straight to shutting down and never runs, which would otherwise be told
  // as a launch that failed.
  answers.TerminateInstances = () => {
    instance = { InstanceId: 'tide-model', State: { Name: 'shutting-down' } };
  };
  await open();
  await launch();
  await expect.element(page.getByRole('row', { name: 'tide-model' })).toHaveTextContent('Starting');
  await userEvent.click(page.getByRole('button', { name: 'Actions for tide-model' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  // The name has to be typed before the deletion can be confirmed.
  await userEvent.fill(page.getByRole('alertdialog').getByRole('textbox'), 'tide-model');
  await userEvent.click(page.getByRole('button', { name: 'Delete tide-model' }));
  await expect.element(page.getByRole('row', { name: 'tide-model' })).toHaveTextContent('Deleting');
  // Every two seconds it is asked how the launch goes.
  await new Promise((resolve) => setTimeout(resolve, 2500));
  // The 2500 ms are longer than one round of two seconds, so the state has been asked for again by
  // now.
  await expect.element(page.getByText('tide-model is not running')).not.toBeInTheDocument();
});

test('an instance is stopped once the operator has said that it is meant', async () => {
  location.hash = places.device(harbour.id, 'compute');
  instance = { InstanceId: 'tide-model', State: { Name: 'running' } };
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Stop tide-model' }));
  const question = page.getByRole('alertdialog', { name: 'Stop tide-model?' });
  await expect.element(question).toBeVisible();
  // Pressing the button opens the question and sends nothing yet.
  expect(calls).toEqual([]);
  await userEvent.click(question.getByRole('button', { name: 'Stop tide-model' }));
  await expect.poll(() => calls).toMatchObject([{ operation: 'StopInstances', input: { InstanceIds: ['tide-model'] } }]);
});

// With no state, or one that the page does not know, it cannot tell which act fits, so both have
// to be offered.
test.each([undefined, 'suspended'])('an instance that says %s of its state can be stopped and started', async (Name) => {
  location.hash = places.device(harbour.id, 'compute');
  // The whole answer is replaced, since the shared instance must have a state name and one of the
  // cases has none.
  Object.assign(answers, {
    DescribeInstances: () => ({ Reservations: [{ Instances: [{ InstanceId: 'tide-model', State: { Name } }] }] }),
  });
  await open();
  await expect.element(page.getByRole('button', { name: 'Stop tide-model' })).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Start tide-model' }));
  await expect.poll(() => calls).toMatchObject([{ operation: 'StartInstances' }]);
});

test('an instance that was started is shown so before slow compute lists it again', async () => {
  location.hash = places.device(harbour.id, 'compute');
  // The row and its buttons go by the Name tag, not by the id.
  const Tags = [{ Key: 'Name', Value: 'nightly' }];
  answers.DescribeInstances = () => ({ Reservations: [{ Instances: [{ InstanceId: 'a', State: { Name: 'stopped' }, Tags }] }] });
  // From the start on the list never answers again, so the new state can come only from the answer
  // to StartInstances.
  answers.StartInstances = () => {
    answers.DescribeInstances = () => new Promise(() => {});
    return { Instances: [{ InstanceId: 'a', State: { Name: 'pending' } }] };
  };
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Start nightly' }));
  await expect.element(page.getByRole('row', { name: 'nightly' })).toHaveTextContent('Starting');
});

test('what stood in the launch form stays there, also for who comes back, and is missed only when it is known to be gone', async () => {
  // Makes an answer that lists the given images as available, in the order given.
  const has =
    (...ids: string[]) =>
    () => ({ Images: ids.map((ImageId) => ({ ImageId, State: 'available' })) });
  const image = page.getByLabelText('Image', { exact: true });
  const act = page.getByRole('button', { name: 'Launch instance' });
  const { client, leave } = await open();
  await expect.element(image).toHaveTextContent('image-1');
  // Another image now comes first in the list. The form must not move to it, as the operator has
  // already seen image-1 chosen.
  answers.DescribeImages = has('image-0', 'image-1');
  await client.invalidateQueries();
  await userEvent.fill(page.getByLabelText('Name'), 'nightly');
  await leave();

  // A refused list says nothing about image-1, so the form has to keep it and stay ready to be
  // sent.
  answers.DescribeImages = fail(refused);
  // The new client has an empty cache and the images are refused, so image-1 can come only from
  // what was kept for the device.
  const { client: later } = await open();
  await expect.element(act).toBeEnabled();
  await expect.element(image).toHaveTextContent('image-1');
  // Now the list is known and lacks image-1, which makes the choice invalid until the operator
  // picks another.
  answers.DescribeImages = has('image-0');
  await later.invalidateQueries();
  await expect.element(image).toHaveAccessibleDescription(/“image-1” is no longer available/);
  await expect.element(act).toBeDisabled();

  await userEvent.click(image);
  await userEvent.click(page.getByRole('option', { name: 'image-0' }));
  await launch();
  const launched = () => calls.find(({ operation }) => operation === 'LaunchInstances')?.input;
  // The launch comes after the creation of the interface, so it gets more time than the one second
  // that poll waits by default.
  await expect.poll(launched, { timeout: 5000 }).toMatchObject({ ImageId: 'image-0' });
});

test('an address that somebody else uses by now is not given to an instance', async () => {
  // Two interfaces that no instance uses yet. The address serves as the key too, which keeps the
  // data short.
  const [free, other] = ['10.20.4.60', '10.20.4.61'].map((IpAddress) => ({
    VirtualNetworkInterfaceTyx: IpAddress,
    PhysicalNetworkInterfaceId: 'port-1',
    IpAddress,
  }));
  answers.DescribeVirtualNetworkInterfaces = () => ({ VirtualNetworkInterfaces: [free, other] });
  const { client } = await open();
  await userEvent.click(page.getByText('Use existing'));
  const address = page.getByLabelText('Address', { exact: true });
  await expect.element(address).toHaveTextContent('10.20.4.60');
  // The interface is still listed as before. That its address is taken shows only in the instance
  // that now has it.
  answers.DescribeInstances = () => ({
    Reservations: [{ Instances: [{ InstanceId: 'web-cache', PublicIpAddress: '10.20.4.60' }] }],
  });
  await client.invalidateQueries();
  await expect.element(address).toHaveAccessibleDescription(/“10.20.4.60” is no longer available/);
  await expect.element(page.getByRole('button', { name: 'Launch instance' })).toBeDisabled();
});

test('who gives an instance an address does not replace one that a colleague has given it meanwhile', async () => {
  location.hash = places.device(harbour.id, 'compute');
  // Makes an answer with the running instance and whatever the test adds to it, such as an
  // address.
  const has = (own: object) => () => ({
    Reservations: [{ Instances: [{ InstanceId: 'tide-model', State: { Name: 'running' }, ...own }] }],
  });
  answers.DescribeInstances = has({});
  const { client } = await open();
  await userEvent.click(page.getByRole('button', { name: 'Actions for tide-model' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Give address' }));
  const dialog = page.getByRole('dialog');
  const give = dialog.getByRole('button', { name: 'Give address' });
  // The button has to be enabled first, or its being disabled later would prove nothing about the
  // colleague's address.
  await expect.element(give).toBeEnabled();
  answers.DescribeInstances = has({ PublicIpAddress: '10.20.4.61' });
  await client.invalidateQueries();
  await expect.element(give).toBeDisabled();
  await expect.element(dialog).toHaveTextContent('tide-model has 10.20.4.61 by now');
});

test('an automatic launch whose form was closed before the device answered is not created twice', async () => {
  location.hash = places.device(harbour.id, 'compute');
  let answer = () => {};
  Object.assign(answers, {
    DescribeLaunchTemplates: () => ({ LaunchTemplates: [{ LaunchTemplateId: 'template-1', LatestVersion: '1' }] }),
    DescribePhysicalNetworkInterfaces: () => ({ PhysicalNetworkInterfaces: [{ PhysicalConnectorType: 'RJ45' }] }),
    // The creation stays open until the test calls answer, which leaves time to close the form in
    // between.
    CreateAutoStartConfiguration: () =>
      new Promise<object>((resolve) => {
        answer = () => resolve({});
      }),
  });
  await open();
  await userEvent.click(page.getByRole('tab', { name: 'Automatic launch' }));
  // Once the dialog is open its own button has the same name, so the first match is taken, which
  // is the one on the page.
  const create = page.getByRole('button', { name: 'Create automatic launch' }).first();
  await userEvent.click(create);
  const dialog = page.getByRole('dialog');
  await userEvent.click(dialog.getByRole('button', { name: 'Create automatic launch' }));
  await userEvent.click(dialog.getByText('Close'));
  // The closed form can no longer show that a creation is under way, so the button on the page is
  // held back until the device has answered.
  await expect.element(create).toHaveAttribute('aria-disabled');
  answer();
  await expect.element(create).not.toHaveAttribute('aria-disabled');
  expect(calls).toHaveLength(1);
});

test('who changes the connector of an automatic launch leaves the version that a colleague has chosen meanwhile', async () => {
  location.hash = places.device(harbour.id, 'compute');
  // The launch is on version 1 while the template has reached 2, so a version sent by mistake
  // would show in the call.
  const launch = {
    AutoStartConfigurationTyx: 'autostart-1',
    LaunchTemplateId: 'tides',
    LaunchTemplateVersion: '1',
    PhysicalConnectorType: 'RJ45',
  };
  Object.assign(answers, {
    DescribeAutoStartConfigurations: () => ({ AutoStartConfigurations: [{ AutoStartConfiguration: launch }] }),
    DescribeLaunchTemplates: () => ({ LaunchTemplates: [{ LaunchTemplateId: 'tides', LatestVersion: '2' }] }),
    DescribeLaunchTemplateVersions: () => ({ LaunchTemplateVersions: [{ LaunchTemplateVersion: '1' }, { LaunchTemplateVersion: '2' }] }),
    // The only port is QSFP, while the launch has RJ45. Both are offered, and the operator changes
    // from one to the other.
    DescribePhysicalNetworkInterfaces: () => ({ PhysicalNetworkInterfaces: [{ PhysicalConnectorType: 'QSFP' }] }),
  });
  await open();
  await userEvent.click(page.getByRole('tab', { name: 'Automatic launch' }));
  await userEvent.click(page.getByRole('button', { name: 'Change the automatic launch of tides' }));
  await userEvent.click(page.getByLabelText('Connector'));
  await userEvent.click(page.getByRole('option', { name: 'QSFP' }));
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // Template and version are the same as in the row, so neither is sent: just the key and the new
  // connector.
  await expect
    .poll(() => calls.map(({ input }) => input))
    .toEqual([{ AutoStartConfigurationTyx: 'autostart-1', PhysicalConnectorType: 'QSFP' }]);
});

test('what a device does not tell of an automatic launch stays as it is until something else is chosen', async () => {
  location.hash = places.device(harbour.id, 'compute');
  Object.assign(answers, {
    // The device tells nothing but the key, so template, connector and address are all unknown to
    // the form.
    DescribeAutoStartConfigurations: () => ({
      AutoStartConfigurations: [{ AutoStartConfiguration: { AutoStartConfigurationTyx: 'a-1' } }],
    }),
    DescribeLaunchTemplates: () => ({ LaunchTemplates: [{ LaunchTemplateId: 'tides', LatestVersion: '2' }] }),
    DescribePhysicalNetworkInterfaces: () => ({ PhysicalNetworkInterfaces: [{ PhysicalConnectorType: 'QSFP' }] }),
  });
  await open();
  await userEvent.click(page.getByRole('tab', { name: 'Automatic launch' }));
  const dialog = page.getByRole('dialog');
  // Opens the form, makes the given choices and saves. The fake device always tells the same, so
  // each round starts from unknown values again.
  const save = async (changed: Record<string, string>) => {
    // The name ends before the template, which is not known. A part of the name is enough for the
    // match.
    await userEvent.click(page.getByRole('button', { name: 'Change the automatic launch of' }));
    await expect.element(dialog.getByLabelText('Launch template')).toHaveTextContent('Not known');
    // There are no versions to choose from without a template, so the field is left out.
    await expect.element(dialog.getByLabelText('Version')).not.toBeInTheDocument();
    for (const [field, option] of Object.entries(changed)) {
      await userEvent.click(dialog.getByLabelText(field));
      await userEvent.click(page.getByRole('option', { name: option }));
    }
    await userEvent.click(dialog.getByRole('button', { name: 'Save' }));
    // The next round opens the same form, so this one has to be gone first.
    await expect.element(dialog).not.toBeInTheDocument();
  };
  // Saving without a choice closes the form and sends nothing.
  await save({});
  expect(calls).toEqual([]);
  await save({ 'Address assignment': 'DHCP' });
  await save({ Connector: 'QSFP' });
  await save({ 'Launch template': 'tides' });
  // Each call holds the key and the part that was chosen. The template brings version 2 with it,
  // because the device may have been told a version before, and then leaving it out would not mean
  // the latest.
  expect(calls.map(({ input }) => input)).toEqual([
    { AutoStartConfigurationTyx: 'a-1', IpAddressAssignment: 'DHCP' },
    { AutoStartConfigurationTyx: 'a-1', PhysicalConnectorType: 'QSFP' },
    { AutoStartConfigurationTyx: 'a-1', LaunchTemplateId: 'tides', LaunchTemplateVersion: '2' },
  ]);
});

/**
 * Opens the hardware tab with one running instance, to which devices can be attached. The client
 * is returned for tests that change the hardware afterwards.
 */
const openHardware = async () => {
  location.hash = places.device(harbour.id, 'compute');
  instance = { InstanceId: 'tide-model', State: { Name: 'running' } };
  const { client } = await open();
  await userEvent.click(page.getByRole('tab', { name: 'Hardware' }));
  return client;
};

test('of two equal USB sticks the instance gets the one that was meant, and it is not taken from another one', async () => {
  // Both sticks have the same product name, so the port has to tell them apart. An empty
  // InstanceId means that a stick is attached to nothing.
  const sticks = ['1', '2'].map((Port) => ({ UsbDeviceId: `usb-${Port}`, Product: 'Licence key ', Port, InstanceId: '' }));
  answers.ListPciDevices = () => ({ PciDevices: [{ PciDeviceId: 'pci-1', Name: 'Tensor 40' }] });
  answers.ListUsbDevices = () => ({ UsbDevices: sticks });
  const client = await openHardware();
  await expect.element(page.getByRole('row', { name: 'Tensor 40' })).toHaveTextContent('PCI');
  // Attaches both sticks to the given instance, or to none for an empty id, and has the page ask
  // again, as if a colleague had done it.
  const give = (InstanceId: string) => {
    answers.ListUsbDevices = () => ({ UsbDevices: sticks.map((stick) => ({ ...stick, InstanceId })) });
    return client.invalidateQueries();
  };
  await userEvent.click(page.getByRole('button', { name: 'Attach Licence key (Port 2)' }));
  const attach = page.getByRole('dialog').getByRole('button', { name: 'Attach Licence key (Port 2)' });
  // While the dialog is open the stick goes to another instance, so attaching it now would take it
  // from there.
  await give('web-cache');
  await expect.element(attach).toBeDisabled();
  await give('');
  await userEvent.click(attach);
  // The second stick is the one attached, and the calls hold nothing else, so the disabled button
  // has sent nothing.
  await expect
    .poll(() => calls)
    .toEqual([expect.objectContaining({ operation: 'AttachUsbDevice', input: { UsbDeviceId: 'usb-2', InstanceId: 'tide-model' } })]);

  await give('tide-model');
  await userEvent.click(page.getByRole('button', { name: 'Detach Licence key (Port 2)' }));
  const detach = page.getByRole('alertdialog').getByRole('button', { name: 'Detach Licence key (Port 2)' });
  await expect.element(detach).toBeEnabled();
  // The question was about detaching from tide-model. Now that web-cache has the stick, agreeing
  // to it must no longer be possible.
  await give('web-cache');
  await expect.element(detach).toBeDisabled();
});

/**
 * Without a name the PCI device is shown by its id.
 */
const pci = { ListPciDevices: () => ({ PciDevices: [{ PciDeviceId: 'pci-1' }] }) };
/**
 * Without a product name the USB device is shown by vendor and product id, as 1d6b:0104.
 */
const usb = { ListUsbDevices: () => ({ UsbDevices: [{ UsbDeviceId: 'usb-1', VendorId: '1d6b', ProductId: '0104' }] }) };

// Each case gives its title, the answers to the two lists, the row that must still be there and
// what is said of the other list. A list that never answers is told apart from one that was
// refused.
test.each([
  ['does not know PCI devices', { ...usb, ListPciDevices: fail(refused) }, '1d6b:0104', 'does not say which PCI devices it has'],
  ['does not know USB devices', { ...pci, ListUsbDevices: fail(refused) }, 'pci-1', 'does not say which USB devices it has'],
  ['is busy', { ...pci, ListUsbDevices: fail({ problem: { kind: 'busy' } }) }, 'pci-1', 'Harbour 3 is busy just now'],
  ['takes long', { ...pci, ListUsbDevices: () => new Promise(() => {}) }, 'pci-1', 'has not yet said which USB devices it has'],
])('a device that %s still shows the other hardware', async (_what, own, name, said) => {
  Object.assign(answers, own);
  await openHardware();
  await expect.element(page.getByRole('row', { name })).toBeVisible();
  await expect.element(page.getByText(said)).toBeVisible();
});

// The last value is how long the form waits before it gives a reason: ten seconds after a refusal,
// thirty without an answer.
test.each([
  ['refuses', fail(refused), 10_000],
  ['is slow', () => new Promise<never>(() => {}), 30_000],
])('a form that cannot be sent because the device %s says why, once that has had its time', async (_case, answer, patience) => {
  // Only timeouts are faked, so that the test can move through the waiting time at once. Dates and
  // intervals stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  answers.DescribeInstanceTypes = answer;
  await open();
  // The image is there once the form has been drawn with its other answers, so the wait for the
  // sizes has begun before the time is moved.
  await expect.element(page.getByRole('button', { name: 'Image image-1' })).toBeVisible();
  const size = page.getByRole('button', { name: 'Size' });
  // One millisecond before the limit, for example at 9999 of 10,000, nothing may be said yet. The
  // next one reaches the limit and brings the reason.
  vi.advanceTimersByTime(patience - 1);
  await expect.element(size).not.toHaveAccessibleDescription();
  vi.advanceTimersByTime(1);
  await expect.element(size).toHaveAccessibleDescription(/does not tell what there is/);
  // Saying why does not make the form ready: without a size it still cannot be sent.
  await expect.element(page.getByRole('button', { name: 'Launch instance' })).toBeDisabled();
});
