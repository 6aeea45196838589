import { randomUUID } from 'node:crypto';
import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { InputError } from './errors.ts';
import { isObject, setMember } from './json-values.ts';
import { Misfit, within, wrongType } from './misfit.ts';
import { isSecretMap } from './sensitive.ts';

/**
 * The input of a call as the protocols may take it: it fits the document, absent members are left out, and idempotency tokens
 * that the caller did not give are filled in.
 */
export function prepareInput(model: ModelDocument, use: ShapeNode, input: object): Record<string, unknown> {
  try {
    return prepare(model, use, input) as Record<string, unknown>;
  } catch (error) {
    throw error instanceof Misfit ? new InputError(`Input: ${error}`) : error;
  }
}

const isFitting: { readonly [type: string]: (value: unknown) => boolean } = {
  string: (value) => typeof value === 'string' && value.isWellFormed(),
  boolean: (value) => typeof value === 'boolean',
  integer: Number.isInteger,
  long: Number.isInteger,
  float: Number.isFinite,
  double: Number.isFinite,
  timestamp: (value) => value instanceof Date && !Number.isNaN(value.getTime()),
  blob: (value) => value instanceof Uint8Array,
};

const isAbsent = (value: unknown) => value === undefined || value === null;

function prepare(model: ModelDocument, use: ShapeNode, value: unknown): unknown {
  const shape = resolve(model, use);
  const { type = 'string' } = shape;
  if (shape.document || shape.jsonvalue) return json(value);
  if (type === 'structure' && isObject(value)) return prepareStructure(model, shape, value);
  if (type === 'map' && isObject(value)) return prepareMap(model, shape, value);
  if (type === 'list' && Array.isArray(value)) return prepareList(model, shape, value);
  if (shape.streaming && isObject(value) && Symbol.asyncIterator in value) return value;
  if (!isFitting[type]?.(value)) throw wrongType(type);
  return value;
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
    } else if (member.idempotencyToken) prepared[name] = randomUUID();
    else if (required.includes(name)) throw new Misfit('is missing.').within(name);
  }
  // A service may be newer than its document, so what the document does not name goes along as it is.
  for (const name in value) if (!members[name] && !isAbsent(value[name])) setMember(prepared, name, value[name]);
  if (union && Object.keys(prepared).length !== 1) throw new Misfit(`takes exactly one of ${Object.keys(members).join(', ')}.`);
  return prepared;
}

function prepareMap(model: ModelDocument, shape: ShapeNode, value: Record<string, unknown>) {
  const prepared: Record<string, unknown> = {};
  for (const key of Object.keys(value)) {
    if (isAbsent(value[key])) continue;
    try {
      setMember(prepared, key, prepare(model, shape.value as ShapeNode, value[key]));
    } catch (error) {
      throw within(isSecretMap(model, shape) ? '***' : key, error);
    }
  }
  return prepared;
}

const prepareList = (model: ModelDocument, { member = {} }: ShapeNode, value: readonly unknown[]) =>
  value.map((item, index) => {
    try {
      return prepare(model, member, item);
    } catch (error) {
      throw within(`[${index}]`, error);
    }
  });

function json(value: unknown) {
  try {
    if (JSON.stringify(value) !== undefined) return value;
  } catch {
    // A value that holds itself, for one.
  }
  throw wrongType('JSON');
}
