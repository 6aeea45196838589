/*
 * Holds back the answers of a stubbed bridge and releases them one by one, so that the order in
 * `asked` shows which waiting question gets each freed place. The module under test keeps its
 * state between the two rounds: which devices were asked about, and whether a task or a device had
 * the last turn.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { askRemotely, shows } from './ask-remotely.ts';

const answers: (() => void)[] = [];
const asked: string[] = [];
beforeEach(() => {
  const callRemoteDevices = ({ operation, input }: { operation: string; input: { managedDeviceId?: string; taskId?: string } }) =>
    new Promise<object>((resolve, reject) => {
      asked.push(input.managedDeviceId ?? input.taskId ?? operation);
      answers.push(() => (input.managedDeviceId === '2' ? reject(new Error('no answer')) : resolve(input)));
    });
  vi.stubGlobal('bridge', { callRemoteDevices });
  vi.stubGlobal('innerHeight', 900);
});
afterEach(() => vi.unstubAllGlobals());

async function answerAll() {
  let most = 0;
  while (answers.length > 0) {
    most = Math.max(most, answers.length);
    answers.shift()?.();
    // The pause lets a freed place pass to the next question, whose call adds its own answer.
    // Without it the loop could run dry while questions still wait.
    await new Promise((resolve) => setTimeout(resolve));
  }
  return most;
}

test('of many questions a few are asked at a time, about tasks and devices in turn, first for what is in sight, and none that nobody needs any more', async () => {
  const ask = (managedDeviceId: string, signal?: AbortSignal) => askRemotely('DescribeDevice', { managedDeviceId }, signal);
  const place = (top: number) => ({ getBoundingClientRect: () => ({ top, bottom: top + 40 }) }) as Element;
  shows('7')(place(100));
  // The window is 900 high, so a top of 2000 is out of sight and 7 overtakes 6.
  shows('6')(place(2000));
  shows('task c')(place(200));
  const leaving = new AbortController();
  const all: Promise<unknown>[] = [...'12345'].map((id) => ask(id));
  all.push(
    ask('left', leaving.signal),
    ask('6'),
    ask('7'),
    ...['task a', 'task b', 'task c'].map((taskId) => askRemotely('DescribeTask', { taskId })),
    askRemotely('ListDevices', {}),
  );
  leaving.abort();
  const ended = Promise.allSettled(all);
  // The list waits for no device.
  expect(await answerAll()).toBe(5);
  // Whoever opens the page sees first how the devices before her are.
  expect(asked.splice(0)).toEqual(['1', '2', '3', '4', 'ListDevices', '7', 'task c', '5', 'task a', '6', 'task b']);
  expect((await ended).filter(({ status }) => status === 'rejected')).toHaveLength(2);

  // Once they are known, they take turns with the tasks.
  shows('5')(place(300));
  const again = [...'123457'].map((id) => ask(id));
  again.push(...['task a', 'task b'].map((taskId) => askRemotely('DescribeTask', { taskId })));
  const answered = Promise.allSettled(again);
  await answerAll();
  await answered;
  // The first round ended with a task, so a device is next: 5, in sight and queued before 7, then
  // task a, 7 and task b.
  expect(asked).toEqual(['1', '2', '3', '4', '5', 'task a', '7', 'task b']);
});
