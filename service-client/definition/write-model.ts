import type { ModelDocument, ShapeNode } from '../runtime/documents.ts';
import { type Head, type Keys, type Member, type Operation, type Service, type Shape, string, type Use, use } from './notation.ts';

type Part = readonly [name: string, part: Use];

/** Writes a service's model document. */
export function writeModel({ head, operations }: Service): ModelDocument {
  const {
    version = '2.0',
    status,
    wire = {},
    requestNamespace,
    order,
    deprecated,
    deprecatedMessage,
    marksDeprecated,
    inPart,
    ...metadata
  } = head;
  const names = Object.keys(operations);
  if (order !== 'written') names.sort();
  const inputsAndOutputs = new Map(names.map((name) => [name, endsOf(name, operations[name] as Operation, head)]));

  const partsOf = readPartsOnce(order === 'sorted');
  const ids = nameSharedShapes(
    [...inputsAndOutputs.values()].flatMap(({ input, output }) => [input, output]).filter((end) => end !== undefined),
    partsOf,
  );

  function wireName(member: string | undefined, { location, locationName }: Keys): string | undefined {
    if (typeof locationName === 'string' || member === undefined) return locationName as string | undefined;
    const place = location as keyof typeof wire | undefined;
    return wire[place ?? 'body']?.(member) ?? (place ? member : undefined);
  }

  /** `member` is the name under which the shape stands in its structure. */
  function write({ shape, traits }: Use, member?: string): ShapeNode {
    const { required, payload, locationName, ...shown } = traits;
    const id = ids.get(shape);
    const name = wireName(member, traits);
    return { ...(id ? { shape: id } : define(shape)), ...shown, ...(name ? { locationName: name } : {}) };
  }

  function define(shape: Shape): ShapeNode {
    const parts = partsOf(shape);
    const marked = (trait: string) => parts.filter(([, part]) => part.traits[trait]).map(([name]) => name);
    const required = marked('required');
    const payload = marked('payload').join(' and ');
    const isBareString = shape.type === 'string' && Object.keys(shape.keys).length === 0;
    return {
      ...(isBareString ? {} : { type: shape.type }),
      ...(required.length > 0 && { required }),
      ...(payload && { payload }),
      ...(shape.type === 'structure'
        ? { members: Object.fromEntries(parts.map(([name, part]) => [name, write(part, name)])) }
        : Object.fromEntries(parts.map(([name, part]) => [name, write(part)]))),
      ...shape.keys,
    };
  }

  function writeOperation(name: string) {
    const { http, flags } = operations[name] as Operation;
    const { status: ownStatus, ...keys } = flags;
    const responseCode = (ownStatus as number | undefined) ?? status;
    const { input, output } = inputsAndOutputs.get(name) ?? {};
    return {
      ...(http && { http: { ...http, ...(responseCode && { responseCode }) } }),
      ...(input && { input: write(input) }),
      ...(output && { output: write(output) }),
      ...keys,
    };
  }

  return {
    ...(version && { version }),
    metadata: withoutNull({ signatureVersion: 'v4', ...metadata }) as ModelDocument['metadata'],
    operations: Object.fromEntries(names.map((name) => [name, writeOperation(name)])),
    shapes: Object.fromEntries([...ids].map(([shape, id]) => [id, define(shape)])),
    ...(deprecated ? { deprecated, deprecatedMessage } : {}),
  };
}

/** A key that a service does not have although nearly all others do is written as null in its module. */
const withoutNull = (keys: Keys): Keys => Object.fromEntries(Object.entries(keys).filter(([, value]) => value !== null));

function endsOf(name: string, { input, output, flags }: Operation, { protocol, requestNamespace, marksDeprecated = true }: Head) {
  const { deprecated, deprecatedMessage } = flags;
  const mark = deprecated && marksDeprecated ? { deprecated, ...(deprecatedMessage ? { deprecatedMessage } : {}) } : {};
  const marked = (end: Member, traits: Keys) => {
    const given = use(end, traits);
    return given.traits.deprecated ? given : use(given, mark);
  };
  const wrapper = protocol === 'query' ? { resultWrapper: `${name}Result` } : {};
  const hasRoot = requestNamespace && input && partsOfShape(use(input as Member).shape).some(standsInBody);
  const root = hasRoot ? { locationName: `${name}Request`, xmlNamespace: { uri: requestNamespace } } : {};
  return {
    input: input ? marked(input as Member, root) : undefined,
    output: output ? marked(output as Member, wrapper) : undefined,
  };
}

const standsInBody = ([, { traits }]: Part) => !traits.location && !traits.payload;

/** The parts of a shape are read once, so that a part written as a function is one shape too. */
function readPartsOnce(sorted: boolean) {
  const read = new Map<Shape, readonly Part[]>();
  return (shape: Shape): readonly Part[] => {
    const known = read.get(shape);
    if (known) return known;
    const parts = partsOfShape(shape);
    if (sorted) parts.sort(([one], [other]) => (one < other ? -1 : 1));
    read.set(shape, parts);
    return parts;
  };
}

function partsOfShape({ type, inner = string, key = string }: Shape): Part[] {
  if (type === 'structure') return Object.entries(inner as object).map(([name, member]) => [name, use(member)]);
  if (type === 'list') return [['member', use(inner as Member)]];
  if (type === 'map') {
    return [
      ['key', use(key)],
      ['value', use(inner as Member)],
    ];
  }
  return [];
}

/** A shape that is used more than once stands in the table of shared shapes; a bare scalar never does. */
function nameSharedShapes(ends: readonly Use[], partsOf: (shape: Shape) => readonly Part[]): ReadonlyMap<Shape, string> {
  const uses = new Map<Shape, number>();
  const count = ({ shape }: Use): void => {
    const isBareScalar = !['structure', 'list', 'map'].includes(shape.type) && Object.keys(shape.keys).length === 0;
    if (isBareScalar) return;
    const before = uses.get(shape) ?? 0;
    uses.set(shape, before + 1);
    if (before === 0) for (const [, part] of partsOf(shape)) count(part);
  };
  for (const end of ends) count(end);

  const shared = [...uses].filter(([, total]) => total > 1).map(([shape]) => shape);
  return new Map(shared.map((shape, index) => [shape, `S${(index + 2).toString(36)}`]));
}
