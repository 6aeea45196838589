import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { AnswerError, InputError } from './errors.ts';
import { isSecretMap } from './sensitive.ts';

/**
 * Turns a caller's value into what stands in a JSON body, and checks it on the way. Members that the document does not
 * name pass through unchanged, here and in `readJson`.
 */
export const writeJson = (model: ModelDocument, shape: ShapeNode, value: unknown) => convert(model, shape, value, '', writing);

/** Turns what stands in a JSON body into the value that callers get. */
export const readJson = (model: ModelDocument, shape: ShapeNode, value: unknown) => convert(model, shape, value, '', reading);

interface Direction {
  /** Each gives undefined for a value that is not of its type. */
  readonly scalars: { readonly [type: string]: (value: unknown, shape: ShapeNode) => unknown };
  readonly checksRequired: boolean;
  readonly fail: (problem: string) => Error;
}

const finite = (value: unknown) => (Number.isFinite(value) ? value : undefined);
const isOf = (type: string) => (value: unknown) => (typeof value === type ? value : undefined);
const whole = (value: unknown) => (Number.isInteger(value) ? value : undefined);

const writing: Direction = {
  scalars: {
    string: isOf('string'),
    boolean: isOf('boolean'),
    integer: whole,
    long: whole,
    float: finite,
    double: finite,
    timestamp: (value, { timestampFormat }) => {
      if (!(value instanceof Date) || Number.isNaN(value.getTime())) return undefined;
      return timestampFormat === 'iso8601' ? value.toISOString() : value.getTime() / 1000;
    },
    blob: (value) => (value instanceof Uint8Array ? Buffer.from(value).toString('base64') : undefined),
  },
  checksRequired: true,
  fail: (problem) => new InputError(`Input: ${problem}`),
};

const reading: Direction = {
  scalars: {
    string: isOf('string'),
    boolean: isOf('boolean'),
    integer: isOf('number'),
    long: isOf('number'),
    float: isOf('number'),
    double: isOf('number'),
    timestamp: (value) => {
      const date = new Date(typeof value === 'number' ? value * 1000 : String(value));
      return Number.isNaN(date.getTime()) ? undefined : date;
    },
    blob: (value) => (typeof value === 'string' ? new Uint8Array(Buffer.from(value, 'base64')) : undefined),
  },
  checksRequired: false,
  fail: (problem) => new AnswerError(`Answer: ${problem}`),
};

/** `path` names the place of the value in an error, as in `Tags[0].Key`. */
function convert(model: ModelDocument, use: ShapeNode, value: unknown, path: string, direction: Direction): unknown {
  const shape = resolve(model, use);
  const { type = 'string', members = {}, required = [] } = shape;
  const inner = (part: ShapeNode | undefined, item: unknown, place: string) => (part ? convert(model, part, item, place, direction) : item);
  const join = (name: string) => (path ? `${path}.${name}` : name);

  if (shape.document) return value;
  if (type === 'list' && Array.isArray(value)) return value.map((item, index) => inner(shape.member, item, `${path}[${index}]`));
  if (type === 'map' && isObject(value)) {
    const hidesKeys = isSecretMap(model, shape);
    return mapEntries(value, (item, key) => inner(shape.value, item, join(hidesKeys ? '***' : key)));
  }
  if (type === 'structure' && isObject(value)) {
    const missing = direction.checksRequired && required.find((name) => isAbsent(value[name]));
    if (missing) throw direction.fail(`${join(missing)} is missing.`);
    return mapEntries(value, (item, name) => inner(members[name], item, join(name)));
  }
  const converted = direction.scalars[type]?.(value, shape);
  if (converted === undefined) throw direction.fail(`${path || 'the whole'} is not of type ${type}.`);
  return converted;
}

const isAbsent = (value: unknown) => value === undefined || value === null;
export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Leaves absent members out. Unlike an assignment, this cannot change an object's prototype. */
const mapEntries = (record: Record<string, unknown>, change: (item: unknown, name: string) => unknown) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([, item]) => !isAbsent(item))
      .map(([name, item]) => [name, change(item, name)]),
  );
