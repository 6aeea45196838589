/*
 * Runs the setup wizard in a browser against a bridge that each test fakes, and checks what is
 * shown, what is called and what is kept. Most tests use open(), which stores a draft, sets the
 * global bridge and renders. A draft left in the middle brings up a question first, hence the many
 * clicks on 'Go on'. Where the moment of an answer matters, the fake hands out a promise that the
 * test resolves itself.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { AddedDevice, Device, PageBridge } from '../../../bridge/contract.ts';
import { statusQuery } from '../../device/status.ts';
import { unlockingOf } from '../../device/unlock-dialog.tsx';
import { perform } from '../../parts/use-act.ts';
import { EndOfSetup } from './end-of-setup.ts';
import { EdgeDeviceModel, getImage } from './models.tsx';
import { SetupWizard } from './setup-wizard.tsx';

const listed = { id: '1f6c', name: 'Harbour 3', address: '10.20.4.31' };
/**
 * Has no id, so it stands for a visit that ended before the device was put into the list.
 */
const left = { step: 1, model: 'Korrin', address: '10.20.4.31', name: 'Harbour 3' };

/** Opens the wizard after an earlier visit that left something in the middle. */
async function open(draft: object, lockState = 'LOCKED', more?: Partial<PageBridge>) {
  // Stored before the render, so that the wizard finds the draft as soon as it looks.
  localStorage.setItem('setup-wizard', JSON.stringify(draft));
  const status = { lockState };
  // The list and the single call give the same status, so they cannot contradict each other unless
  // a test replaces one of them through `more`, which is spread last.
  const calls: Partial<PageBridge> = {
    listDevices: async () => ({ devices: [listed], known: { [listed.id]: status } }),
    describeDevice: async () => status,
    ...more,
  };
  // The cast hides that most calls are absent. A test that gets as far as another one has to pass
  // it in `more`.
  globalThis.bridge = calls as PageBridge;
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <SetupWizard />
    </QueryClientProvider>,
  );
}

/**
 * A name also matches as a part of a longer one unless `exact` is set.
 */
const button = (name: string) => page.getByRole('button', { name });
/**
 * Level 1 keeps headings within a step, such as that of a question, from being taken for the title
 * of the step.
 */
const heading = (name: string) => page.getByRole('heading', { name, level: 1 });

// A draft from the test before would otherwise bring up the question whether to go on.
beforeEach(() => localStorage.clear());

// The last row is a model that the wizard does not know: it gets the picture and the help of a
// Korrin.
test.each([
  [EdgeDeviceModel.Pelliq, 'Pelliq Image', 2],
  [EdgeDeviceModel.Korrin, 'Korrin Image', 5],
  ['Morrik' as EdgeDeviceModel, 'Korrin Image', 5],
])('%s: the picture is called "%s", and the help has %i steps', async (model, name, steps) => {
  const { container } = await render(getImage(model));
  const image = container.querySelector('img');
  expect([image?.alt, image?.ariaLabel]).toEqual([name, name]);

  await open({ ...left, model });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Show me how'));
  await expect.poll(() => page.getByRole('dialog').getByRole('listitem').all()).toHaveLength(steps);
});

test('what was left in the middle is gone on with, or begun anew', async () => {
  await open(left);
  await expect.element(page.getByRole('dialog', { name: 'Go on with Harbour 3?' })).toBeVisible();
  // Pressed without a click before it, so this works only if the focus is already on the button
  // that goes on.
  await userEvent.keyboard('{Enter}');
  await expect.element(heading('Connect your Korrin')).toHaveFocus();
  await expect.element(page.getByLabelText('Address')).toHaveValue('10.20.4.31');
});

test('the wizard works also where the window can keep nothing more', async () => {
  await open({});
  await userEvent.click(button('Next'));
  // Replaced only now, because open() itself needs setItem to store the draft.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  await userEvent.fill(page.getByLabelText('Address'), '10.20.4.31');
  await expect.element(page.getByLabelText('Address')).toHaveValue('10.20.4.31');
  // Without this the test would also pass if the wizard never tried to keep anything.
  expect(full).toHaveBeenCalled();
  // The spy sits on the prototype that all storage shares, so it would reach into later tests.
  full.mockRestore();
});

