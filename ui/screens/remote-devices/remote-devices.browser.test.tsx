/*
 * Runs the whole page in a browser, together with the news, and checks what an operator would see.
 * There is no real vendor: show puts a bridge in place whose answers each test gives by operation,
 * then renders. Some answers change from call to call or are held back by a promise, so that a
 * test decides what is known at which moment. Devices mostly have no tags here, so their ids serve
 * as names.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { NewsList } from '../../news.tsx';
import { accountQuery, remoteQuery } from '../../vendor/data.ts';
import { RemoteDevices } from './remote-devices.tsx';
import { TaskNews } from './task-news.tsx';

/**
 * Taken once, when the module loads, and shared by all tests.
 */
const now = new Date();
const minutesAgo = (minutes: number) => new Date(now.getTime() - minutes * 60_000);
/**
 * Is 1440 minutes back, that is 86,400,000 ms, and so falls on the day before.
 */
const yesterday = minutesAgo(24 * 60);

/** Shows the page. `answers` are the vendor's, by operation; whatever else it is asked fails. */
async function show(
  answers: { readonly [operation: string]: (input: { managedDeviceId?: string; taskId?: string; clientToken?: string }) => unknown },
  client = new QueryClient(),
  account = {},
) {
  const callRemoteDevices = async ({ operation, input }: { operation: string; input: object }) => {
    // An operation that the test does not list gives undefined here. A handler may also return a
    // promise, which is truthy and is resolved by the return below.
    const answer = answers[operation]?.(input);
    // Whatever is falsy counts as no answer, so a test makes a single call fail by returning
    // undefined or false. An answer without content has to be an empty object.
    if (!answer) throw Object.assign(new Error(), { problem: { kind: 'silent' } });
    return answer;
  };
  // What the test gives comes last and so replaces the profile set here.
  const describeAccount = async () => ({ profile: 'north-sea', profiles: ['north-sea', 'south-bay'], ...account });
  // Must be in place before the render, since the queries start as soon as the page is mounted.
  Object.assign(globalThis, { bridge: { callRemoteDevices, describeAccount } });
  // By default a failed query is tried three more times with growing pauses, and the tests would
  // wait that long for the problem to show. This also holds for a client that a test brings along.
  client.setDefaultOptions({ queries: { retry: false } });
  await render(
    <Kit>
      <QueryClientProvider client={client}>
        <NewsList />
        <TaskNews />
        <RemoteDevices />
      </QueryClientProvider>
    </Kit>,
  );
}

// Pier 9 has been silent for 20 minutes and Quarry north is locked, so these two come first, by
// name among themselves.
test('devices that are locked or silent stand on top, then the others, each by name', async () => {
  const devices: Record<string, object> = {
    'Ferry Alma': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Harbour 10': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Harbour 9': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Pier 9': { deviceState: 'UNLOCKED', lastReachedOutAt: new Date(Date.now() - 20 * 60_000) },
    'Quarry north': { deviceState: 'LOCKED', lastReachedOutAt: now },
  };
  await show({
    // Object.keys gives Harbour 10 before Harbour 9, so the expected order cannot come from the
    // answer itself.
    ListDevices: () => ({ devices: Object.keys(devices).map((managedDeviceId) => ({ managedDeviceId })) }),
    DescribeDevice: ({ managedDeviceId = '' }) => devices[managedDeviceId],
    ListTasks: () => ({ tasks: [] }),
  });
  // The filter leaves out links that do not lead to one of these devices.
  const names = () =>
    page
      .getByRole('link')
      .elements()
      .map(({ textContent }) => textContent)
      .filter((name) => name in devices);
  // Polls, because each state comes with a call of its own and the rows move as the answers
  // arrive.
  await expect.poll(names).toEqual(['Pier 9', 'Quarry north', 'Ferry Alma', 'Harbour 9', 'Harbour 10']);
});

