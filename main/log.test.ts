/*
 * Tests the log on real files in a fresh temporary folder, with a clock that stands still until a
 * test moves it. A test opens a log, writes events and reads the folder back: which files are
 * left, and which JSON objects stand in them. The clock decides the day in the file names, the
 * time in the lines, and whether an event counts as a repetition.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openLog } from './log.ts';

let folder: string;
beforeEach(() => {
  // The inner folder does not exist yet, so a test can make it, put a file in its place, or leave
  // it to the log.
  folder = join(mkdtempSync(join(tmpdir(), 'tessary-log-')), 'logs');
  vi.useFakeTimers({ now: new Date('2026-12-23T23:59:00Z') });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Each line must parse by itself, so half a line makes the test fail here.
 */
const eventsIn = (file: string) =>
  readFileSync(join(folder, file), 'utf8')
    .trimEnd()
    .split('\n')
    .map((line) => JSON.parse(line));

test('a full file is followed by the next, midnight begins a new one, and the oldest give way', () => {
  // A line such as that of "Event 19" has 55 bytes: two make 110 and fit, a third would make 165.
  const limits = { size: 150, files: 3 };
  mkdirSync(folder);
  // Its later day puts it first among the files to go: it is removed when event 5 begins a third
  // file of the day.
  writeFileSync(join(folder, 'tessary-2031-01-01.log'), 'The clock was wrong.');
  // Each file has room for two events. A new start goes on where the last one ended.
  for (let number = 1; number <= 21; number++) openLog(folder, limits)(`Event ${number}`);
  // The 21 events fill ten files and begin an eleventh. Here they are sorted as text, so 9 comes
  // after 11, while the log itself compares the numbers.
  expect(readdirSync(folder).sort()).toEqual(['tessary-2026-12-23-10.log', 'tessary-2026-12-23-11.log', 'tessary-2026-12-23-9.log']);
  expect(eventsIn('tessary-2026-12-23-10.log').map(({ event }) => event)).toEqual(['Event 19', 'Event 20']);

  vi.setSystemTime(new Date('2026-12-24T00:00:00Z'));
  openLog(folder, limits)('Midnight');
  expect(readdirSync(folder).sort()).toEqual(['tessary-2026-12-23-10.log', 'tessary-2026-12-23-11.log', 'tessary-2026-12-24.log']);

  // The clock was wrong: what is written now has the oldest name of all, and stays.
  vi.setSystemTime(new Date('2020-01-01T00:00:00Z'));
  openLog(folder, limits)('Back in time');
  // The new file and the two newest of the others stay, so number 11 and the one of midnight
  // survive and number 10 goes.
  expect(readdirSync(folder)).toHaveLength(3);
  expect(eventsIn('tessary-2020-01-01.log')).toMatchObject([{ event: 'Back in time' }]);
});

test('a log that cannot be written says so once, and later how many events it misses', () => {
  const terminal = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Making the folder fails with EEXIST as long as a file has its name.
  writeFileSync(folder, 'A file is where the folder should be.');
  const log = openLog(folder);
  log('First');
  log('Second');
  expect(terminal.mock.calls.flat()).toEqual([
    expect.stringMatching(/cannot be written.*EEXIST/),
    expect.stringContaining('First'),
    expect.stringContaining('Second'),
  ]);
  // With the file gone, the next event makes the folder, and the line about the gap comes before
  // it.
  rmSync(folder);
  log('Third');
  log('Fourth');
  expect(eventsIn('tessary-2026-12-23.log')).toMatchObject([{ missing: 2 }, { event: 'Third' }, { event: 'Fourth' }]);
  expect(terminal).toHaveBeenCalledTimes(3);
});

test('an error is written with all its causes, and stays short whatever they are', () => {
  const refused = new Error('refused');
  const both = new AggregateError([refused, new Error(`silent ${'.'.repeat(5_000_000)}`)], 'no address answers');
  const error = new Error('no connection', { cause: both });
  // This closes a circle: the error leads to the set, the set to this one, and this one back to
  // the error. Each must still be written just once.
  refused.cause = error;
  openLog(folder)('Failed', { error, answer: 'x'.repeat(5_000_000) });
  const [{ error: written }] = eventsIn('tessary-2026-12-23.log');
  for (const message of ['no connection', 'no address answers', 'refused', 'silent'])
    expect(written.split(`Error: ${message}`)).toHaveLength(2);
  expect(statSync(join(folder, 'tessary-2026-12-23.log')).size).toBeLessThan(100_000);
});

test('an event that comes again and again takes two lines', () => {
  const log = openLog(folder);
  // JSON has no form for a bigint, so the details are written as inspect shows them. The clock
  // stands still, so 999 events fall within the minute and are only counted, until another event
  // writes their number.
  for (let time = 0; time < 1000; time++) log('Failed', { error: 'again', time: 1n });
  log('Ended');
  expect(eventsIn('tessary-2026-12-23.log')).toMatchObject([{ event: 'Failed' }, { times: 999 }, { event: 'Ended' }]);
});
