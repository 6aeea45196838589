/*
 * Makes a test of each row in the table of presses: it opens the row's page, takes the steps in
 * the browser, and compares the calls noted in `told` with the one that the row expects. The world
 * is held, so a call that would change something is noted and never answered, and the devices stay
 * as they are for the next row. What the rows need to find on the devices is set once, before the
 * first of them. One more test looks for operations that have no row.
 */
import type { Locator } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { inputs } from '../../bridge/contract.ts';
import type { Device } from '../device/types.ts';
import { isQuestion, openWorld, type World } from '../look/world.ts';
import { presses, type Step } from './presses.ts';

let world: World;
beforeAll(async () => {
  world = await openWorld({ isHeld: true });
  world.page.setDefaultTimeout(15_000);
  const devices = world.devices as Record<'Archive A' | 'Harbour 3' | 'Pier 9', Device>;
  const { 'Archive A': archive, 'Harbour 3': harbour, 'Pier 9': pier } = devices;
  archive.state.lockState = 'LOCKED';
  const { accessKeys, alerts, instances, pciDevices, services, usbDevices } = harbour.state;
  // A thing that is missing is passed over without an error; the row that needs it then fails.
  const give = (thing: object | undefined, members: object) => Object.assign(thing ?? {}, members);
  give(harbour.unlockMaterial, { AuthenticationChallenge: { Serial: '4711' } });
  give(services[0]?.ServiceConfiguration, { AllowedHosts: ['10.20.4.7'] });
  give(services[1]?.notifications, { BrokerEndPoint: 'mail.harbour.example', Sender: 'harbour-3@harbour.example' });
  give(pciDevices[0], { InstanceId: instances[0]?.InstanceId });
  give(usbDevices[1], { Product: 'Radio', InstanceId: instances[0]?.InstanceId });
  give(accessKeys[1], { AccessKeyId: 'BRK2' });
  give(alerts[0]?.Subscription, { State: undefined });
  // Pier 9 is one step ahead of Harbour 3: its export runs and its update is ready, so `Stop
  // export` and `Install 4.3.0` can be pressed there, `Start export` and `Download 4.3.0` on the
  // other.
  pier.state.logsExport = 'ENABLED';
  give(pier.state.software, { InstallState: 'READY', InstallingVersion: '4.3.0' });
});
afterAll(() => world.close());

const titleOf = (step: Step) => (typeof step === 'string' ? step : Object.values(step).join(', '));
/**
 * A title reads like `Harbour 3/overview > Restart > Restart Harbour 3`. What follows the steps
 * stays together as `told`: the call, and its input if there is one.
 */
const rows = Object.entries(presses).flatMap(([place, list]) =>
  list.map(([steps, ...told]) => [[place, ...steps.map(titleOf)].join(' > '), { place, steps, told }] as const),
);

test('there is a row for each operation that changes something', () => {
  const { callDevice, callCluster, callCompute, callRemoteDevices } = inputs;
  // The operations are read from the contract itself, so a new one that changes something fails
  // here until it has a row.
  const operations = [callDevice, callCluster, callCompute, callRemoteDevices].flatMap(({ shape }): string[] => shape.operation.options);
  const inTable = new Set(rows.map(([, { told }]) => told[0]));
  expect(operations.filter((operation) => !isQuestion(operation) && !inTable.has(operation))).toEqual([]);
});

test.each(rows)('%s', async (_title, { place, steps, told: [call, input] }) => {
  // Emptied in place, because the world goes on adding to this same array.
  world.told.length = 0;
  // What the row before has left open goes with its page, and what it has begun.
  await world.page.goto('about:blank');
  await world.show(place);
  for (const step of steps) await take(world, step);
  const [device = ''] = place.split('/');
  // `Harbour 3/network` adds the id of Harbour 3 to what is expected. `devices` is no device's
  // name and adds nothing, so its rows write the id themselves.
  const id = world.ids[device] && { id: device };
  // The call may come after the press, hence the poll. The whole list is compared, so a second
  // call beside the expected one does not match.
  await expect.poll(() => withNames(world.told)).toEqual([[call, { ...id, ...input }]]);
});

const pressed = ['button', 'tab', 'menuitem', 'menuitemcheckbox', 'checkbox', 'radio', 'switch'] as const;

/** What a dialog has comes after the rest of the page. */
async function take({ page }: World, step: Step) {
  if (typeof step === 'string') {
    const named = pressed.map((role): Locator => page.getByRole(role, { name: step, exact: true }));
    // With `Stop object storage` twice in a row, the first press opens the dialog, and the second
    // finds the button in it, which comes last.
    return named
      .reduce((one, other) => one.or(other))
      .last()
      .click();
  }
  for (const [name, value] of Object.entries(step)) {
    const field = page
      .locator('input:not([type=file]), button')
      .and(page.getByLabel(name, { exact: true }).or(page.locator(`[aria-label="${name}"]`)));
    // An input is filled, and an empty value clears it. Anything else is a button that opens a
    // list, where part of an option's name is enough to choose it.
    if (await field.last().evaluate((element) => element.matches('input'))) await field.last().fill(value);
    else {
      await field.last().click();
      await page.getByRole('option', { name: value }).click();
    }
  }
}

/** Ids that differ each time, by what the operator calls them. */
function withNames(told: World['told']) {
  const { instances = [], images = [], launchTemplates = [] } = world.devices['Harbour 3']?.state ?? {};
  const names = [
    ...Object.entries(world.ids).map(([name, id]) => [id, name]),
    ...Object.entries(world.devices).map(([name, { state }]) => [state.deviceId, name]),
    ...instances.map(({ InstanceId, Tags: [tag] }) => [InstanceId, tag?.Value]),
    ...images.map(({ ImageId, Name }) => [ImageId, Name]),
    ...launchTemplates.map(({ LaunchTemplateId, LaunchTemplateName }) => [LaunchTemplateId, LaunchTemplateName]),
  ];
  // Replacing in the JSON text reaches ids at any depth, in lists too: the id in `InstanceIds`
  // becomes `sonar-intake`. Members that are undefined are lost on the way.
  return JSON.parse(names.reduce((text, [id = '', name = '']) => text.replaceAll(id, name), JSON.stringify(told)));
}
