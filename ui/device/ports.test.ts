/*
 * Pins down which ids portNumber shortens to a number and which it gives back whole.
 */
import { expect, test } from 'vitest';
import { portNumber } from './ports.ts';

test.each([
  ['port-2', '2'],
  ['physical-port-12', '12'],
  ['eth0', '0'],
  ['GigabitEthernet4', '4'],
  ['RJ45_1', '1'],
  ['3', '3'],
])('the id %s says that it is port %s', (id, number) => {
  expect(portNumber(id)).toBe(number);
});

// s.ni-fade12 ends in two digits, but fade is no port word.
test.each(['s.ni-8e21a7', 's.ni-ab04f7', 's.ni-fade12', 's.ni-84321907', 's.ni-kxqzw7', '02:5e:10:00:01:07', 'RJ45', 'SFP28'])(
  'the port %s is called by its whole id',
  (id) => {
    expect(portNumber(id)).toBe(id);
  },
);
