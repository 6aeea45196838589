/*
 * Walks an input along its shapes and builds new records and lists from it, while single values
 * and streams are passed on as they are. `prepare` resolves a shape and `prepareShape` picks the
 * way for its type, which calls `prepare` again for what lies inside. A value that does not fit
 * throws a `Misfit`; each level on the way up adds its own step to the place, and `takingInput`
 * turns the result into an `InputError`. `hasForm` uses the same table of types but answers yes or
 * no.
 */
import { randomUUID } from 'node:crypto';
import { type ModelDocument, memberOf, resolve, type ShapeNode } from './documents.ts';
import { Misfit, takingInput, within, withoutPlace, wrongType } from './misfit.ts';
import { isAbsent, isRecord, setMember } from './record.ts';
import { hasSecretKeys } from './sensitive.ts';

/**
 * The input of a call as the protocols may take it: it fits the document, absent members are left out, and idempotency tokens
 * that the caller did not give are filled in.
 */
export const prepareInput = (model: ModelDocument, use: ShapeNode, input: object) =>
  takingInput(() => prepare(model, use, input) as Record<string, unknown>);

const isText = (value: unknown) => typeof value === 'string' && value.isWellFormed();

const isFitting: { readonly [type: string]: (value: unknown) => boolean } = {
  string: isText,
  boolean: (value) => typeof value === 'boolean',
  integer: Number.isSafeInteger,
  // Beyond 2^53 - 1 a number no longer holds every integer exactly, so larger values must come as
  // a bigint.
  long: (value) => Number.isSafeInteger(value) || typeof value === 'bigint',
  float: Number.isFinite,
  double: Number.isFinite,
  // `new Date('never')` is a `Date` too, but its time is NaN.
  timestamp: (value) => value instanceof Date && !Number.isNaN(value.getTime()),
  blob: (value) => value instanceof Uint8Array,
  structure: isRecord,
  map: isRecord,
  list: Array.isArray,
};

/** Whether a value is what its shape wants, apart from what records hold. */
export function hasForm(model: ModelDocument, use: ShapeNode | undefined, value: unknown): boolean {
  const { type = 'string', document, jsonvalue, member } = resolve(model, use);
  if (document || jsonvalue) return isPlainJson(value);
  // A type that the table does not have gives false. The items of a list are checked, the members
  // of a record are not.
  return isFitting[type]?.(value) === true && (!Array.isArray(value) || value.every((item) => hasForm(model, member, item)));
}

/** Times, bytes and very large numbers have a form of their own in each protocol. */
function isPlainJson(value: unknown): boolean {
  if (Array.isArray(value)) return value.every(isPlainJson);
  if (isRecord(value)) return Object.values(value).every(isPlainJson);
  return typeof value !== 'object' && typeof value !== 'bigint';
}

function prepare(model: ModelDocument, use: ShapeNode, value: unknown): unknown {
  const shape = resolve(model, use);
  if (!shape.sensitive) return prepareShape(model, shape, value);
  try {
    return prepareShape(model, shape, value);
  } catch (error) {
    // The place inside is dropped, but callers still add theirs: `{ Hidden: { 4711: 1 } }` is
    // reported as "Hidden does not fit its description."
    throw withoutPlace(error);
  }
}

function prepareShape(model: ModelDocument, shape: ShapeNode, value: unknown): unknown {
  const { type = 'string' } = shape;
  // This stands before the check of the type, since a document may be any JSON value, whatever its
  // shape is called.
  if (shape.document || shape.jsonvalue) return checkJson(value);
  // A stream is handed on unread. `Object(value)` is needed because `in` throws on a primitive
  // such as a text.
  if (shape.streaming && Symbol.asyncIterator in Object(value)) return value;
  if (!isFitting[type]?.(value)) throw wrongType(type);
  if (type === 'structure') return prepareStructure(model, shape, value as Record<string, unknown>);
  if (type === 'map') return prepareMap(model, shape, value as Record<string, unknown>);
  return type === 'list' ? prepareList(model, shape, value as unknown[]) : value;
}

function prepareStructure(model: ModelDocument, shape: ShapeNode, value: Record<string, unknown>) {
  const { members = {}, required = [], union } = shape;
  const prepared: Record<string, unknown> = {};
  for (const name in members) {
    const member = members[name] as ShapeNode;
    const given = value[name];
    if (!isAbsent(given)) {
      try {
        prepared[name] = prepare(model, member, given);
      } catch (error) {
        throw within(name, error);
      }
    } else if (member.idempotencyToken && (isOnlyToken(name) || !required.includes(name))) prepared[name] = randomUUID();
    else if (required.includes(name)) throw new Misfit('is missing.').within(name);
  }
  // A service may be newer than its document, so what the document does not name goes along.
  for (const name of Object.keys(value)) {
    // Members that the document names were handled above; taking them again would undo their
    // preparation.
    if (memberOf(shape, name) || isAbsent(value[name])) continue;
    try {
      setMember(prepared, name, prepareUnknown(value[name]));
    } catch (error) {
      throw within(name, error);
    }
  }
  // Counted after the unknown members are in, so a choice that only a newer service knows is
  // enough. Absent members do not count: `{ Box: {}, Bag: undefined }` has one.
  if (union && Object.keys(prepared).length !== 1) throw new Misfit(`takes exactly one of ${Object.keys(members).join(', ')}.`);
  return prepared;
}

/** By some tokens a service also knows what the call is about: by `QueryExecutionId`, which of the queries to stop. */
const isOnlyToken = (name: string) => /token|request/i.test(name);

function prepareMap(model: ModelDocument, shape: ShapeNode, value: Record<string, unknown>) {
  const prepared: Record<string, unknown> = {};
  for (const key of Object.keys(value)) {
    if (isAbsent(value[key])) continue;
    try {
      if (!isText(key)) throw wrongType('map');
      setMember(prepared, key, prepare(model, shape.value as ShapeNode, value[key]));
    } catch (error) {
      // The key is part of the place, so a secret one must be masked before it gets into a
      // message.
      throw within(hasSecretKeys(model, shape) ? '***' : key, error);
    }
  }
  return prepared;
}

/**
 * An absent item is not left out as a member would be, since the later items would move up. For a
 * missing label two levels deep the place grows from `Label` to `[0].Label`, `Boxes[0].Label` and
 * at last `Boxes[0].Boxes[0].Label`.
 */
const prepareList = (model: ModelDocument, { member = {} }: ShapeNode, value: readonly unknown[]) =>
  value.map((item, index) => {
    try {
      return prepare(model, member, item);
    } catch (error) {
      throw within(`[${index}]`, error);
    }
  });

/**
 * No step is added to the place in here, so a misfit deep inside is reported under the name of the
 * outermost unknown member.
 */
function prepareUnknown(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(prepareUnknown);
  if (isRecord(value)) {
    const prepared = {};
    for (const [name, item] of Object.entries(value)) if (!isAbsent(item)) setMember(prepared, name, prepareUnknown(item));
    return prepared;
  }
  const isValue =
    ['string', 'number', 'bigint', 'boolean'].includes(typeof value) ||
    value === null ||
    value instanceof Date ||
    value instanceof Uint8Array;
  if (!isValue) throw wrongType('JSON');
  return value;
}

function checkJson(value: unknown): unknown {
  try {
    // `JSON.stringify` gives undefined for a function and throws for a bigint or a circle; both
    // end at the error below. The value itself is returned, not its text.
    if (JSON.stringify(value) !== undefined) return value;
  } catch {
    // A value that holds itself, for one.
  }
  throw wrongType('JSON');
}
