/*
 * Runs `changePort` against made-up links whose answers are fixed beforehand, and watches which
 * address, if any, reaches `move`. The device that takes the change and the link opened at the new
 * address are separate objects, so one can answer while the other fails. The links move the faked
 * clock themselves: a `describe` costs 15 seconds, so the 20 seconds of looking run out on the
 * second one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnswerError, ConnectionError, SilenceError } from '../service-client/runtime/errors.ts';
import { changePort } from './change-port.ts';
import type { DeviceLink } from './device-link.ts';

/**
 * Its address is also the host of the endpoint below, so `changePort` takes the port for the one
 * through which the device is reached.
 */
const port = { PhysicalNetworkInterfaceId: 'port-1', IpAddress: '10.20.4.31', Netmask: '255.0.0.0', IpAddressAssignment: 'DHCP' };
/**
 * An error as `told` fails every call. Otherwise `change` answers the update, and other
 * operations, `DescribeDevice` among them, get the list of ports.
 */
const telling = (told: object, change?: () => object) =>
  ({
    endpoint: new URL('http://10.20.4.31:9443'),
    async describe() {
      vi.advanceTimersByTime(15_000);
      return {};
    },
    async call(operation: string) {
      if (told instanceof Error) throw told;
      return operation.startsWith('Update') && change ? change() : { PhysicalNetworkInterfaces: [told] };
    },
  }) as unknown as DeviceLink;

const fail = (error: Error) => () => {
  throw error;
};
const silence = new SilenceError('10.20.4.31', 10_000);
const silent = fail(silence);

// With `Date` alone faked, the half-second pauses between two looks still pass in real time.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

// In the last row the addressing equals what was read before the change, so looking goes on: the
// clock is at 15 seconds after the first look and at 30 after the second, and the silence of the
// update is thrown.
test.each([
  ['has answered before it takes its new address', '10.20.4.40', port, () => ({ PhysicalNetworkInterface: port }), true],
  ['needs long for an answer there', '10.20.4.40', silence, () => ({ PhysicalNetworkInterface: { IpAddress: '10.20.4.40' } }), true],
  ['takes it with a damaged answer', '10.20.4.40', port, fail(new AnswerError('Half of it is missing.')), true],
  ['keeps its address and takes the mask', port.IpAddress, { ...port, Netmask: '255.255.0.0' }, silent, true],
  ['keeps its address and never heard of the mask', port.IpAddress, port, silent, false],
])('a device that %s', async (_, IpAddress, later, change, isDone) => {
  const move = vi.fn();
  const fixed = { IpAddress, Netmask: '255.255.0.0' };
  const changing = changePort(telling(port, change), { port: 'port-1', assignment: 'STATIC', fixed }, () => telling(later), move);
  if (!isDone) return expect(changing).rejects.toThrow('was silent');
  await changing;
  expect(move.mock.calls).toEqual(IpAddress === port.IpAddress ? [] : [[`http://${IpAddress}:9443`]]);
});

test.each([
  ['stays there by it when it leads to the new address', '10.20.4.40', []],
  ['is there by the new address when the name leads nowhere', undefined, [['10.20.4.40:9443']]],
])('a device that is in the list by a name %s', async (_, reachedAt, moves) => {
  const endpoint = new URL('https://harbour3.local:9443');
  const fixed = { IpAddress: '10.20.4.40', Netmask: '255.0.0.0' };
  // The endpoint holds a name, so it is `peer` that ties the port to this connection.
  const device = { ...telling(port, () => ({ PhysicalNetworkInterface: { ...port, ...fixed } })), endpoint, peer: port.IpAddress };
  const byName = {
    endpoint,
    peer: undefined as string | undefined,
    // This one object is the link by name and the link by address. Its silence still counts as
    // something being there, so the second row ends without `outOfReach`.
    async call() {
      if (!reachedAt) silent();
      byName.peer = reachedAt;
    },
  };
  const move = vi.fn();
  await changePort(device, { port: 'port-1', assignment: 'STATIC', fixed }, () => byName as unknown as DeviceLink, move);
  expect(move.mock.calls).toEqual(moves);
});

test.each([
  ['tells its new address', '10.20.4.77', false, true],
  ['does not tell its new address', undefined, false, true],
  ['does not tell its new address, and keeps the old one for now', undefined, true, false],
])('a device that accepts an address where nobody reaches it, and %s', async (_, IpAddress, isStillHere, isGone) => {
  const nowhere = {
    async describe() {
      vi.advanceTimersByTime(15_000);
      return { problem: { kind: 'silent' } };
    },
    async call() {
      vi.advanceTimersByTime(15_000);
      throw Object.assign(new ConnectionError('Nobody is there.'), { syscall: 'connect' });
    },
  } as unknown as DeviceLink;
  const here = telling(port, () => ({ PhysicalNetworkInterface: { ...port, IpAddress } }));
  // Reading the ports and updating must go on working, so `DescribeDevice` alone is led to
  // `nowhere`: it is what tells whether the old address still answers.
  const call: DeviceLink['call'] = (operation, input) =>
    (operation === 'DescribeDevice' && !isStillHere ? nowhere : here).call(operation, input);
  const fixed = { IpAddress: '10.20.4.77', Netmask: '255.0.0.0' };
  const move = vi.fn();
  const changing = changePort({ ...here, call }, { port: 'port-1', assignment: 'STATIC', fixed }, () => nowhere, move);
  const outOfReach = { status: 'rejected', reason: { problem: { kind: 'outOfReach', address: '10.20.4.77' } } };
  expect(await Promise.allSettled([changing])).toMatchObject([isGone ? outOfReach : { status: 'fulfilled' }]);
  expect(move.mock.calls).toEqual(isGone ? [['http://10.20.4.77:9443']] : []);
});
