/*
 * Checks in a browser how the restart question waits until the device has said what runs, and
 * which news follow a restart. A fake `bridge` answers operations from the `answers` table, which
 * is built anew before each test, so a test changes an entry and later calls pick it up. The
 * status comes from `describeDevice` instead, which the restart tests swap on the bridge itself.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { harbour, renderOnDevice } from '../../../test/render-on-device.tsx';
import { computeQuery } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { RebootQuestion } from './stop-questions.tsx';

/**
 * Has the same name as `harbour`, so the name alone does not tell them apart. That is why the
 * label of the button below also carries the address.
 */
const namesake = { id: '4', name: 'Harbour 3', address: '10.20.4.32' };
/**
 * Never settles, and so stands for an answer that is still to come.
 */
const later = new Promise<never>(() => {});
const refusal = Object.assign(new Error(), { problem: { kind: 'refused', message: 'Not now.', code: 'Busy' } });

/** What the device answers, by operation or by the id of a service. */
let answers: Record<string, () => unknown>;
/**
 * Made anew for each test, so that no cached answer passes from one test to the next.
 */
let client: QueryClient;

beforeEach(() => {
  answers = {
    ListServices: () => ({ ServiceIds: ['lodix', 'ruxel'] }),
    lodix: () => ({ Status: { State: 'ACTIVE' } }),
    ruxel: () => ({ Status: { State: 'ACTIVE' } }),
    DescribeInstances: () => ({ Reservations: [{ Instances: [{ InstanceId: 'tide-model', State: { Name: 'running' } }] }] }),
  };
  // The id of a service goes before the operation: a call for `lodix` finds the entry `lodix`.
  // Entries are looked up at each call, and an operation without one, such as `RebootDevice` by
  // default, resolves to undefined.
  const answer = async ({ operation, input }: { operation: string; input: { ServiceId?: string } }) =>
    answers[input.ServiceId ?? operation]?.();
  const describeDevice = async () => ({ lockState: 'UNLOCKED' });
  const listDevices = async () => ({ devices: [harbour, namesake], known: {} });
  Object.assign(globalThis, { bridge: { listDevices, describeDevice, callDevice: answer, callCompute: answer } });
  // Without retries a refused call fails at once, and no test has to sit through the waits between
  // tries.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
});
// Runs after a failed test too, so faked timers cannot leak into the tests that follow.
afterEach(() => vi.useRealTimers());

const ask = () => renderOnDevice(<Reboot />, { client });

/**
 * Mounts the question only while the device is reachable, so a test that silences the device has
 * to render first.
 */
function Reboot() {
  const device = useDevice();
  return device.isReachable && <RebootQuestion device={device} onClose={() => {}} />;
}

/**
 * Locators search the page only when they are used, so both can stand here before anything is
 * rendered.
 */
const act = page.getByRole('button', { name: 'Restart Harbour 3 (10.20.4.31)' });
const question = page.getByRole('alertdialog');

test('nobody restarts a device before it has said what runs now, and what changes then is shown', async () => {
  // Taken out before the entry is replaced below, so that the usual answer can still be given
  // later.
  const { DescribeInstances = () => {} } = answers;
  // From an earlier look at another page.
  client.setQueryData(computeQuery('3', 'DescribeInstances', {}).queryKey, { Reservations: [] });
  let answer = (_instances: unknown) => {};
  // Keeps `resolve` in `answer`, which lets the test decide when the device replies.
  answers.DescribeInstances = () => new Promise((resolve) => (answer = resolve));
  await ask();
  // The cached empty list does not count, as it was fetched before the question was mounted;
  // otherwise this would say that no instance stops. The services are already counted: `lodix` and
  // `ruxel` are both active, which makes 2.
  await expect.element(question).toHaveTextContent('Finding out which instances run2 services will stop.');
  await expect.element(act).toBeDisabled();
  answer(DescribeInstances());
  await expect.element(question).toHaveTextContent('1 instance will stop.');
  await expect.element(act).toBeEnabled();
  answers.DescribeInstances = () => ({ Reservations: [] });
  await client.invalidateQueries();
  await expect.element(question).toHaveTextContent('No instance will stop.');
});

