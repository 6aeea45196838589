/*
 * Counts the calls that run at once in a stubbed bridge, and expects a peak of four over two
 * rounds of ten devices.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { askRemotely } from './data.ts';

afterEach(() => vi.unstubAllGlobals());

test('a long list asks for a few of its rows at a time, also after one of them has failed', async () => {
  let running = 0;
  let most = 0;
  const callRemoteDevices = async ({ input }: { input: { managedDeviceId: string } }) => {
    most = Math.max(most, ++running);
    await new Promise((resolve) => setTimeout(resolve, 1));
    // Goes down before the throw, so a failed call no longer counts as running. Device 2 fails
    // once in each round, hence two rejections.
    running--;
    if (input.managedDeviceId === '2') throw new Error('no answer');
    return input;
  };
  vi.stubGlobal('bridge', { callRemoteDevices });
  const askForAll = () =>
    Promise.allSettled(Array.from({ length: 10 }, (_, id) => askRemotely('DescribeDevice', { managedDeviceId: String(id) })));
  const answers = [...(await askForAll()), ...(await askForAll())];
  expect(answers.filter(({ status }) => status === 'rejected')).toHaveLength(2);
  expect(most).toBe(4);
});
