import { expect, test } from 'vitest';
import { OutageError, ServiceError } from '../service-client/runtime/errors.ts';
import { problemOf } from './problem.ts';

test.each([
  ['busy', new ServiceError('ThrottlingException', 'Rate exceeded.', 400)],
  ['busy', new ServiceError('Unknown', 'Later.', 429)],
  ['busy', new OutageError('TooManyRequests', '', 429)],
  ['outOfOrder', new OutageError('ServiceUnavailable', '', 503)],
  ['refused', new ServiceError('LimitExceededException', 'There are 10 interfaces already.', 400)],
])('who is %s says it with %o', (kind, error) => {
  expect(problemOf(error).kind).toBe(kind);
});
