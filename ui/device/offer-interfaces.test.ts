/*
 * Checks what offerInterfaces proposes for a port and when it leaves the answer open. Each row
 * overrides a few fields of one shared idle state; the spread replaces a field whole, so a row
 * with its own virtual list loses both default interfaces. The first table passes just a chosen
 * port, so existing has to be worked out. The second passes a chosen interface as well and asks
 * whether it can still be had.
 */
import { expect, test } from 'vitest';
import { isUnclear, type Known, offerInterfaces } from './offer-interfaces.ts';

/**
 * The port without an address comes first on purpose: usualPort has to pass over it and take the
 * second.
 */
const [first, second] = [{ PhysicalNetworkInterfaceId: 'port-1' }, { PhysicalNetworkInterfaceId: 'port-2', IpAddress: '10.20.4.32' }];
const on = (port: typeof first, address: string) => ({
  ...port,
  VirtualNetworkInterfaceTyx: `virtual ${address}`,
  IpAddress: address || undefined,
});
const [a, b, waiting] = [on(second, '10.20.4.60'), on(second, '10.20.4.61'), on(second, '')];
const lastWas = (address: string) => ({ lastAddresses: [address] });
/**
 * The in check keeps two cases apart: an address listed with undefined has users not known yet,
 * while one not listed has none and gives an empty string.
 */
const uses = (users: { [address: string]: string | undefined }) => ({
  usersOf: (address = '') => (address in users ? users[address] : ''),
});
const idle: Known = { ports: [first, second], virtual: [a, b], lastAddresses: [], ...uses({}) };

test.each<[string, Partial<Known>, boolean, object]>([
  ['nothing was chosen yet', {}, false, { canUseLast: false, usualPort: second, existing: a }],
  ['the service ran before', lastWas('10.20.4.61'), false, { canUseLast: true, existing: b }],
  [
    'the last address is in use',
    { ...lastWas('10.20.4.60'), ...uses({ '10.20.4.60': 'Compute' }) },
    false,
    { canUseLast: false, existing: b },
  ],
  [
    'nobody has said yet who uses the last one',
    { ...lastWas('10.20.4.60'), ...uses({ '10.20.4.60': undefined }) },
    false,
    { canUseLast: undefined },
  ],
  [
    'nobody says who uses the last one',
    { ...lastWas('10.20.4.60'), ...uses({ '10.20.4.60': undefined }) },
    true,
    { canUseLast: true, existing: a },
  ],
  ['an interface may be about to get the last one', { ...lastWas('10.20.4.9'), virtual: [waiting] }, false, { canUseLast: undefined }],
  ['the last one is there no more', { ...lastWas('10.20.4.9') }, false, { canUseLast: false, existing: a }],
  ['the ports are not known', { ports: undefined, ...lastWas('10.20.4.60') }, false, { canUseLast: undefined, usualPort: undefined }],
])('where %s', (_, changed, isLate, offered) => {
  const known = { ...idle, ...changed };
  expect(offerInterfaces(known, isLate, { port: second })).toMatchObject(offered);
  // An open answer is right only while something may still be told, so isUnclear has to agree.
  if ('canUseLast' in offered && offered.canUseLast === undefined) expect(isUnclear(known)).toBe(true);
});

test.each<[string, Partial<Known>, object]>([
  ['stays as it was can be had', {}, { isPortGone: false, isAddressGone: false }],
  ['was unplugged can not', { ports: [first] }, { isPortGone: true }],
  ['was deleted can not', { virtual: [b] }, { isAddressGone: true }],
  ['has got another address can not', { virtual: [{ ...a, IpAddress: '10.20.4.99' }] }, { isAddressGone: true }],
  ['somebody else uses by now can not', uses({ '10.20.4.60': 'Instance tide-model' }), { isAddressGone: true }],
  [
    'nobody tells of any more may be there all the same',
    { ports: undefined, virtual: undefined },
    { isPortGone: false, isAddressGone: false },
  ],
])('what was chosen and %s', (_, changed, expected) => {
  expect(offerInterfaces({ ...idle, ...changed }, false, { port: second, virtual: a })).toMatchObject(expected);
});
