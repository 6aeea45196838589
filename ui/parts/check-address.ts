import type { MessageId } from '../messages/text.tsx';

export interface Objection {
  readonly id: MessageId;
  readonly values?: Readonly<Record<string, string>>;
}

const numbersOf = (address: string) => {
  const parts = address.trim().split('.');
  const isAddress = parts.length === 4 && parts.every((part) => /^\d{1,3}$/.test(part) && Number(part) <= 255);
  return isAddress ? parts.map(Number) : undefined;
};

/** What is wrong with a static address, if anything is. */
export function checkIpAddress(typed: string): Objection | undefined {
  if (!typed.trim()) return { id: 'Address.missing' };
  return numbersOf(typed) ? undefined : { id: 'Address.isNone', values: { value: typed.trim() } };
}

/** The same for one that a device or a router is to have: some addresses never belong to one alone. */
export function checkDeviceAddress(typed: string): Objection | undefined {
  const [first = 0] = numbersOf(typed) ?? [];
  const isUsable = first > 0 && first !== 127 && first < 224;
  return checkIpAddress(typed) ?? (isUsable ? undefined : { id: 'Address.notForDevices', values: { value: typed.trim() } });
}

/** A subnet mask has ones first and then zeros only. One with a gap is taken for the one with as many ones. */
export function checkSubnetMask(typed: string): Objection | undefined {
  if (!typed.trim()) return { id: 'Address.maskMissing' };
  const numbers = numbersOf(typed);
  if (!numbers) return checkIpAddress(typed);
  const bits = numbers.map((number) => number.toString(2).padStart(8, '0')).join('');
  if (/^1+0*$/.test(bits)) return undefined;
  const ones = bits.replaceAll('0', '').length;
  if (ones === 0) return { id: 'Address.noMask', values: { value: typed.trim() } };
  const meant = [0, 8, 16, 24].map((before) => 256 - 2 ** (8 - Math.min(Math.max(ones - before, 0), 8))).join('.');
  return { id: 'Address.maskHasGap', values: { value: typed.trim(), meant } };
}

type Objections = { readonly [Part in 'address' | 'mask' | 'gateway']?: Objection | undefined };

/** What is wrong with the addressing of a device: with each part alone, else with how they fit together. The gateway may be empty. */
export function checkAddressing(address: string, mask: string, gateway: string): Objections {
  const hasGateway = gateway.trim() !== '';
  const alone = {
    address: checkDeviceAddress(address),
    mask: checkSubnetMask(mask),
    gateway: hasGateway ? checkDeviceAddress(gateway) : undefined,
  };
  if (alone.address || alone.mask || alone.gateway) return alone;

  const size = 2 ** 32 - countOf(mask);
  const start = countOf(address) - (countOf(address) % size);
  // The first address stands for the network and the last for all devices in it, unless it has no more than two.
  const spare = size > 2 ? 1 : 0;
  const [first, last] = [start + spare, start + size - 1 - spare];
  const isFree = (typed: string) => countOf(typed) >= first && countOf(typed) <= last;
  const values = { value: address.trim(), first: writeAddress(first), last: writeAddress(last) };
  if (!isFree(address)) return { address: { id: 'Address.isWholeNetwork', values } };
  if (!hasGateway) return {};
  if (countOf(gateway) === countOf(address)) return { gateway: { id: 'Address.gatewayIsOwn', values } };
  // Where an address is a network of its own, the gateway is elsewhere.
  return size === 1 || isFree(gateway) ? {} : { gateway: { id: 'Address.gatewayOutside', values } };
}

/** An address as one number, so that addresses can be compared. */
const countOf = (address: string) => numbersOf(address)?.reduce((sum, part) => sum * 256 + part, 0) ?? 0;
const writeAddress = (count: number) => [24, 16, 8, 0].map((bits) => Math.floor(count / 2 ** bits) % 256).join('.');

/** An address, or a range of them like 10.20.4.0/24. */
export function checkHost(typed: string): Objection | undefined {
  const [address = '', length, ...rest] = typed.trim().split('/');
  const isRange = length === undefined || (/^\d{1,2}$/.test(length) && Number(length) <= 32);
  return numbersOf(address) && isRange && rest.length === 0 ? undefined : { id: 'Address.noHost', values: { value: typed.trim() } };
}
