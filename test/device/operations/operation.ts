/** What all operations are made of. */
import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import type { Device } from '../types.ts';
import { type Answer, jsonAnswer, Refusal } from '../wire.ts';
import { translate } from '../words.ts';

/**
 * The input arrives unchecked, so an entry either comes from `operation` or calls `read` on it
 * itself before using any of it.
 */
export type Operations = Record<string, (input: object, device: Device) => Answer>;

export const text = z.string();
export const optionalText = text.optional();
export const optionalTexts = z.array(text).optional();
export const optionalFlag = z.boolean().optional();
/**
 * Only digits pass as a token and only positive numbers as a limit, so `page` can turn both into
 * offsets without meeting NaN or a page that does not move on.
 */
export const paging = { MaxResults: z.int().positive().optional(), NextToken: text.regex(/^\d+$/).optional() };
export const challenge = { AuthenticationChallenge: z.record(text, text) };
export const material = { ManifestSecret: text, ...challenge };

/** `members` are all that it takes. `run` gives the members of the answer, if there are any. */
export function operation<Members extends z.ZodRawShape>(
  members: Members,
  run: (input: ReturnType<typeof read<Members>>, device: Device) => object | undefined,
) {
  // Input is translated before it is checked and output after `run` is done, so `members` and
  // `run` know one vocabulary whatever the language. A `run` that returns nothing is answered with
  // an empty object.
  return (input: object, device: Device) => {
    const { language } = device.state;
    const output = run(read(members, language ? translate(input, language, true) : input), device) ?? {};
    return jsonAnswer(200, language ? translate(output, language) : output);
  };
}

export function read<Members extends z.ZodRawShape>(members: Members, input: object) {
  // A strict object refuses members that it does not know instead of dropping them. An operation
  // must therefore declare even those that it accepts and ignores.
  const result = z.strictObject(members).safeParse(input);
  if (result.success) return result.data;
  const reasons = result.error.issues.map(({ path, message }) => [...path, message].join(': '));
  throw new Refusal('BadRequestException', reasons.join('; '));
}

export function find<Name extends string, Entry extends { [name in Name]: string }>(
  entries: readonly Entry[],
  name: Name,
  value: string | undefined,
) {
  // The entry itself is returned, not a copy, and callers write to it to change the state. An
  // undefined `value` equals no string, so leaving out an optional id ends in the refusal below.
  const found = entries.find((entry) => entry[name] === value);
  if (!found) throw new Refusal('NotFoundException', `Nothing here has the ${name} ${value}.`);
  return found;
}

/**
 * With 5 entries, a limit of 2 and the token "2", `end` is 4 and the answer holds the third and
 * fourth entries with the token "4". The next call reaches 6, which is past the end, so it gives
 * the last entry and no token.
 */
export function page(name: string, entries: readonly unknown[], { MaxResults = entries.length, NextToken = '0' }) {
  const end = Number(NextToken) + MaxResults;
  return { [name]: entries.slice(Number(NextToken), end), NextToken: end < entries.length ? String(end) : undefined };
}

type Material = Device['unlockMaterial'];

export function checkMaterial(given: Material, { unlockMaterial }: Device) {
  // The comparison goes by content, so the order of the challenge's members does not matter, but
  // one too many or too few does.
  if (isDeepStrictEqual(given, unlockMaterial)) return;
  // Real devices are as careless with what they were given.
  const secrets = [given.ManifestSecret, ...Object.values(given.AuthenticationChallenge)];
  throw new Refusal('WrongUnlockMaterialException', `This device is not unlocked by ${secrets.join(', ')}.`);
}

export function checkChallenge(given: Pick<Material, 'AuthenticationChallenge'>, { unlockMaterial }: Device) {
  if (isDeepStrictEqual(given.AuthenticationChallenge, unlockMaterial.AuthenticationChallenge)) return;
  throw new Refusal('WrongUnlockMaterialException', 'The authentication challenge is not the one of this device.');
}
