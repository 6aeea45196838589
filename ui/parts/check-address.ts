import type { MessageId } from '../messages/text.tsx';

export interface Objection {
  readonly id: MessageId;
  readonly values?: { readonly value: string; readonly meant?: string };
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

/** An address, or a range of them like 10.20.4.0/24. */
export function checkHost(typed: string): Objection | undefined {
  const [address = '', length, ...rest] = typed.trim().split('/');
  const isRange = length === undefined || (/^\d{1,2}$/.test(length) && Number(length) <= 32);
  return numbersOf(address) && isRange && rest.length === 0 ? undefined : { id: 'Address.noHost', values: { value: typed.trim() } };
}
