/*
 * Runs the question for removing a member in a browser, with a bridge whose first call fails
 * because the members do not confirm each other. The operator then chooses a speaker and confirms
 * again.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageBridge } from '../../../bridge/contract.ts';
import { membersOf } from './members.ts';
import { RemoveMemberQuestion } from './remove-member-question.tsx';

test('where members do not confirm each other, the one that the operator chooses is told', async () => {
  const problem = { kind: 'noSpeaker', speaker: 'mill 1', doubters: 'mill 2', count: 1 };
  // Only the first call is rejected; later ones resolve, so the second attempt goes through.
  const callCluster = vi.fn().mockRejectedValueOnce(Object.assign(new Error(), { problem }));
  globalThis.bridge = { callCluster } as Partial<PageBridge> as PageBridge;
  const members = ['mill 1', 'mill 2'].map((name) => ({ id: name, name, address: name, deviceId: name, status: {} }));
  const cluster = { id: 'c-62f1', name: 'mill', members };
  const [member] = membersOf(cluster, members);
  await render(
    <QueryClientProvider client={new QueryClient()}>
      {member && <RemoveMemberQuestion cluster={cluster} member={member} onClose={() => {}} />}
    </QueryClientProvider>,
  );
  const remove = page.getByRole('button', { name: 'Remove mill 1' });
  // This click fails and thereby brings up the radio buttons.
  await userEvent.click(remove);
  await userEvent.click(page.getByRole('radio', { name: 'mill 2' }));
  await userEvent.click(remove);
  // The chosen speaker is the one that is told, while the device to be removed stays the same.
  await expect.poll(() => callCluster.mock.lastCall?.[0]).toMatchObject({ speaker: 'mill 2', input: { DeviceId: 'mill 1' } });
});
