import { expect, test } from 'vitest';
import { readAddress, writeAddress } from './address.ts';

test.each([
  ['192.0.2.10', '192.0.2.10'],
  [' 192.0.2.10:8443 ', '192.0.2.10:8443'],
  ['https://192.0.2.10:443/', '192.0.2.10'],
  ['http://device.local:8080', 'http://device.local:8080'],
  ['2001:db8::10', '[2001:db8::10]'],
])('%j is the device at %s', (typed, address) => {
  const url = readAddress(typed);
  expect(url && writeAddress(url)).toBe(address);
});

test.each(['', '10.20.4', '10.20.4.310', 'two words', 'https://192.0.2.10/path', 'https://name:word@192.0.2.10', 'ftp://192.0.2.10'])(
  '%j is no address',
  (typed) => expect(readAddress(typed)).toBeUndefined(),
);
