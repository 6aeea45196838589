import { expect, test } from 'vitest';
import { isIpLiteralHost } from './ip-literal-host.ts';

test.each([
  ['192.168.0.1', true],
  ['[::1]', true],
  ['[]', true],
  ['256.1.1.1', false],
  ['01.2.3.4', false],
  ['1.2.3', false],
  ['1.2.3.4.', false],
  ['::1', false],
  ['example', false],
])('%s: %s', (host, isLiteral) => {
  expect(isIpLiteralHost(host)).toBe(isLiteral);
});
