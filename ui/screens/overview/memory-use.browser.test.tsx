import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { MemoryUse } from './memory-use.tsx';

const instance = (name: string, type: string, state = 'running') => ({
  InstanceType: type,
  State: { Name: state },
  Tags: [{ Key: 'Name', Value: name }],
});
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

test('the memory in use is that of the instances that run, by name, and what the device itself takes', async () => {
  const callCompute = async ({ operation }: { operation: string }) => answers[operation];
  Object.assign(globalThis, { bridge: { describeDevice: async () => ({ lockState: 'UNLOCKED' }), callCompute } });
  await renderOnDevice(<MemoryUse used={64e9} free={144e9} />);
  await expect.element(page.getByRole('toolbar')).toHaveTextContent('tides 40 GBsonar 8 GBOther 16 GBFree 144 GB');
});