test('an address without encryption needs a tick', async () => {
  // Refuses until the call carries the operator's consent, which the connect step spreads into it
  // from what was agreed.
  const addDevice = vi.fn(async ({ isUnencrypted }) => {
    if (isUnencrypted) return listed;
    throw Object.assign(new Error(), { problem: { kind: 'unencrypted' } });
  });
  await open({ ...left, address: 'http://10.20.4.31' }, 'LOCKED', { addDevice });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  await expect.element(page.getByRole('heading', { name: 'This address has no encryption' })).toHaveFocus();
  await userEvent.click(button('Next'));
  await expect.element(page.getByText('or tick this box')).toBeVisible();
  // The second 'Next' came without the tick, so it must end at the question and not call the
  // device again.
  expect(addDevice).toHaveBeenCalledOnce();
  await userEvent.click(page.getByRole('checkbox'));
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock Harbour 3')).toBeVisible();
});

test.each([
  ['is new', 'is forgotten', undefined],
  ['was in the list before', 'stays there', { name: 'Harbour 3', address: '10.20.4.9' }],
])('a device that %s %s when the operator has left the step', async (_what, _end, before) => {
  // Replaced by the resolve function once addDevice is called, so the device answers only after
  // the operator has stepped back.
  let answer = (_device: AddedDevice) => {};
  const addDevice = () => new Promise<AddedDevice>((resolve) => (answer = resolve));
  const forgetDevice = vi.fn();
  const listDevices = vi.fn(async () => ({ devices: [listed], known: {} }));
  await open({ ...left, name: '' }, 'LOCKED', { addDevice, forgetDevice, listDevices });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  await userEvent.click(button('Previous'));
  // Only a listing after the answer is to count. The connect step refreshes the list in its
  // `finally`, after it has decided about forgetting, so once the list is asked for again the
  // count below is final.
  listDevices.mockClear();
  answer({ ...listed, before });
  await expect.poll(() => listDevices).toHaveBeenCalled();
  // A device with a `before` was in the list without the wizard's doing, so it is not forgotten.
  expect(forgetDevice).toHaveBeenCalledTimes(before ? 0 : 1);
});

test.each([
  ['Korrin', 'silent', 'this is the address on its display'],
  ['Pelliq', 'silent', 'your network gave it this address'],
  ['Korrin', 'webPage', 'Something else answers'],
])('a %s that is not at its address (%s): "%s"', async (model, kind, words) => {
  const addDevice = async () => {
    // Not an Error but a bare object: the wizard goes by its `problem` alone.
    throw { problem: { kind } };
  };
  await open({ ...left, model }, 'LOCKED', { addDevice });
  await button('Go on').click();
  await button('Next').click();
  await expect.element(page.getByText(words)).toBeVisible();
});

test('a device that was left for later stays in the list when another one is meant', async () => {
  const forgetDevice = vi.fn();
  const addDevice = vi.fn(async () => ({ id: '2a7d', name: 'Harbour 4', address: '10.20.4.32' }));
  // The id makes this a device from an earlier visit. renameDevice is needed because the draft
  // says Harbour 3 while the new device answers as Harbour 4.
  await open({ ...left, id: listed.id }, 'LOCKED', { addDevice, forgetDevice, renameDevice: vi.fn() });
  await userEvent.click(button('Go on'));
  await userEvent.fill(page.getByLabelText('Address'), '10.20.4.32');
  await userEvent.click(button('Next'));
  await expect.poll(() => addDevice).toHaveBeenCalled();
  // Nothing marks the moment at which a call is left out, so the test gives a wrong one some time
  // to happen.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(forgetDevice).not.toHaveBeenCalled();
});

