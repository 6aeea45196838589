import { isPresent, setMember } from './record.ts';

type Members = { readonly [name: string]: unknown };

// biome-ignore lint/suspicious/noExplicitAny: whoever writes the function knows the value
type Value = any;

/** True, or what is true of a value, lets it through. Where no filter is given, all but absent values and null pass. */
export type Filter = boolean | ((value: Value) => boolean);

/** How a member comes from the source: `[]` copies the one of the same name, a function changes it on the way. */
export type Picking =
  | ((value: Value) => unknown)
  | readonly [filter?: Filter | undefined, change?: ((value: Value) => unknown) | undefined, sourceName?: string];

/** Fills a record with values as they are, and with `[filter, value]`, where the value may be a function that makes it. */
export function assignMembers(instructions: Members): Record<string, unknown>;
export function assignMembers<Target extends object>(target: Target, instructions: Members): Target;
/** Fills the target with values that all stand under one filter. */
export function assignMembers<Target extends object>(target: Target, filter: Filter, values: Members): Target;
export function assignMembers(first: object, second?: Members | Filter, values?: Members): object {
  if (values) return fill(first, underFilter(second as Filter, values));
  return second ? fill(first, second as Members) : fill({}, first as Members);
}

const underFilter = (filter: Filter, values: Members): Members =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => {
      if (Array.isArray(value)) return [name, value];
      return [name, [filter, typeof value === 'function' ? value() : value]];
    }),
  );

function fill(target: object, instructions: Members) {
  const set = (name: string, value: unknown) => setMember(target as Record<string, unknown>, name, value);
  for (const [name, instruction] of Object.entries(instructions)) {
    if (!Array.isArray(instruction)) {
      set(name, instruction);
      continue;
    }
    const [filter, given] = instruction;
    if (typeof given === 'function' && filter !== undefined) {
      // The filter decides whether the function runs at all.
      if (passes(filter, undefined)) set(name, given());
    } else {
      const value = typeof given === 'function' ? given() : given;
      if (passes(filter, value)) set(name, value);
    }
  }
  return target;
}

/** Makes a record of those members of the source that the instructions name, in the order of the instructions. */
export function pickMembers(source: object, instructions: { readonly [name: string]: Picking }): Record<string, unknown> {
  const picked = {};
  for (const [name, instruction] of Object.entries(instructions)) {
    const [filter, change, sourceName = name] = typeof instruction === 'function' ? [undefined, instruction] : instruction;
    const value = (source as Members)[sourceName];
    if (passes(filter, value)) setMember(picked, name, change ? change(value) : value);
  }
  return picked;
}

function passes(filter: Filter | undefined, value: unknown): boolean {
  if (filter === undefined) return isPresent(value);
  return typeof filter === 'function' ? filter(value) : filter;
}
