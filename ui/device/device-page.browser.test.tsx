/*
 * Checks what `DevicePage` does with its content, the focus and its alert while the state of the
 * device changes underneath. `open` renders a page around a single field and returns `become`,
 * which changes what the bridge answers and has the status asked for again. The tests step through
 * locked, silent and unlocked states that way, without waiting for the regular polling.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DeviceStatus, PageBridge } from '../../bridge/contract.ts';
import { Dialog } from '../parts/dialog.tsx';
import { CurrentDeviceProvider } from './device.tsx';
import { DevicePage } from './device-page.tsx';
import { statusQuery } from './status.ts';

const answeredAt = new Date();
const unlocked = { lockState: 'UNLOCKED', answeredAt };
const silent = { ...unlocked, problem: { kind: 'silent' } } as const;

async function open(content = <input aria-label="Allowed hosts" />) {
  // The bridge function reads this variable at each call, so a later `become` changes the next
  // answer without a new bridge.
  let status: DeviceStatus = unlocked;
  const calls: Partial<PageBridge> = { describeDevice: async () => status };
  globalThis.bridge = calls as PageBridge;
  const device = { id: '1f6c', name: 'Harbour 3', address: '10.20.4.31' };
  const queries = new QueryClient();
  await render(
    <QueryClientProvider client={queries}>
      <CurrentDeviceProvider device={device}>
        <main>
          <DevicePage title="Services" lockedText="Services.locked">
            {content}
          </DevicePage>
        </main>
      </CurrentDeviceProvider>
    </QueryClientProvider>,
  );
  const become = (next: DeviceStatus) => {
    status = next;
    // The promise is returned so that a test can wait until the new status has been fetched; what
    // is rendered from it may follow a little later, hence the waiting expectations.
    return queries.invalidateQueries(statusQuery(device.id));
  };
  return { become, hosts: page.getByLabelText('Allowed hosts') };
}

test('what was typed outlives a power cut', async () => {
  const { become, hosts } = await open();
  await hosts.fill('10.20.4.77');
  await become(silent);
  await become({ lockState: 'LOCKED', answeredAt });
  await expect.element(page.getByText('Harbour 3 is locked')).toBeVisible();
  // Hidden, yet still in the document: the field has to stay mounted, or the typed text would be
  // lost before the device is unlocked again.
  await expect.element(hosts).not.toBeVisible();
  await become(unlocked);
  await expect.element(hosts).toBeVisible();
  await expect.element(hosts).toHaveValue('10.20.4.77');
});

test('the focus goes to the title when a locked device hides what had it', async () => {
  const { become, hosts } = await open();
  await expect.element(hosts).toBeVisible();
  // Hiding an element that has the focus would leave the focus nowhere, and a keyboard user would
  // have to start from the top of the document. The title takes it instead.
  (hosts.element() as HTMLElement).focus();
  await become({ lockState: 'LOCKED', answeredAt });
  await expect.element(page.getByRole('heading', { name: 'Services' })).toHaveFocus();
});

test('the focus goes to the title when a device is locked while a dialog is open, and comes back with the dialog', async () => {
  const { become, hosts } = await open(
    <Dialog title="Who may use it?" onSubmit={async () => {}} onClose={() => {}}>
      <input aria-label="Allowed hosts" />
    </Dialog>,
  );
  await expect.element(hosts).toHaveFocus();
  await become({ lockState: 'LOCKED', answeredAt });
  await expect.element(page.getByRole('heading', { name: 'Services' })).toHaveFocus();
  // Moves the focus on from the title first, so the dialog has to fetch it back from wherever it
  // has gone in the meantime.
  await userEvent.keyboard('{Tab}');
  await become(unlocked);
  await expect.element(hosts).toHaveFocus();
});

test('a device that goes silent moves nothing away from under the pointer', async () => {
  const { become, hosts } = await open();
  const top = () => hosts.element().getBoundingClientRect().top;
  await hosts.hover();
  const before = top();
  await become(silent);
  await expect.element(page.getByRole('alert')).toBeVisible();
  // The alert is visible by now, but while the pointer rests on the content it may not push the
  // field down. Only after the pointer has left does the field move, by more than 50 pixels.
  expect(top()).toBe(before);
  await commands.mouse('away');
  await expect.poll(top).toBeGreaterThan(before + 50);
});

test('a new address can be typed to its end though the device answers again, and is asked for only once', async () => {
  const { become } = await open();
  // "otherDevice" is the problem whose alert offers to change the address. The dialog opened from
  // there has to outlive the alert, which goes away as soon as the device answers again.
  await become({ ...unlocked, problem: { kind: 'otherDevice' } });
  await page.getByRole('button', { name: 'Change address' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('10.20.4.77');
  await become(unlocked);
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument();
  await expect.element(dialog.getByRole('textbox')).toHaveValue('10.20.4.77');
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  // A new problem brings the alert back. The dialog must stay closed then, as it was cancelled and
  // nobody has asked for it again.
  await become(silent);
  await expect.element(page.getByRole('alert')).toBeVisible();
  await expect.element(dialog).not.toBeInTheDocument();
});
