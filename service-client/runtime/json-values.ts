import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { Misfit, within, withoutPlace, wrongType } from './misfit.ts';
import { isObject, isPresent, setMember } from './record.ts';
import { hasSecretKeys } from './sensitive.ts';
import { readBase64, readJsonText, readText, readTime, writeBase64, writeJsonText } from './text-values.ts';
import { checkGuess, memberFor, memberUnder, surveyOf } from './unnamed.ts';

/** Writes a value that fits its shape as it stands in a JSON body. */
export function writeJson(model: ModelDocument, use: ShapeNode | undefined, value: unknown): string {
  const shape = resolve(model, use);
  if (shape.jsonvalue) return JSON.stringify(writeJsonText(value));
  if (typeof value === 'bigint') return String(value);
  if (typeof value !== 'object' || value === null || shape.document) return JSON.stringify(value);
  if (value instanceof Date) {
    const format = use ? shape.timestampFormat : surveyOf(model).timeFormat;
    return format === 'iso8601' ? JSON.stringify(value) : String(value.getTime() / 1000);
  }
  if (value instanceof Uint8Array) return `"${writeBase64(value)}"`;
  if (Array.isArray(value)) return `[${value.map((item) => writeJson(model, shape.member, item)).join()}]`;
  const members = Object.entries(value).map(([name, item]) => {
    if (shape.type === 'map') return `${JSON.stringify(name)}:${writeJson(model, shape.value, item)}`;
    const member = memberFor(model, shape, name, value);
    return `${JSON.stringify(member?.locationName ?? name)}:${writeJson(model, member, item)}`;
  });
  return `{${members.join()}}`;
}

/**
 * Turns what stands in a JSON body into the value that callers get. Values are changed in place, also when one of them does not fit.
 * A lenient reader passes on what does not fit, but for the value itself.
 */
export const readJson = (model: ModelDocument, use: ShapeNode, value: unknown, isLenient: boolean): unknown =>
  readerOf(model, use, isLenient ? lenientReaders : strictReaders)(value);

type Read = (value: unknown) => unknown;

/** A shape is looked through once: most of a large answer is texts and numbers, which only need a look at their type. */
type Readers = WeakMap<ShapeNode, Read>;
const strictReaders: Readers = new WeakMap();
const lenientReaders: Readers = new WeakMap();
/** Lenient ones for forms that are only a guess. */
const guessReaders: Readers = new WeakMap();

function readerOf(model: ModelDocument, use: ShapeNode, readers: Readers): Read {
  const known = readers.get(use);
  if (known) return known;
  // Stands in for the reader while a shape that holds itself is looked through.
  readers.set(use, (value) => (readers.get(use) as Read)(value));
  const shape = resolve(model, use);
  const plain = makeReader(model, shape, readers);
  const careful = readers === guessReaders ? (value: unknown) => checkGuess(value, plain(value)) : plain;
  const reader = shape.sensitive ? discreet(careful) : careful;
  readers.set(use, reader);
  return reader;
}

/** Reads what a value holds. */
function innerReaderOf(model: ModelDocument, use: ShapeNode, readers: Readers): Read {
  const read = readerOf(model, use, readers);
  if (readers === strictReaders) return read;
  return (value) => {
    const result = readIfFitting(read, value);
    return result === undefined ? value : result;
  };
}

/** Undefined where the value does not fit. */
function readIfFitting(read: Read, value: unknown): unknown {
  try {
    return read(value);
  } catch (error) {
    if (error instanceof Misfit) return undefined;
    throw error;
  }
}

const discreet =
  (read: Read): Read =>
  (value) => {
    try {
      return read(value);
    } catch (error) {
      throw withoutPlace(error);
    }
  };

function makeReader(model: ModelDocument, shape: ShapeNode, readers: Readers): Read {
  if (shape.document) return (value) => value;
  if (shape.jsonvalue) return readJsonText;
  const { type = 'string' } = shape;
  if (type === 'structure') return structureReader(model, shape, readers);
  if (type === 'list') return listReader(innerReaderOf(model, shape.member as ShapeNode, readers));
  if (type === 'map') return mapReader(innerReaderOf(model, shape.value as ShapeNode, readers), hasSecretKeys(model, shape));
  if (type === 'timestamp') return readTime;
  if (type === 'blob') return readBase64;
  if (type === 'integer' || type === 'long') return plainReader(shape, Number.isInteger);
  if (type === 'float' || type === 'double') return plainReader(shape, Number.isFinite);
  return type === 'boolean' ? plainReader(shape, (value) => typeof value === type) : readString;
}

