/*
 * Checks how the chart splits the memory in use among instances, and what it keeps when compute
 * fails in different ways. The answers and the expected text are shared by both tests, and the
 * bridge is replaced by one that serves these answers.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { MemoryUse } from './memory-use.tsx';

const instance = (name: string, type: string, state = 'running') => ({
  InstanceType: type,
  State: { Name: state },
  Tags: [{ Key: 'Name', Value: name }],
});
/**
 * Two reservations hold instances of one name, and one instance is stopped, so that adding up and
 * leaving out are both covered.
 */
const answers: Record<string, unknown> = {
  DescribeInstanceTypes: {
    InstanceTypes: [
      { InstanceType: 'small', MemoryGB: 8 },
      { InstanceType: 'large', MemoryGB: 32 },
    ],
  },
  DescribeInstances: {
    Reservations: [
      { Instances: [instance('tides', 'large'), instance('sonar', 'small')] },
      { Instances: [instance('tides', 'small'), instance('cache', 'large', 'stopped')] },
    ],
  },
};

/**
 * The two named tides take 32 and 8 GB, sonar takes 8, and the stopped cache takes none. Of the 64
 * GB in use, 64 - 48 = 16 are left for the device itself.
 */
const byInstances = 'tides 40 GBsonar 8 GBOther 16 GBFree 144 GB';

test('the memory in use is that of the instances that run, by name, and what the device itself takes', async () => {
  const callCompute = async ({ operation }: { operation: string }) => answers[operation];
  Object.assign(globalThis, { bridge: { describeDevice: async () => ({ lockState: 'UNLOCKED' }), callCompute } });
  await renderOnDevice(<MemoryUse used={64e9} free={144e9} />);
  await expect.element(page.getByRole('toolbar')).toHaveTextContent(byInstances);
});

test('instances use no memory from when compute is said to be off until it answers again, and keep theirs while it is silent', async () => {
  // An empty kind lets compute answer; any other makes each call fail with a problem of that kind.
  let kind = '';
  const callCompute = async ({ operation }: { operation: string }) => {
    if (kind) throw Object.assign(new Error(kind), { problem: { kind } });
    return answers[operation];
  };
  Object.assign(globalThis, { bridge: { describeDevice: async () => ({ lockState: 'UNLOCKED' }), callCompute } });
  // Without retries a failed query shows its error at once, instead of after repeated attempts.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  await renderOnDevice(<MemoryUse used={64e9} free={144e9} />, { client });
  const chart = page.getByRole('toolbar');
  await expect.element(chart).toHaveTextContent(byInstances);
  // The order of the cases matters: silence keeps the instances before compute is said to be off,
  // but leaves them out afterwards. Only the answer at the end brings them back.
  for (const [problem, shown] of [
    ['silentCompute', byInstances],
    ['noCompute', 'In use 64 GBFree 144 GB'],
    ['silent', 'In use 64 GBFree 144 GB'],
    ['', byInstances],
  ] as const) {
    kind = problem;
    await client.invalidateQueries();
    // What is to stay must still be there when the page has shown the answer.
    await new Promise((resolve) => setTimeout(resolve, 50));
    await expect.element(chart).toHaveTextContent(shown);
  }
});