test('a device at a mistyped address is forgotten, and so is what it refused', async () => {
  // It has the same name as the mistyped one, so no renaming is called for.
  const meant = { id: '2a7d', name: 'Harbour 3', address: '10.20.4.32' };
  const devices: Device[] = [];
  const addDevice = async ({ address }: { address: string }) => {
    // The draft begins with the address ending in 31, which gives the wrong device; the corrected
    // one ending in 32 gives the one that is meant.
    const added = address === meant.address ? meant : listed;
    devices.push(added);
    return added;
  };
  const unlockDevice = async () => {
    throw { problem: { kind: 'refused', message: 'No.', code: 'Refused' } };
  };
  const forgetDevice = vi.fn();
  await open(left, 'LOCKED', {
    addDevice,
    unlockDevice,
    forgetDevice,
    // A new array each time, since the one above goes on changing after it was handed out.
    listDevices: async () => ({ devices: [...devices], known: {} }),
  });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  await userEvent.click(button('Type it instead'));
  await userEvent.keyboard('secret');
  await userEvent.fill(page.getByLabelText('Name', { exact: true }), 'Code');
  await userEvent.fill(page.getByLabelText('Value', { exact: true }), '4711');
  await userEvent.keyboard('{Enter}');
  // A locator is looked up anew at each use, so the same one can show that the text is there and
  // later that it is gone.
  const refusal = page.getByText('did not accept the unlock material');
  await expect.element(refusal).toBeVisible();

  await userEvent.click(button('Previous'));
  await userEvent.fill(page.getByLabelText('Address'), meant.address);
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock Harbour 3')).toBeVisible();
  // The connect step waits for the forgetting before it goes on, so the call has been made once
  // the next heading is there. Exactly one call may be made, and for the wrong device.
  expect(forgetDevice.mock.calls).toEqual([[{ id: listed.id }]]);
  await expect.element(refusal).not.toBeInTheDocument();
});

test('a device that restarts while the wizard says that it is ready stays in the list when another one is added', async () => {
  const forgetDevice = vi.fn();
  const devices: Device[] = [];
  const addDevice = vi.fn(async ({ address }: { address: string }) => {
    const added = { id: address, name: address, address };
    devices.push(added);
    return added;
  });
  let lockState = 'UNLOCKED';
  // Without a name the connect step takes the address, which is also what the fake calls the
  // device, so nothing is renamed.
  await open({ ...left, name: '' }, 'LOCKED', {
    addDevice,
    forgetDevice,
    listDevices: async () => ({ devices: [...devices], known: {} }),
    // Read at each call, so that changing the variable later looks like a device that has locked
    // itself by restarting.
    describeDevice: async () => ({ lockState }),
  });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  await expect.element(heading('10.20.4.31 is ready')).toBeVisible();
  lockState = 'LOCKED';
  // The wizard learns of the lock only when it asks for the status again, hence the longer wait.
  await expect.element(heading('Unlock 10.20.4.31'), { timeout: 8000 }).toBeVisible();
  await userEvent.click(button('Previous'));
  await userEvent.fill(page.getByLabelText('Address'), '10.20.4.32');
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock 10.20.4.32')).toBeVisible();
  // Unlike the mistyped device above, this one had been ready before the address was changed.
  expect(forgetDevice).not.toHaveBeenCalled();
});

test('an address that is corrected while it is called is not waited for', async () => {
  let answer = (_device: AddedDevice) => {};
  const addDevice = vi.fn(() => new Promise<AddedDevice>((resolve) => (answer = resolve)));
  const forgetDevice = vi.fn();
  await open(left, 'LOCKED', { addDevice, forgetDevice });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  // The second call of addDevice overwrites `answer`, so the way to answer the first one is put
  // aside here.
  const answerOfWrong = answer;
  // Changing the address ends the wait for the first call, which is why 'Next' works again
  // although that call is still open.
  await userEvent.fill(page.getByLabelText('Address'), '10.20.4.32');
  await userEvent.click(button('Next'));
  await expect.poll(() => addDevice).toHaveBeenLastCalledWith({ address: '10.20.4.32', name: 'Harbour 3' });
  // This answer belongs to an address that is no longer in the draft, and the device is new to the
  // list, so it is forgotten.
  answerOfWrong({ ...listed, id: 'wrong' });
  await expect.poll(() => forgetDevice).toHaveBeenCalledWith({ id: 'wrong' });
  answer(listed);
  await expect.element(heading('Unlock Harbour 3')).toBeVisible();
});

