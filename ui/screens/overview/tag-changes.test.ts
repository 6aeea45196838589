/*
 * Checks `withoutBlanks` and `tagChanges` together, against two known tags.
 */
import { expect, test } from 'vitest';
import { tagChanges, withoutBlanks } from './tag-changes.ts';

const site = { Key: 'site', Value: 'Harbour' };
/**
 * The device has these blanks already, so they are kept, while the newly typed ` shift ` becomes
 * `shift`.
 */
const crew = { Key: 'crew ', Value: 'Night shift ' };

test.each([
  ['nothing', [site, crew], [], []],
  ['another value', [site, { ...crew, Value: 'Day shift' }], [{ ...crew, Value: 'Day shift' }], []],
  ['another key', [site, { ...crew, Key: ' shift ' }], [{ ...crew, Key: 'shift' }], [crew]],
  ['one tag less', [crew], [], [site]],
])('a device is told only of what has changed: %s', (_, wanted, created, deleted) => {
  const known = [site, crew];
  expect(tagChanges(known, withoutBlanks(wanted, known))).toEqual({ created, deleted });
});
