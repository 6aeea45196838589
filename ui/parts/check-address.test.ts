import { expect, test } from 'vitest';
import { checkHost, checkIpAddress, checkSubnetMask } from './check-address.ts';

test.each(['192.0.2.10', ' 10.0.0.1 ', '255.255.255.255'])('%j is an address', (typed) => {
  expect(checkIpAddress(typed)).toBeUndefined();
});

test.each(['192.0.2', '192.0.2.256', '192.0.2.1.5', '192.0.2.x', '1e1.0.0.1'])('%j is no address', (typed) => {
  expect(checkIpAddress(typed)).toMatchObject({ id: 'Address.isNone' });
});

test.each([
  ['255.255.255.0', undefined],
  ['255.255.255.255', undefined],
  ['255.255.0.255', { id: 'Address.maskHasGap', values: { meant: '255.255.255.0' } }],
  ['0.0.0.240', { id: 'Address.maskHasGap', values: { meant: '240.0.0.0' } }],
  ['255.0.255.254', { id: 'Address.maskHasGap', values: { meant: '255.255.254.0' } }],
  ['0.0.0.0', { id: 'Address.noMask' }],
  ['255.255', { id: 'Address.isNone' }],
  [' ', { id: 'Address.maskMissing' }],
])('the mask %j: %j', (typed, objection) => {
  const found = checkSubnetMask(typed);
  if (objection) expect(found).toMatchObject(objection);
  else expect(found).toBeUndefined();
});

test.each([
  ['10.20.4.0/24', true],
  ['10.20.9.14', true],
  ['10.20.4.0/33', false],
  ['10.20.4.0/', false],
  ['ferry', false],
])('the host %j can be allowed: %s', (typed, isFine) => {
  expect(checkHost(typed) === undefined).toBe(isFine);
});