/** Most of an answer is texts, so they have a reader of their own that is quicker. */
function readString(value: unknown) {
  if (typeof value !== 'string') throw wrongType('string');
  return value;
}

/** Some peers write numbers and truth values as texts, and what JSON has no number for comes in no other way. */
const plainReader =
  (shape: ShapeNode, fits: (value: unknown) => boolean): Read =>
  (value) => {
    if (fits(value)) return value;
    if (typeof value !== 'string') throw wrongType(String(shape.type));
    return readText(shape, value);
  };

/** The parsed text belongs to the reader, so values are changed in place. */
function structureReader(model: ModelDocument, shape: ShapeNode, readers: Readers): Read {
  const { members = {}, union } = shape;
  const inBody = Object.entries(members).filter(([, { location }]) => !location);
  const fields = new Map(inBody.map(([name, member]) => [member.locationName ?? name, innerReaderOf(model, member, readers)]));
  const names = new Map(inBody.flatMap(([name, { locationName }]) => (locationName ? [[locationName, name]] : [])));
  return (value) => {
    if (!isObject(value)) throw wrongType('structure');
    let key = '';
    let unnamed: string[] | undefined;
    try {
      for (key in value) {
        const item = value[key];
        const read = fields.get(key);
        if (item === null) delete value[key];
        else if (read) replace(value, key, item, read(item));
        else {
          unnamed ??= [];
          unnamed.push(key);
        }
      }
    } catch (error) {
      throw within(key, error);
    }
    if (union && readers === strictReaders && Object.keys(value).length > 1) {
      throw new Misfit(`has more than one of ${Object.keys(members).join(', ')}.`);
    }
    const allNames = unnamed ? new Map([...names, ...readUnnamed(model, shape, value, unnamed)]) : names;
    return allNames.size === 0 ? value : rename(value, allNames);
  };
}

/** Reads members that the document does not name in this record, and gives the names that they have elsewhere. */
function readUnnamed(model: ModelDocument, shape: ShapeNode, value: Record<string, unknown>, keys: readonly string[]) {
  const names = new Map<string, string>();
  const taken = new Set(Object.keys(value));
  for (const key of keys) {
    const elsewhere = memberUnder(model, shape, key, (name) => taken.has(name));
    const read = elsewhere && readIfFitting(readerOf(model, elsewhere.use, guessReaders), value[key]);
    if (elsewhere && read !== undefined && elsewhere.name !== key) {
      names.set(key, elsewhere.name);
      taken.add(elsewhere.name);
    }
    setMember(value, key, read === undefined ? readUnknown(model, value[key]) : read);
  }
  return names;
}

/** What the document names nowhere may hold records whose members it names elsewhere. */
function readUnknown(model: ModelDocument, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => readUnknown(model, item));
  return isObject(value) ? readerOf(model, surveyOf(model).record, guessReaders)(value) : value;
}

/** What the document does not name may bear the name of a member that it does: the member counts. */
function rename(value: Record<string, unknown>, names: ReadonlyMap<string, string>) {
  const entries = Object.entries(value);
  const unnamed = entries.filter(([name]) => !names.has(name));
  return Object.fromEntries([...unnamed, ...entries.filter(([name]) => names.has(name)).map(([name, item]) => [names.get(name), item])]);
}

/** Most values stay what they are, and a look is much cheaper than an assignment. */
function replace<Place extends PropertyKey>(target: { [place in Place]: unknown }, place: Place, value: unknown, converted: unknown) {
  if (converted !== value) target[place] = converted;
}

const listReader =
  (read: Read): Read =>
  (value) => {
    if (!Array.isArray(value)) throw wrongType('list');
    let index = 0;
    let hasGaps = false;
    try {
      for (; index < value.length; index++) {
        if (value[index] === null) hasGaps = true;
        else replace(value, index, value[index], read(value[index]));
      }
    } catch (error) {
      throw within(`[${index}]`, error);
    }
    // Like a member that is null, an item that is null is not there.
    return hasGaps ? value.filter(isPresent) : value;
  };

const mapReader =
  (read: Read, hidesKeys: boolean): Read =>
  (value) => {
    if (!isObject(value)) throw wrongType('map');
    let key = '';
    try {
      for (key in value) {
        if (value[key] === null) delete value[key];
        else setMember(value, key, read(value[key]));
      }
    } catch (error) {
      throw within(hidesKeys ? '***' : key, error);
    }
    return value;
  };
