import { type ModelDocument, memberOf, resolve, type ShapeNode } from './documents.ts';
import { isRecord } from './record.ts';
import { writeBase64 } from './text-values.ts';

const mask = '***';

/** Shorter texts that the document does not name stay in error messages: they could be any word. */
const tellingLength = 8;

/** Members that hold a secret although no document marks them. */
const secretName =
  /(password|privatekey|secret(access)?key|apikey|keyvalue|samlassertion|clientsecret|^(secret|sshkey|token)|(access|auth|connection|grafana|hec|id|participant|refresh|secret|security|session)token)$/i;

/**
 * A value as it may be logged: what the document marks as sensitive is masked, and so is what it does not name.
 * `onSecret` is told each text that was masked.
 */
export function masked(model: ModelDocument, use: ShapeNode | undefined, value: unknown, onSecret: (secret: string) => void): unknown {
  const shape = use && resolve(model, use);
  if (shape?.streaming) return mask;
  if (!shape || shape.sensitive || (shape.type === 'map' && hasSecretKeys(model, shape))) {
    for (const text of textsIn(model, shape, value)) if (shape || text.length >= tellingLength) onSecret(text);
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

/**
 * `text` without the secrets of a call: a service may repeat in its message what it was given. `onlyWords`: for a code, in which a secret like
 * "validation" may be a part of what it says.
 */
export function withoutSecrets(text: string, secrets: Iterable<string>, { onlyWords = false } = {}): string {
  const longestFirst = [...secrets].sort((one, other) => other.length - one.length);
  return longestFirst.reduce((shown, secret) => shown.replace(patternOf(secret, onlyWords), mask), text);
}

/** Finds a secret as it is, and as it stands in JSON or XML. A very short one could be a part of any word, or a word itself. */
function patternOf(secret: string, onlyWords: boolean): RegExp {
  const pattern = secret.replace(/[^a-z\d]/giu, (character) => `(?:${formsOf(character).map(escapeForPattern).join('|')})`);
  const isShort = secret.length < 5;
  return new RegExp(isShort || onlyWords ? `(?<![\\p{L}\\p{N}])${pattern}(?![\\p{L}\\p{N}])` : pattern, isShort ? 'gu' : 'giu');
}

const entities: { readonly [character: string]: string } = { '&': 'amp', '<': 'lt', '>': 'gt', '"': 'quot', "'": 'apos' };

function formsOf(character: string): readonly string[] {
  const code = Number(character.codePointAt(0));
  const inHex = code.toString(16);
  const inJson = character
    .split('')
    .map((unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
    .join('');
  const inXml = [entities[character], `#${code}`, `#x${inHex}`, `#x${inHex.toUpperCase()}`].map((name) => `&${name};`);
  return [character, JSON.stringify(character).slice(1, -1), `\\${character}`, inJson, inJson.toUpperCase().replaceAll('U', 'u'), ...inXml];
}

const escapeForPattern = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');

export const hasSecretKeys = (model: ModelDocument, { key = {} }: ShapeNode): boolean => resolve(model, key).sensitive === true;

/** All texts in a secret value. The keys of a map are such texts, the names of members are not. */
function textsIn(model: ModelDocument, use: ShapeNode | undefined, value: unknown): string[] {
  if (['string', 'number', 'bigint'].includes(typeof value)) return value === '' ? [] : [String(value)];
  if (value instanceof Uint8Array) return value.length === 0 ? [] : [writeBase64(value)];
  const shape = resolve(model, use);
  if (Array.isArray(value)) return value.flatMap((item) => textsIn(model, shape.member, item));
  if (!isRecord(value)) return [];
  const keys = shape.type === 'map' ? Object.keys(value) : [];
  return [...keys, ...Object.entries(value).flatMap(([name, item]) => textsIn(model, memberOf(shape, name) ?? shape.value, item))];
}
