/*
 * Checks that a blank description is trimmed away and the id remains.
 */
import { expect, test } from 'vitest';
import { nameOf } from './order.ts';

test('an order whose description is only a blank can still be seen, and opened', () => {
  expect(nameOf({ JobId: 'job-9001', Description: ' ' })).toBe('job-9001');
});
