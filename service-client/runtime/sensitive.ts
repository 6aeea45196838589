import { type ModelDocument, memberOf, resolve, type ShapeNode } from './documents.ts';
import { isRecord } from './record.ts';
import { writeBase64 } from './text-values.ts';

const mask = '***';

/** Shorter texts that the document does not name stay in error messages: they could be any word. */
const tellingLength = 8;

/** Members that hold a secret although no document marks them. */
const secretName = /(password|privatekey|secret(access)?key|keyvalue|(access|auth|id|refresh|security|session)token)$/i;

/**
 * A value as it may be logged: what the document marks as sensitive is masked, and so is what it does not name.
 * `onSecret` is told each text that was masked.
 */
export function masked(model: ModelDocument, use: ShapeNode | undefined, value: unknown, onSecret: (secret: string) => void): unknown {
  const shape = use && resolve(model, use);
  if (shape?.streaming) return mask;
  if (!shape || shape.sensitive || (shape.type === 'map' && hasSecretKeys(model, shape))) {
    for (const text of textsIn(value)) if (shape || text.length >= tellingLength) onSecret(text);
    return mask;
  }
  const inner = (part: ShapeNode | undefined, item: unknown) => masked(model, part, item, onSecret);
  if (Array.isArray(value)) return value.map((item) => inner(shape.member, item));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => {
      const isSecret = typeof item === 'string' && secretName.test(name);
      return [name, inner(isSecret ? { sensitive: true } : (memberOf(shape, name) ?? shape.value), item)];
    }),
  );
}

/** `text` without the secrets of a call: a service may repeat in its message what it was given. */
export function withoutSecrets(text: string, secrets: Iterable<string>): string {
  const longestFirst = [...secrets].sort((one, other) => other.length - one.length);
  return longestFirst.reduce((shown, secret) => shown.replaceAll(secret, mask), text);
}

export const hasSecretKeys = (model: ModelDocument, { key = {} }: ShapeNode): boolean => resolve(model, key).sensitive === true;

/** `around` are the values that hold this one: a value may hold itself. */
function textsIn(value: unknown, around: readonly unknown[] = []): string[] {
  if (typeof value === 'string' || typeof value === 'number') return value === '' ? [] : [String(value)];
  if (value instanceof Uint8Array) return value.length === 0 ? [] : [writeBase64(value)];
  if (around.includes(value)) return [];
  const inner = (item: unknown) => textsIn(item, [...around, value]);
  if (Array.isArray(value)) return value.flatMap(inner);
  return isRecord(value) ? Object.entries(value).flat().flatMap(inner) : [];
}
