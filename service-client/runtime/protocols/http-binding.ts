/** Where the members of the REST protocols travel: in the path, the query, the headers, the status, or else in the body. */
import { type ModelDocument, memberOf, type OperationNode, resolve, type ShapeNode } from '../documents.ts';
import { InputError } from '../errors.ts';
import type { HttpAnswer } from '../http.ts';
import { readingAnswer, within } from '../misfit.ts';
import { isRecord, setMember } from '../record.ts';
import { encode, readText, writeText } from '../text-values.ts';
import { queryFor } from '../unnamed.ts';
import type { AnswerRules } from '../xml-values.ts';

/**
 * What `bindInput` makes of an input, ready for a protocol to write the body.
 */
interface BoundInput {
  /** The path and the query. */
  readonly target: string;
  /**
   * Names are in lower case, so that two spellings of one header meet in the same key.
   */
  readonly headers: Record<string, string>;
  /**
   * Members without a place elsewhere, still under their own names and with their values
   * unwritten.
   */
  readonly body: Record<string, unknown>;
}

/**
 * Sorts each value by the location of its member, and fills the path last, when all labels are
 * known. Absent members must have been left out before, because every value found here is written.
 */
export function bindInput(
  model: ModelDocument,
  { http, input = {} }: OperationNode,
  values: Readonly<Record<string, unknown>>,
): BoundInput {
  const structure = resolve(model, input);
  // A GET without a body takes what the document does not name in its query.
  const readsQuery = http?.method === 'GET' && Object.values(structure.members ?? {}).every(({ location }) => location);
  // The URI may bring a query of its own: "/crates?list" gives the path "/crates" and "list",
  // which then stands before the parameters of the input.
  const [path = '', fixedQuery] = http?.requestUri.split('?') ?? [];
  const query = fixedQuery ? [fixedQuery] : [];
  const labels: Record<string, { readonly name: string; readonly text: string }> = {};
  const headers: Record<string, string> = {};
  const body = {};
  for (const [name, value] of Object.entries(values)) {
    // A name that yields neither a member nor a parameter has no location and falls through to the
    // body.
    const member = memberOf(structure, name) ?? (readsQuery ? parameterFor(model, name, values) : undefined);
    const shape = resolve(model, member);
    const { location, locationName = '' } = shape;
    // Kept under the name that the path uses, while errors need the name that the caller knows.
    if (location === 'uri') labels[locationName] = { name, text: writeText(shape, value, 'iso8601') };
    else if (location === 'querystring') query.push(...writeQuery(model, shape, locationName, value));
    else if (location === 'header') headers[locationName.toLowerCase()] = writeHeader(model, shape, name, value);
    else if (location === 'headers') {
      for (const [key, text] of Object.entries(value as object)) {
        const header = (locationName + key).toLowerCase();
        if (!/^[\w!#$%&'*+.^`|~-]+$/.test(header)) throw new InputError(`Input: ${name} has a name that no header can have.`);
        // With the prefix `X-Note-`, the keys "a" and "A" both become "x-note-a", and the second
        // would silently replace the first.
        if (Object.hasOwn(headers, header)) throw new InputError(`Input: ${name} has names that differ only in the case of letters.`);
        headers[header] = writeHeader(model, {}, name, text);
      }
    } else setMember(body, name, value);
  }
  // Matches `{Id}` as well as the greedy `{Path+}`. A label without a value gets an empty text, so
  // `writeLabel` reports it as missing instead of leaving a gap in the path.
  const filled = path.replace(/\{([^}+]+)(\+?)\}/g, (_, label, greedy) =>
    writeLabel(labels[label] ?? { name: label, text: '' }, greedy !== ''),
  );
  return { target: query.length > 0 ? `${filled}?${query.join('&')}` : filled, headers, body };
}

/** A query parameter that the document does not name for this operation. */
const parameterFor = (model: ModelDocument, name: string, values: Readonly<Record<string, unknown>>): ShapeNode | undefined =>
  queryFor(model, name, values) ?? (isFlat(values[name]) ? { location: 'querystring', locationName: name } : undefined);

/**
 * A list with a record anywhere inside is not flat, as a query parameter has no form for it.
 */
const isFlat = (value: unknown): boolean => (Array.isArray(value) ? value.every(isFlat) : !isRecord(value));

/** A value never leaves its place in the path: only that of a greedy label may hold several segments. */
function writeLabel({ name, text }: { readonly name: string; readonly text: string }, isGreedy: boolean): string {
  if (text === '') throw new InputError(`Input: ${name} is missing.`);
  // With "a/b", a greedy label gives two segments joined by a slash again. Any other label gives
  // one, whose slash is encoded along with the rest.
  const segments = isGreedy ? text.split('/') : [text];
  // URL parsers resolve such segments: "/files/a/../../b" would become "/b".
  if (segments.some((segment) => segment === '.' || segment === '..')) {
    throw new InputError(`Input: ${name} has a part "." or "..", which would lead to another place.`);
  }
  return segments.map(encode).join('/');
}

/** A list is a parameter for each item, a map one for each key. */
function writeQuery(model: ModelDocument, shape: ShapeNode, name: string, value: unknown): string[] {
  // `Tags` with "a" and "b" becomes `Tags=a` and `Tags=b`, and an empty list leaves no trace. A
  // list that travels as JSON stays whole.
  if (Array.isArray(value) && !shape.jsonvalue) return value.flatMap((item) => writeQuery(model, resolve(model, shape.member), name, item));
  // The keys take the place of the map's own name, and a list under a key repeats that key.
  if (shape.type === 'map')
    return Object.entries(value as object).flatMap(([key, item]) => writeQuery(model, resolve(model, shape.value), key, item));
  return [`${encode(name)}=${encode(writeText(shape, value, 'iso8601'))}`];
}

function writeHeader(model: ModelDocument, shape: ShapeNode, name: string, value: unknown): string {
  const item = resolve(model, shape.member);
  const texts = Array.isArray(value) && !shape.jsonvalue ? value.map((one) => writeText(item, one, 'httpDate')) : undefined;
  // Items are joined with commas and a reader splits them there, so "a" and "b,c" would arrive as
  // three.
  if (texts?.some((one) => one.includes(','))) throw new InputError(`Input: ${name} travels in a header, where no item can hold a comma.`);
  const text = texts?.join(', ') ?? writeText(shape, value, 'httpDate');
  // JSON has a form of its own for what a header cannot carry.
  const carried = shape.jsonvalue
    ? text.replace(/[\t\r\n]/g, ' ').replace(/[^ -~]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
    : text;
  if (/[^\t -~]/.test(carried)) throw new InputError(`Input: ${name} travels in a header and can hold only letters and signs of ASCII.`);
  return carried;
}

/** Reads the members of an answer that do not travel in its body. */
export function readBoundMembers(
  model: ModelDocument,
  members: { readonly [name: string]: ShapeNode },
  { status, headers }: HttpAnswer,
  { onMisfit }: AnswerRules,
) {
  const result: Record<string, unknown> = {};
  // Goes by the members of the document, so headers that no member claims are passed over, as are
  // members that travel in the body.
  for (const [name, member] of Object.entries(members)) {
    const shape = resolve(model, member);
    const { location, locationName = '' } = shape;
    const prefix = locationName.toLowerCase();
    if (location === 'statusCode') result[name] = status;
    else if (location === 'headers') {
      // From "x-note-a" the prefix is cut and "a" remains. The result is an empty record if no
      // header matches.
      const found = Object.entries(headers).filter(([header]) => header.startsWith(prefix));
      result[name] = Object.fromEntries(found.map(([header, text]) => [header.slice(prefix.length), String(text)]));
    } else if (location === 'header' && headers[prefix] !== undefined) {
      const text = String(headers[prefix]);
      // The lenient reading gives the raw text, even where a list or a number was expected.
      result[name] = readingAnswer((isLenient) => (isLenient ? text : readHeader(model, shape, name, text)), onMisfit);
    }
  }
  return result;
}

function readHeader(model: ModelDocument, shape: ShapeNode, name: string, text: string) {
  try {
    if (!shape.member) return readText(shape, text);
    const item = resolve(model, shape.member);
    // Undoes the joining of `writeHeader`; trimming removes the space after each comma.
    return text.split(',').map((part) => readText(item, part.trim()));
  } catch (error) {
    // Names the member but not the item, even when one part of a list is at fault.
    throw within(name, error);
  }
}