// Each case is laid over the usual answers before rendering. An instance in the state `DOZING` has
// no clear state, so the list is not whole and no number is given. In the last two cases
// `DescribeInstances` never answers, yet the button works: with compute stopped or not listed, no
// instance can run, so its answer is not waited for.
test.each([
  [
    'compute refuses to describe itself',
    { ruxel: () => Promise.reject(refusal), DescribeInstances: () => Promise.reject(refusal) },
    'It is not known which instances run.1 service will stop. It is not known which others run.',
  ],
  [
    'an instance says a word of its own',
    { DescribeInstances: () => ({ Reservations: [{ Instances: [{ InstanceId: 'tide-model', State: { Name: 'DOZING' } }] }] }) },
    'It is not known which instances run.2 services will stop.',
  ],
  [
    'compute is stopped',
    { ruxel: () => ({ Status: { State: 'INACTIVE' } }), DescribeInstances: () => later },
    'No instance will stop.1 service will stop.',
  ],
  [
    'there is no compute',
    { ListServices: () => ({ ServiceIds: ['lodix'] }), DescribeInstances: () => later },
    'No instance will stop.1 service will stop.',
  ],
])('where %s, the operator need not wait', async (_what, own, said) => {
  Object.assign(answers, own);
  await ask();
  await expect.element(question).toHaveTextContent(said);
  await expect.element(act).toBeEnabled();
});

test('after ten seconds the operator can go on without an answer', async () => {
  // Fakes only these two timers; dates and other timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  answers.ListServices = answers.DescribeInstances = () => later;
  await ask();
  // Makes sure that the question is on the page, and its wait begun, before the clock is moved.
  await expect.element(question).toHaveTextContent('Finding out which services run');
  vi.advanceTimersByTime(9000);
  await expect.element(act).toBeDisabled();
  // 9000 and 1000 make the 10,000 milliseconds of `patience`, at which the question stops waiting.
  vi.advanceTimersByTime(1000);
  await expect.element(act).toBeEnabled();
  await expect.element(question).toHaveTextContent('It is not known which instances run.It is not known which services run.');
});

test('that a device has restarted is told by its first answer, as the next one may take its time', async () => {
  // With `away` set, the silence counts neither as being back nor as trouble, so the news stays at
  // restarting.
  const silent = { lockState: 'UNLOCKED', problem: { kind: 'silent' }, away: { reason: 'restart', since: new Date() } };
  await ask();
  Object.assign(globalThis.bridge, { describeDevice: async () => silent });
  await userEvent.click(act);
  await expect.element(page.getByText('Harbour 3 is restarting', { exact: true })).toBeVisible();
  // Only the first call is answered; later ones hang. The news can therefore come only from the
  // very status that ended the wait, not from a further question to the device.
  const describeDevice = vi.fn(() => later as Promise<object>).mockResolvedValueOnce({ lockState: 'LOCKED', hasRestarted: true });
  Object.assign(globalThis.bridge, { describeDevice });
  await expect
    .element(page.getByText('Harbour 3 has restarted and is locked. Unlock it.', { exact: true }), { timeout: 5000 })
    .toBeVisible();
});

test('a device that comes back from its restart with another certificate is not told as restarting any more', async () => {
  const restarting = page.getByText('Harbour 3 is restarting', { exact: true });
  const silent = { lockState: 'UNLOCKED', problem: { kind: 'silent' }, away: { reason: 'restart', since: new Date() } };
  let status: object = { lockState: 'UNLOCKED' };
  // The command itself turns the status silent, so the device is still reachable up to the click.
  answers.RebootDevice = () => {
    status = silent;
  };
  Object.assign(globalThis.bridge, { describeDevice: async () => status });
  await ask();
  await userEvent.click(act);
  await expect.element(restarting).toBeVisible();
  // `away` is gone and the kind is `certificate`, which counts as trouble: the warning is told
  // under the id that the restarting news had.
  status = { lockState: 'UNLOCKED', problem: { kind: 'certificate', fingerprint: '4F:1A' } };
  await expect.element(page.getByText('Harbour 3 shows another certificate', { exact: true }), { timeout: 5000 }).toBeVisible();
  await expect.element(restarting).not.toBeInTheDocument();
});