test('a device that was in the list before keeps its name', async () => {
  const before = { name: 'Harbour 3', address: '10.20.4.9' };
  const renameDevice = vi.fn();
  // The draft has no name, so the connect step takes the one from `before`. It equals the listed
  // name, which leaves nothing to rename.
  await open({ ...left, name: '' }, 'LOCKED', { addDevice: async () => ({ ...listed, before }), renameDevice });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock Harbour 3')).toBeVisible();
  await userEvent.click(button('Previous'));
  // The address is unchanged this time, so the device is taken as it is and not added again.
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock Harbour 3')).toBeVisible();
  expect(renameDevice).not.toHaveBeenCalled();
});

test('a device that got another name and address since it was added keeps them on the way back and forth', async () => {
  // The same id as in the draft, but with a name and address that the draft does not have.
  const now = { ...listed, name: 'Pier 9', address: '10.20.4.40' };
  const renameDevice = vi.fn();
  const addDevice = vi.fn();
  await open({ ...left, step: 3, id: listed.id }, 'LOCKED', {
    listDevices: async () => ({ devices: [now], known: {} }),
    addDevice,
    renameDevice,
  });
  await userEvent.click(button('Go on'));
  await userEvent.click(button('Previous'));
  await expect.element(page.getByLabelText('Address')).toHaveValue(now.address);
  await userEvent.click(button('Next'));
  await expect.element(heading('Unlock Pier 9')).toBeVisible();
  // The address in the field is that of the list, so the device does not count as new. With the
  // old one from the draft it would have been added again.
  expect(addDevice).not.toHaveBeenCalled();
  expect(renameDevice).not.toHaveBeenCalled();
});

test('unlock material that is on its way to the device already is not sent again', async () => {
  let end = () => {};
  // Begun outside the wizard and before it is rendered, under the key for this device. It is not
  // awaited yet, as it ends only when the test calls `end`.
  const sending = perform(unlockingOf(listed.id), 'Unlock Harbour 3', () => new Promise<void>((resolve) => (end = resolve)));
  await open({ ...left, step: 3, id: listed.id });
  await userEvent.click(button('Go on'));
  const unlock = page.getByRole('button', { name: 'Unlock', exact: true });
  await expect.element(unlock).toHaveAttribute('aria-disabled', 'true');
  end();
  await sending;
  // The attribute has to be gone altogether; a value of 'false' would not do.
  await expect.element(unlock).not.toHaveAttribute('aria-disabled');
});

// One draft names a device that is not in the list, the other a device that needs no unlocking any
// more.
test.each([
  ['was forgotten', { ...left, id: 'another' }, 'LOCKED'],
  ['was unlocked from the list', { ...left, step: 3, id: listed.id }, 'UNLOCKED'],
])('a device that %s leaves nothing to go on with', async (_what, draft, lockState) => {
  await open(draft, lockState);
  await expect.element(heading('Which device do you have?')).toBeVisible();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // The draft must be removed and not just passed over, or it would come up again at the next
  // visit.
  expect(localStorage.getItem('setup-wizard')).toBeNull();
});

test.each([
  ['is not gone on with when it was given its unlock material', ['UNLOCKING', 'LOCKED'], 0],
  ['is gone on with when it never was', ['LOCKED'], 1],
])('after a restart, a locked device that was left in the wizard %s', async (_what, states, questions) => {
  localStorage.setItem('setup-wizard', JSON.stringify({ ...left, step: 3, id: listed.id }));
  const client = new QueryClient();
  const { unmount } = await render(
    <QueryClientProvider client={client}>
      <EndOfSetup />
    </QueryClientProvider>,
  );
  for (const lockState of states) {
    // The query in EndOfSetup is disabled and fetches nothing itself, so it sees only what others
    // put into the cache under this key.
    client.setQueryData(statusQuery(listed.id).queryKey, { lockState });
    // UNLOCKING has to be rendered by itself. If LOCKED followed at once, the effect that removes
    // the draft might never run.
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  await unmount();
  // If the draft was removed, this opens the wizard with an empty one, which brings up no
  // question.
  await open(JSON.parse(localStorage.getItem('setup-wizard') ?? '{}'));
  // An open dialog hides the page behind it from the roles, so the heading is looked for among
  // hidden elements too.
  await expect.element(page.getByRole('heading', { name: 'Which device do you have?', includeHidden: true })).toBeVisible();
  expect(page.getByRole('dialog').elements()).toHaveLength(questions);
});
