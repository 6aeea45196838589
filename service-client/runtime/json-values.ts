import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { Misfit, readingAnswer, within, wrongType } from './misfit.ts';
import { isSecretMap } from './sensitive.ts';
import { readBase64, readJsonText, readTime, writeBase64 } from './text-values.ts';

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Unlike an assignment, this cannot change an object's prototype. */
export function setMember(target: Record<string, unknown>, name: string, value: unknown) {
  if (name === '__proto__') Object.defineProperty(target, name, { value, enumerable: true, configurable: true, writable: true });
  else target[name] = value;
}

/** Turns a value that fits its shape into what stands in a JSON body. */
export function writeJson(model: ModelDocument, use: ShapeNode | undefined, value: unknown): unknown {
  if (typeof value !== 'object' && !use?.jsonvalue) return value;
  if (!use) return value;
  const shape = resolve(model, use);
  if (shape.jsonvalue) return JSON.stringify(value);
  if (shape.document) return value;
  if (value instanceof Date) return shape.timestampFormat === 'iso8601' ? value.toISOString() : value.getTime() / 1000;
  if (value instanceof Uint8Array) return writeBase64(value);
  if (Array.isArray(value)) return value.map((item) => writeJson(model, shape.member, item));
  const written = {};
  for (const [name, item] of Object.entries(value as object)) {
    const member = shape.type === 'map' ? shape.value : shape.members?.[name];
    setMember(written, (shape.members && member?.locationName) || name, writeJson(model, member, item));
  }
  return written;
}

/** Turns what stands in a JSON body into the value that callers get. */
export const readJson = (model: ModelDocument, use: ShapeNode, value: unknown): unknown => readingAnswer(() => readerOf(model, use)(value));

type Read = (value: unknown) => unknown;

/** A shape is looked through once: most of a large answer is texts and numbers, which only need a look at their type. */
const readers = new WeakMap<ShapeNode, Read>();

function readerOf(model: ModelDocument, use: ShapeNode): Read {
  const known = readers.get(use);
  if (known) return known;
  // Stands in for the reader while a shape that holds itself is looked through.
  readers.set(use, (value) => (readers.get(use) as Read)(value));
  const reader = makeReader(model, resolve(model, use));
  readers.set(use, reader);
  return reader;
}

function makeReader(model: ModelDocument, shape: ShapeNode): Read {
  if (shape.document) return (value) => value;
  if (shape.jsonvalue) return readJsonText;
  const { type = 'string' } = shape;
  if (type === 'structure') return structureReader(model, shape);
  if (type === 'list') return listReader(readerOf(model, shape.member as ShapeNode));
  if (type === 'map') return mapReader(readerOf(model, shape.value as ShapeNode), isSecretMap(model, shape));
  if (type === 'timestamp') return readTime;
  if (type === 'blob') return readBase64;
  const expected = type === 'string' || type === 'boolean' ? type : 'number';
  return (value) => {
    const found = typeof value;
    if (found !== expected) throw wrongType(type);
    return value;
  };
}

/** The parsed text belongs to the reader, so values are changed in place. */
function structureReader(model: ModelDocument, { members = {}, union }: ShapeNode): Read {
  const fields = new Map(Object.entries(members).map(([name, member]) => [member.locationName ?? name, readerOf(model, member)]));
  const names = new Map(Object.entries(members).flatMap(([name, { locationName }]) => (locationName ? [[locationName, name]] : [])));
  return (value) => {
    if (!isObject(value)) throw wrongType('structure');
    let key = '';
    try {
      for (key in value) {
        const item = value[key];
        const read = fields.get(key);
        if (item === null) delete value[key];
        else if (read) replace(value, key, item, read(item));
      }
    } catch (error) {
      throw within(key, error);
    }
    if (union && Object.keys(value).length > 1) throw new Misfit(`has more than one of ${Object.keys(members).join(', ')}.`);
    return names.size === 0 ? value : Object.fromEntries(Object.entries(value).map(([name, item]) => [names.get(name) ?? name, item]));
  };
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
    try {
      for (; index < value.length; index++) replace(value, index, value[index], read(value[index]));
    } catch (error) {
      throw within(`[${index}]`, error);
    }
    return value;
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
