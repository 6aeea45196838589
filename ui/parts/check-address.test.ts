/*
 * Holds tables of typed texts against the objections they must get, first for one part alone, then
 * for address, mask and gateway together, and last for hosts that may be ranges.
 */
import { expect, test } from 'vitest';
import { checkAddressing, checkHost, checkIpAddress, checkSubnetMask } from './check-address.ts';

test.each(['192.0.2.10', ' 10.0.0.1 ', '255.255.255.255'])('%j is an address', (typed) => {
  expect(checkIpAddress(typed)).toBeUndefined();
});

// `1e1` would pass as the number 10, so it is here to show that only digits count.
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
  ['10.20.4.40', '255.255.255.0', '10.20.4.1', {}],
  ['10.20.4.40', '255.255.255.0', ' ', {}],
  ['10.20.4.255', '255.255.254.0', '10.20.5.0', {}],
  ['10.20.4.0', '255.255.255.254', '10.20.4.1', {}],
  ['10.20.4.0', '255.255.255.255', '10.9.9.9', {}],
  ['0.0.0.0', '255.255.255.0', '', { address: 'Address.notForDevices' }],
  ['127.0.0.1', '255.0.0.0', '', { address: 'Address.notForDevices' }],
  ['224.0.0.1', '255.255.255.0', '', { address: 'Address.notForDevices' }],
  ['10.20.4.0', '255.255.255.0', '', { address: 'Address.isWholeNetwork' }],
  ['10.20.4.7', '255.255.255.252', '', { address: 'Address.isWholeNetwork' }],
  ['10.20.4.40', '255.255.255.0', '10.20.5.1', { gateway: 'Address.gatewayOutside' }],
  ['10.20.4.40', '255.255.255.0', '10.20.4.255', { gateway: 'Address.gatewayOutside' }],
  ['10.20.4.40', '255.255.255.0', '10.20.4.40', { gateway: 'Address.gatewayIsOwn' }],
  ['10.20.4.40', '', '10.20.5.1', { mask: 'Address.maskMissing' }],
])('a device at %s, mask %j, gateway %j: %j', (address, mask, gateway, objections) => {
  // Parts without an objection can be there as undefined, so they are dropped before comparing.
  const found = Object.entries(checkAddressing(address, mask, gateway)).flatMap(([part, objection]) =>
    objection ? [[part, objection.id]] : [],
  );
  expect(Object.fromEntries(found)).toEqual(objections);
});

test('who chose an address that stands for a network is told which are free', () => {
  const { address } = checkAddressing('192.168.7.255', '255.255.248.0', '');
  expect(address?.values).toEqual({ value: '192.168.7.255', first: '192.168.0.1', last: '192.168.7.254' });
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
