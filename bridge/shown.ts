import { isRecord } from '../service-client/runtime/record.ts';
import type { Shown } from './contract.ts';

/**
 * An answer as the page gets it. Numbers that are none, like the text "NaN", are left out: nobody knows them. `ahead`: by how many milliseconds the
 * clock that its times are from is ahead of this computer's, with which the page compares them.
 */
export function shown<Value>(value: Value, ahead?: number): Shown<Value>;
export function shown(value: unknown, ahead = 0): unknown {
  if (value instanceof Date) return new Date(value.getTime() - ahead);
  if (typeof value === 'bigint') return Number(value);
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
  if (Array.isArray(value)) return value.map((item) => shown(item, ahead));
  return isRecord(value) ? Object.fromEntries(Object.entries(value).map(([name, item]) => [name, shown(item, ahead)])) : value;
}