test('while the vendor cannot be asked, a device is as it was, and no device is called silent', async () => {
  const client = new QueryClient();
  const inputs = { ListDevices: {}, DescribeDevice: { managedDeviceId: 'Pier 9' } };
  // Fills the cache as if the answer had come a day ago. That is beyond the minute for which a
  // device's details count as fresh, so they are asked for again, and with no answers given that
  // fails.
  const know = (operation: keyof typeof inputs, answer: object) =>
    client.setQueryData(remoteQuery(operation, inputs[operation]).queryKey, answer, { updatedAt: yesterday.getTime() });
  know('ListDevices', { devices: [{ managedDeviceId: 'Pier 9' }, { managedDeviceId: 'Quarry north' }] });
  // Only Pier 9 was ever described. Quarry north is in the list, but nothing is known of its
  // state.
  know('DescribeDevice', { deviceState: 'UNLOCKED', lastReachedOutAt: yesterday });
  await show({}, client);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Brenn does not answer');
  const row = (name: string) => page.getByRole('row', { name });
  await expect.element(row('Pier 9')).toHaveTextContent(/Unlocked\s*Yesterday/);
  // More than one cell of the row may say that something is not known, hence the first.
  await expect.element(row('Quarry north').getByRole('img', { name: 'Not known' }).first()).toBeVisible();
});

test('a task that has not ended well everywhere says where, and how', async () => {
  const executions = ['Ferry Alma', 'Harbour 3', 'Pier 9'].map((managedDeviceId) => ({
    managedDeviceId,
    state: managedDeviceId === 'Pier 9' ? 'TIMED_OUT' : 'SUCCEEDED',
  }));
  await show({
    ListDevices: () => ({ devices: [] }),
    ListTasks: () => ({ tasks: [{ taskId: 'task-1' }] }),
    // The task is completed although Pier 9 took too long, so the state of the task alone does not
    // tell how it went. The count 2 of 3 has to come from the executions.
    DescribeTask: () => ({ taskId: 'task-1', description: 'Unlock 3 devices', state: 'COMPLETED' }),
    ListExecutions: () => ({ executions }),
  });
  const row = page.getByRole('row', { name: 'Unlock 3 devices' });
  await expect.element(row).toHaveTextContent(/2 of 3 done\s*Took too long: Pier 9/);
  await row.getByRole('button').click();
  // Pier 9 is last in the answer, yet Harbour 3 is the last row: what has not ended well is moved
  // up.
  await expect.element(page.getByRole('row').last()).toHaveTextContent('Harbour 3');
});

test('of a cancelled task, what has not begun counts as cancelled, and what has begun is followed to its end', async () => {
  // Is changed further down. ListExecutions reads it anew at each call, so the next refetch brings
  // the new state.
  const executions = { 'Mast 27': 'QUEUED', 'Pier 9': 'IN_PROGRESS' };
  const client = new QueryClient();
  const answers = {
    ListDevices: () => ({ devices: [] }),
    ListTasks: () => ({ tasks: [{ taskId: 'task-1' }] }),
    DescribeTask: () => ({ taskId: 'task-1', description: 'Unlock both', state: 'CANCELED' }),
    ListExecutions: () => ({ executions: Object.entries(executions).map(([managedDeviceId, state]) => ({ managedDeviceId, state })) }),
  };
  await show(answers, client);
  const task = page.getByRole('row', { name: 'Unlock both' });
  await task.getByRole('button').click();
  await expect.element(page.getByRole('row', { name: 'Mast 27' })).toHaveTextContent('Cancelled');
  await expect.element(page.getByRole('row', { name: 'Pier 9' })).toHaveTextContent('In progress');
  executions['Pier 9'] = 'SUCCEEDED';
  // Asks again only what counts as stale. The executions must therefore still be stale while one
  // is in progress, even though the task is already cancelled.
  await client.refetchQueries({ stale: true });
  await expect.element(page.getByRole('row', { name: 'Pier 9' })).toHaveTextContent('Done');
  await expect.element(task).toHaveTextContent('Cancelled, 1 of 2 done');
});

