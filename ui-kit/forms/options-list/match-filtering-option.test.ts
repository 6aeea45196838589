/*
 * Checks that capitals don't matter, that the prefix itself is not searched, and that an empty
 * text finds the option.
 */
import { expect, test } from 'vitest';
import { matchFilteringOption } from './match-filtering-option.ts';

test.each([
  ['WEB', true],
  ['name', false],
  ['', true],
])('"%s" is looked for behind what all values begin with', (text, isFound) => {
  expect(matchFilteringOption({ value: 'Name = web', __labelPrefix: 'Name = ' }, text)).toBe(isFound);
});
