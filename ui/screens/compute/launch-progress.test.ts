/*
 * Feeds rows of instance states to a watcher of their own and checks only what it gives for the
 * last answer.
 */
import { expect, test } from 'vitest';
import { watchLaunch } from './launch-progress.ts';

/**
 * An undefined state becomes an answer without the instance: 20 stay within the patience of 30, 40
 * do not.
 */
const missing = (times: number) => Array<undefined>(times).fill(undefined);

test.each([
  ['is listed late', [...missing(20), 'pending', 'running'], 'running'],
  ['is left out now and then', ['pending', ...missing(3), 'pending', ...missing(3)], 'starting'],
  ['was there and vanishes', ['pending', ...missing(10)], 'gone'],
  ['never comes', missing(40), 'neverListed'],
])('an instance that %s', (_what, states, end) => {
  const progressIn = watchLaunch('tide-model');
  const answers = states.map((Name) => ({ Reservations: Name ? [{ Instances: [{ InstanceId: 'tide-model', State: { Name } }] }] : [] }));
  expect(answers.map(progressIn).at(-1)).toBe(end);
});