/** Two locked devices. */
const locked = {
  // Without tags the ids are the names, here and in the news.
  ListDevices: () => ({ devices: [{ managedDeviceId: 'Mast 27' }, { managedDeviceId: 'Pier 9' }] }),
  DescribeDevice: () => ({ deviceState: 'LOCKED', lastReachedOutAt: now }),
  ListTasks: () => ({}),
};
const tick = (device: string) => page.getByRole('row', { name: device }).getByRole('checkbox').click();
/**
 * Without exact, "Unlock" would also match "Unlock 2 devices", and "Restart" would match "Restart
 * Pier 9".
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

test('a row says what was ordered with this account once the vendor has accepted it; else the device stays chosen, and the news say why', async () => {
  // Holds one answer, which pop takes out: the first task is accepted, and the second call gets
  // undefined and so fails.
  const answers = [{ taskId: 'accepted' }];
  const client = new QueryClient();
  await show({ ...locked, CreateTask: () => answers.pop(), DescribeTask: () => ({}), ListExecutions: () => ({}) }, client);
  const row = (device: string) => page.getByRole('row', { name: device });
  await tick('Pier 9');
  await press('Unlock');
  await expect.element(row('Pier 9')).toHaveTextContent('Locked, unlocks at next contact');
  await expect.element(row('Pier 9').getByRole('checkbox')).not.toBeChecked();
  const account = client.getQueryData(accountQuery.queryKey);
  // Each round changes one thing about the account in use, first the profile, then the region.
  // Either is enough to hide the task from the row, and it is back once the account is, because it
  // was only filtered out and not forgotten.
  for (const other of [{ profile: 'south-bay' }, { region: 'eu-coast-2' }]) {
    client.setQueryData(accountQuery.queryKey, account && { ...account, ...other });
    await expect.element(row('Pier 9')).not.toHaveTextContent('next contact');
    client.setQueryData(accountQuery.queryKey, account);
    await expect.element(row('Pier 9')).toHaveTextContent('next contact');
  }
  await tick('Mast 27');
  await press('Unlock');
  // The question mark belongs to the text for an uncertain outcome: a vendor that stays silent may
  // have taken the order all the same.
  await expect.element(page.getByText('Mast 27 not unlocked?', { exact: true })).toBeVisible();
  // The tick stays because the failed call never gets as far as onCreated.
  await expect.element(row('Mast 27').getByRole('checkbox')).toBeChecked();
  await expect.element(row('Mast 27')).not.toHaveTextContent('next contact');
});

test('devices restart once, also when the answer to that was lost and the operator tries again', async () => {
  const tokens: unknown[] = [];
  await show({
    ...locked,
    CreateTask: ({ clientToken }) => {
      tokens.push(clientToken);
      // At the first call there is one token, so this gives false and the answer is lost. At the
      // second there are two, and the task is accepted.
      return tokens.length === 2 && { taskId: 'task-1' };
    },
    DescribeTask: () => ({}),
    ListExecutions: () => ({}),
  });
  await tick('Pier 9');
  await press('Restart');
  // The first press only opens the question; this one is its button. The question stays open after
  // the failure, so the same button is pressed again below.
  await press('Restart Pier 9');
  await expect.element(page.getByText('Brenn does not answer', { exact: true })).toBeVisible();
  await press('Restart Pier 9');
  // Any string is demanded first, since two missing tokens would be equal as well.
  await expect.poll(() => tokens).toEqual([expect.any(String), tokens[0]]);
});

test('who chooses all devices page by page has all, also when one is found to be locked meanwhile', async () => {
  const ids = Array.from({ length: 60 }, (_, index) => `Site ${index + 1}`);
  // Is replaced by the resolver of the promise below, so that the test can answer for Site 60 when
  // it wants to.
  let answerLast = (_: object) => {};
  const last = new Promise<object>((resolve) => {
    answerLast = resolve;
  });
  await show({
    ...locked,
    ListDevices: () => ({ devices: ids.map((managedDeviceId) => ({ managedDeviceId })) }),
    DescribeDevice: ({ managedDeviceId }) => (managedDeviceId === 'Site 60' ? last : { deviceState: 'UNLOCKED', lastReachedOutAt: now }),
  });
  const all = page.getByRole('checkbox', { name: 'Select all' });
  // Ticks the devices of the first page while nothing is known yet of Site 60, which stands on the
  // second.
  await all.click();
  // Locked, Site 60 would rank first and move to the page already done, pushing another device on
  // to page 2. As devices are chosen, the order has to hold.
  answerLast({ deviceState: 'LOCKED', lastReachedOutAt: now });
  await page.getByRole('button', { name: 'Page 2' }).click();
  await expect.element(page.getByRole('row', { name: 'Site 60' })).toHaveTextContent('Locked');
  await all.click();
  // All 60 are reached only if no device changed pages between the two ticks.
  await expect.element(page.getByText('60 chosen')).toBeVisible();
  await press('Clear');
  await page.getByRole('button', { name: 'Page 1' }).click();
  // Row 0 is the header. With nothing chosen the order is free again, and the locked device comes
  // to the top.
  await expect.element(page.getByRole('row').nth(1)).toHaveTextContent('Site 60');
});

// The task is completed in each case, so the news depend on the executions alone. An empty or
// unheard-of state makes the outcome uncertain. A failure is told even when the other device is
// still queued.
test.each([
  [{ 'Mast 27': 'SUCCEEDED', 'Pier 9': 'SUCCEEDED' }, '2 devices are unlocked'],
  [{ 'Mast 27': 'SUCCEEDED', 'Pier 9': 'FAILED' }, 'Pier 9 not unlocked. Failed'],
  [{ 'Mast 27': 'FAILED', 'Pier 9': 'TIMED_OUT' }, '2 devices not unlocked. Failed: Mast 27. Took too long: Pier 9'],
  [{ 'Mast 27': 'SUCCEEDED', 'Pier 9': '' }, 'It is not certain that “Unlock 2 devices” worked'],
  [{ 'Mast 27': 'SUCCEEDED', 'Pier 9': 'HUMMING' }, 'It is not certain that “Unlock 2 devices” worked'],
  [{ 'Mast 27': 'FAILED', 'Pier 9': 'QUEUED' }, 'Mast 27 not unlocked. Failed'],
])('a task that is as far as %j is told as "%s"', async (states, news) => {
  const executions = Object.entries(states).map(([managedDeviceId, state]) => ({ managedDeviceId, state }));
  await show({
    ...locked,
    // The expected news serve as the id. Own tasks lie in a store that lives as long as its
    // module, and this keeps cases with different news apart there.
    CreateTask: () => ({ taskId: news }),
    DescribeTask: () => ({ state: 'COMPLETED' }),
    ListExecutions: () => ({ executions }),
  });
  await tick('Mast 27');
  await tick('Pier 9');
  await press('Unlock');
  // With two devices chosen, Unlock asks first, and this is the button of that question.
  await press('Unlock 2 devices');
  await expect.element(page.getByText(news, { exact: true })).toBeVisible();
});

test('what the operator has ordered is asked about before the tasks of others that are out of sight', async () => {
  // Is filled before the wait below, so it shows the order in which the calls began, not that of
  // the answers.
  const asked: unknown[] = [];
  let answer = () => {};
  const ordered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await show({
    ...locked,
    ListTasks: () => ({ tasks: Array.from({ length: 100 }, (_, index) => ({ taskId: `task-${index}` })) }),
    CreateTask: () => ({ taskId: 'own' }),
    DescribeTask: async ({ taskId }) => {
      asked.push(taskId);
      await ordered;
      return {};
    },
    ListExecutions: () => ({}),
  });
  await tick('Pier 9');
  await press('Unlock');
  await expect.element(page.getByRole('row', { name: 'Pier 9' })).toHaveTextContent('unlocks at next contact');
  answer();
  // Has to come before the comparison, as indexOf gives -1 for a task that was not asked about,
  // and that is below 50 too. Behind all the hundred others its index would be 100.
  await expect.poll(() => asked).toContain('own');
  expect(asked.indexOf('own')).toBeLessThan(50);
});

test.each([
  [{ kind: 'noAccount' }, 'default', 'Choose the profile whose account has your devices.'],
  [{ kind: 'refused', code: 'AccessDeniedException', message: 'Not for you.' }, 'north-sea', 'Brenn says: Not for you.'],
  [{ kind: 'refused', code: 'ExpiredTokenException', message: 'Expired.' }, 'north-sea', 'Its access key may have expired.'],
])('that the vendor answers with %j to the profile "%s" is told as "%s"', async (problem, profile, words) => {
  // Throws by itself, because a handler that merely returns nothing would be reported as silent,
  // not with the problem of this case.
  const refuse = () => {
    throw Object.assign(new Error(), { problem });
  };
  // Undefined stands for the default client. The profile replaces the one that show would give.
  await show({ ListDevices: refuse }, undefined, { profile });
  await expect.element(page.getByText(words)).toBeVisible();
});
