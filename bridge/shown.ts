import { isRecord } from '../service-client/runtime/record.ts';
import type { Shown } from './contract.ts';

/** An answer as the page gets it. Numbers that are none, like the text "NaN", are left out: nobody knows them. */
export function shown<Value>(value: Value): Shown<Value>;
export function shown(value: unknown): unknown {
  if (typeof value === 'bigint') return Number(value);
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
  if (Array.isArray(value)) return value.map(shown);
  return isRecord(value) ? Object.fromEntries(Object.entries(value).map(([name, item]) => [name, shown(item)])) : value;
}
