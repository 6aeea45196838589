/*
 * Plays timed answers of a device to `watchStart` and checks that it reports the end at the last
 * answer and not before. The time is handed in with each answer, so no case has to wait.
 */
import { expect, test } from 'vitest';
import { watchStart } from './end-of-start.ts';

/** What the device says, and after how many seconds. The last answer is the end. */
test.each<[string, readonly (readonly [number, string | undefined])[]]>([
  [
    'runs',
    [
      [1, 'INACTIVE'],
      [3, 'ACTIVATING'],
      [50, 'ACTIVATING'],
      [52, 'ACTIVE'],
    ],
  ],
  [
    'stops again',
    [
      [1, 'ACTIVATING'],
      [3, 'INACTIVE'],
    ],
  ],
  [
    'never begins',
    [
      [1, 'INACTIVE'],
      [59, 'INACTIVE'],
      [61, 'INACTIVE'],
    ],
  ],
  [
    'fails after a word that Tessary does not know',
    [
      [1, 'PREPARING'],
      [20, 'ACTIVATING'],
      [99, 'ACTIVATING'],
      [101, 'ERROR'],
    ],
  ],
  [
    'says one unknown word after the other, and stays at the last',
    [
      [1, 'WAKING'],
      [29, 'WAKING'],
      [30, 'HUMMING'],
      [59, 'HUMMING'],
      [60, 'HUMMING'],
    ],
  ],
  [
    'does not say how it is',
    [
      [1, undefined],
      [99, undefined],
      [100, 'ACTIVE'],
    ],
  ],
])('a start is followed until the service %s', (_, answers) => {
  const hasEnded = watchStart(0);
  const ends = answers.map(([seconds, State]) => hasEnded({ Status: { State } }, 1000 * seconds));
  // The start is told at 0, so the seconds count from there: in 'never begins', 59 is still within
  // the 60 seconds of patience, and 61 is past them.
  expect(ends).toEqual(answers.map((_answer, index) => index === answers.length - 1));
});
