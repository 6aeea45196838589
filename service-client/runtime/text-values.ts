import { isTooDeep } from './depth.ts';
import type { ShapeNode } from './documents.ts';
import { Misfit, wrongType } from './misfit.ts';

/** How single values stand in texts: in headers, queries, forms and XML. */

export type TimeFormat = 'iso8601' | 'unixTimestamp' | 'httpDate';

/** `format` is how times stand at this place unless the document says otherwise. */
export function writeText(shape: ShapeNode, value: unknown, format: TimeFormat): string {
  if (shape.jsonvalue) return writeJsonText(value);
  if (value instanceof Uint8Array) return writeBase64(value);
  if (!(value instanceof Date)) return String(value ?? '');
  const asked = shape.timestampFormat ?? format;
  if (asked === 'unixTimestamp') return String(value.getTime() / 1000);
  return asked === 'httpDate' ? value.toUTCString() : value.toISOString();
}

/** A text that is an object or a list in JSON already, like a policy from a file, stays as it is. */
export function writeJsonText(value: unknown): string {
  if (typeof value === 'string' && /^\s*[{[]/.test(value) && isJson(value)) return value;
  return JSON.stringify(value);
}

function isJson(text: string) {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

const wholeNumber = (text: string) => (/^[-+]?\d+$/.test(text) ? exact(text) : undefined);
const exact = (text: string) => (Number.isSafeInteger(Number(text)) ? Number(text) : BigInt(text));
const anyNumber = (text: string) => (/^([-+]?(\d+\.?\d*|\.\d+)([eE][-+]?\d+)?|NaN|-?Infinity)$/.test(text) ? Number(text) : undefined);

const readers: { readonly [type: string]: (text: string) => unknown } = {
  string: (text) => text,
  boolean: (text) => (text === 'true' ? true : text === 'false' ? false : undefined),
  integer: wholeNumber,
  long: wholeNumber,
  float: anyNumber,
  double: anyNumber,
  timestamp: readTime,
  blob: (text) => readBase64(text.replace(/\s/g, '')),
};

export function readText({ type = 'string', jsonvalue }: ShapeNode, text: string): unknown {
  if (jsonvalue) return readJsonText(text);
  const value = readers[type]?.(type === 'string' ? text : text.trim());
  if (value === undefined) throw wrongType(type);
  return value;
}

export function readJsonText(text: unknown): unknown {
  try {
    const value = typeof text === 'string' ? parseExactly(text) : undefined;
    if (value !== undefined && !isTooDeep(value)) return value;
  } catch {
    // The parser's own message repeats a piece of the text.
  }
  throw new Misfit('holds no JSON text that can be read.');
}

/** Of valid JSON: texts, and numbers. */
const textOrNumber = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;

/** Parses JSON. A whole number that would not be exact as a number becomes a text of its digits. */
export function parseExactly(text: string): unknown {
  const value = JSON.parse(text);
  if (!/[-:,[\s]\d{16}/.test(text)) return value;
  return JSON.parse(
    text.replace(textOrNumber, (token) => (/^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token)),
  );
}

const isoTime = /^\d{4}-\d\d-\d\d([T ]\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[-+]\d\d:?\d\d)?)?$/;
const httpDate = /^[A-Z][a-z]{2}, \d{1,2} [A-Z][a-z]{2} \d{4} \d\d:\d\d:\d\d (GMT|[-+]\d{4})$/;

/** A time is a number of seconds, also as a text, or a text with a date. */
export function readTime(value: unknown): Date {
  const seconds = typeof value === 'string' ? anyNumber(value) : value;
  const time = new Date(typeof seconds === 'number' ? seconds * 1000 : millisecondsOf(value));
  if (Number.isNaN(time.getTime())) throw wrongType('timestamp');
  return time;
}

/** The parser of dates makes something of nearly every text, and takes one without a zone for local time. */
function millisecondsOf(value: unknown): number {
  const text = String(value);
  if (httpDate.test(text)) return Date.parse(text);
  const [whole, time, , , zone] = isoTime.exec(text) ?? [];
  if (!whole) return Number.NaN;
  return Date.parse(time && !zone ? `${text}Z` : text);
}

export const writeBase64 = (bytes: Uint8Array) => Buffer.from(bytes.buffer, bytes.byteOffset, bytes.byteLength).toString('base64');

export function readBase64(value: unknown): Uint8Array {
  if (typeof value === 'string') {
    const bytes = Buffer.from(value, 'base64');
    const length = value.replace(/={1,2}$/, '').length;
    // The decoder skips what is no base64, which would leave other bytes than were sent.
    if (length % 4 !== 1 && bytes.length === Math.floor((length * 3) / 4)) return new Uint8Array(bytes);
  }
  throw wrongType('blob');
}

/** Writes a text for a path, a query or a form: only letters, digits and "-._~" stay as they are. */
export const encode = (text: string) =>
  /^[\w.~-]*$/.test(text)
    ? text
    : encodeURIComponent(text).replace(/[!'()*]/g, (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`);
