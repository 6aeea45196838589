/*
 * Covers both ways of comparing: semantic versions with pre-release and build parts, and others
 * like "4.10", whose numbers are compared as numbers.
 */
import { expect, test } from 'vitest';
import { isNewer } from './is-newer.ts';

test.each([
  ['4.3.0', '4.3.0-rc.1'],
  ['4.3.0-rc.10', '4.3.0-rc.9'],
  ['4.10.0', '4.9.2'],
  ['4.3.0+13', '4.3.0+12'],
  ['4.10', '4.9'],
  ['2026.05', '2025.11'],
])('%s is newer than %s, and not the other way round', (newer, older) => {
  expect([isNewer(newer, older), isNewer(older, newer), isNewer(newer, newer)]).toEqual([true, false, false]);
});
