import type { Acceptor, Pager, Waiter } from '../runtime/documents.ts';

/**
 * The words in which a service is written down.
 *
 * A literal is a shape: `{ }` a structure, `[ ]` a list. Object identity decides what is shared: a constant used twice
 * becomes one shared shape of the document, members that are spread (`{ ...page }`) stand inline. A builder may stand bare:
 * `Name: required` is a required string. A constant that holds itself, or one written further down, does so through a function:
 * `const value = { Items: () => [value] }`. What a builder makes has its type only if members that name it in several places are
 * a constant of their own: `const kinds = { Items: () => [value], Rest: () => value }; const value = union(kinds);`.
 */

/** Keys as they stand in the document. */
export type Keys = { readonly [key: string]: unknown };
export type Members = { readonly [name: string]: Member };
/** The function gives a `Member`: `void` keeps the compiler from asking which, in circles where a constant holds itself. */
export type Member = Shape | Use | Members | readonly Member[] | (() => void);

/** The form of a value: its type, its own keys, and the members, the element or the map value that it holds. */
export class Shape<Type extends string = string, Inner = unknown> {
  constructor(
    readonly type: Type,
    readonly keys: Keys = {},
    readonly inner?: Inner,
    readonly key?: Member,
  ) {}
}

/** A shape at one place of use, with the traits of that place. */
export class Use<Of = unknown, Traits extends Keys = Keys> {
  /** For the type checker only: the member that was used. */
  declare readonly of: Of;
  constructor(
    readonly shape: Shape,
    readonly traits: Traits,
  ) {}
}

const literals = new WeakMap<object, Shape>();

/** A literal keeps one shape however often it is used: that is what makes a constant shared. */
function shapeOf(literal: Members | readonly Member[]): Shape {
  const known = literals.get(literal);
  if (known) return known;
  const shape = Array.isArray(literal) ? new Shape('list', {}, literal[0]) : new Shape('structure', {}, literal);
  literals.set(literal, shape);
  return shape;
}

export function use<const Of extends Member, Traits extends Keys>(member: Of, traits = {} as Traits): Use<Of, Traits> {
  if (typeof member === 'function') return use(member() as unknown as Of, traits);
  if (member instanceof Use) return new Use(member.shape, { ...member.traits, ...traits });
  return new Use(member instanceof Shape ? member : shapeOf(member as Members | readonly Member[]), traits);
}

/** A definition of its own: `member` with further keys. */
export function define<const Of extends Member>(member: Of, keys: Keys): Use<Of> {
  const { shape, traits } = use(member);
  return new Use(new Shape(shape.type, { ...shape.keys, ...keys }, shape.inner, shape.key), traits);
}

export const string = new Shape('string');
export const boolean = new Shape('boolean');
export const integer = new Shape('integer');
export const long = new Shape('long');
export const float = new Shape('float');
export const double = new Shape('double');
export const timestamp = new Shape('timestamp');
export const blob = new Shape('blob');
/** A blob that is never held whole. */
export const stream = () => new Shape('blob', { streaming: true }) as Shape as Shape<'stream'>;

type Text = typeof string;

export function map(): Shape<'map', Text>;
export function map<const Value extends Member>(value: Value, key?: Member): Shape<'map', Value>;
export function map(value: Member = string, key: Member = string): Shape<'map', Member> {
  return new Shape('map', {}, value, key);
}

/** A builder of one argument. The last form is the one that a bare builder stands for. */
interface Builder<Traits extends Keys> {
  <const Of extends Member>(member: Of): Use<Of, Traits>;
  (): Use<Text, Traits>;
}

const defined = (keys: Keys) => ((member: Member = string) => define(member, keys)) as Builder<Keys>;
export const secret = defined({ sensitive: true });
export const union = defined({ union: true });
/** Of the query protocol: the structure stands as an element of its own. */
export const wrapper = defined({ wrapper: true });
export const eventStream = defined({ eventstream: true });
export const event = defined({ event: true });
/** The member that is the whole content of its event. */
export const eventBytes = defined({ eventpayload: true });
export const errorEvent = (members: Members, keys: Keys = {}) => define(members, { exception: true, ...keys });
export const isoTime = () => define(timestamp, { timestampFormat: 'iso8601' });
export const unixTime = () => define(timestamp, { timestampFormat: 'unixTimestamp' });
/** Any JSON value. */
export const anyJson = () => define({}, { document: true }) as unknown as Shape<'document'>;

declare const inPart: unique symbol;
/** For the type checker only. */
export type InPart = { readonly [inPart]: true };

/** A record that has more members than are known here: callers may give and read these too. */
export const partly = <const Of extends Members>(members: Of) => members as Of & InPart;

/** A record that lacks some members of another: what a list shows of each item, as a rule. */
export const without = <Of extends Members, Name extends string & keyof Of>(members: Of, ...names: readonly Name[]) =>
  Object.fromEntries(Object.entries(members).filter(([name]) => !names.includes(name as Name))) as Omit<Of, Name>;

const used = <const Traits extends Keys>(traits: Traits) => ((member: Member = string) => use(member, traits)) as Builder<Traits>;
export const required = used({ required: true });
export const payload = used({ payload: true });
export const token = used({ idempotencyToken: true });
export const jsonText = used({ jsonvalue: true });
export const internal = used({ internalonly: true });
/** A member that the choice of the address depends on, under the name that it has there. */
export const context = (name: string) => use(string, { contextParam: { name } }) as Use<Text>;
export const deprecated = <const Of extends Member>(member: Of, deprecatedMessage?: string): Use<Of> =>
  use(member, { deprecated: true, ...(deprecatedMessage && { deprecatedMessage }) }) as Use<Of>;

/** A builder that may begin with the wire name; '' stands for none at all. */
interface PlacedBuilder<Traits extends Keys> {
  <const Of extends Member>(name: string, member: Of): Use<Of, Traits>;
  <const Of extends Member>(member: Of): Use<Of, Traits>;
  (name?: string): Use<Text, Traits>;
}

const placed = <const Traits extends Keys>(traits: Traits) =>
  ((first: string | Member = string, second: Member = string) =>
    typeof first === 'string' ? use(second, { ...traits, locationName: first }) : use(first, traits)) as PlacedBuilder<Traits>;
export const as = placed({});
export const label = placed({ location: 'uri', required: true });
export const query = placed({ location: 'querystring' });
export const header = placed({ location: 'header' });
export const headers = placed({ location: 'headers' });
export const statusCode = use(integer, { location: 'statusCode', locationName: '' }) as Use<typeof integer>;

export interface Operation<Input = unknown, Output = unknown> {
  readonly http?: { readonly method?: string; readonly requestUri: string };
  readonly input?: Input;
  readonly output?: Output;
  /** The operation's further keys, and `status`: the HTTP status of success. */
  readonly flags: Keys;
}

/** Stands for the input or output that an operation does not have. */
export const none = undefined;

/** The flag of an operation that may be repeated without harm. */
export const idempotent = { idempotent: true } as const;

/** Operations that have flags in common; their own prevail. */
export const flagged = <const Operations extends { readonly [name: string]: Operation }>(flags: Keys, operations: Operations) =>
  Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [name, { ...operation, flags: { ...flags, ...operation.flags } }]),
  ) as Operations;

/** An operation of the json and query protocols. */
export const operation = <const Input extends Member | undefined = undefined, const Output extends Member | undefined = undefined>(
  input?: Input,
  output?: Output,
  flags: Keys = {},
): Operation<Input, Output> => ({ input, output, flags });

const bound =
  (method?: string) =>
  <const Input extends Member | undefined = undefined, const Output extends Member | undefined = undefined>(
    requestUri: string,
    input?: Input,
    output?: Output,
    flags: Keys = {},
  ): Operation<Input, Output> => ({ http: { ...(method && { method }), requestUri }, input, output, flags });
export const get = bound('GET');
export const head = bound('HEAD');
export const post = bound();
export const put = bound('PUT');
export const patch = bound('PATCH');
export const del = bound('DELETE');

type Rename = (member: string) => string;
export const lowerFirst: Rename = (member) => member.charAt(0).toLowerCase() + member.slice(1);
export const hyphened: Rename = (member) => member.replace(/(?<=.)[A-Z]/g, '-$&').toLowerCase();

/** The metadata as they go into the document, and the rules that hold for the whole document. */
export interface Head {
  readonly protocol: 'json' | 'rest-json' | 'query' | 'rest-xml';
  readonly apiVersion: string;
  /** The format version; null: the document names none. */
  readonly version?: string | null;
  /** The HTTP status of success of every operation that names no other. */
  readonly status?: number;
  /** Wire names that follow from the member names, by place. */
  readonly wire?: { readonly [place in 'uri' | 'querystring' | 'header' | 'body']?: Rename };
  /** The XML namespace of requests that have a body. Their root is named after the operation. */
  readonly requestNamespace?: string;
  /** Whether input and output of a deprecated operation bear its mark, where they have none of their own. They do unless this is false. */
  readonly marksDeprecated?: boolean;
  /** All records have more members than are known here, as one that is made with `partly`. */
  readonly inPart?: boolean;
  /** Operations are sorted by name, members are not: 'written' keeps the module's order for both, 'sorted' sorts both. */
  readonly order?: 'written' | 'sorted';
  readonly [key: string]: unknown;
}

export interface Service<
  Operations extends { readonly [name: string]: Operation } = { readonly [name: string]: Operation },
  Of extends Head = Head,
> {
  readonly head: Of;
  readonly operations: Operations;
}

export const service = <const Operations extends { readonly [name: string]: Operation }, const Of extends Head>(
  head: Of,
  operations: Operations,
): Service<Operations, Of> => ({ head, operations });

interface Tagging {
  readonly path?: string;
  readonly answer?: Member;
  readonly tag?: Keys;
  readonly untag?: Keys;
  readonly silent?: boolean;
}

type Needed<Name extends string, Of = Text> = { readonly [_ in Name]: Use<Of, { readonly required: true }> };
/** `Name` in the letter case of `Resource`. */
type Cased<Name extends string, Resource extends string> = Resource extends Uncapitalize<Resource> ? Name : Capitalize<Name>;

type TaggingOperations<Resource extends string, Tags> = {
  readonly ListTagsForResource: Operation<Needed<Resource>, { readonly [_ in Cased<'tags', Resource>]: Tags }>;
  readonly TagResource: Operation<Needed<Resource> & Needed<Cased<'tags', Resource>, Tags>, undefined>;
  readonly UntagResource: Operation<Needed<Resource> & Needed<Cased<'tagKeys', Resource>, readonly [Text]>, undefined>;
};

/** The three tagging operations, in the letter case of `resource`; with a path they are bound to HTTP. */
export function tagging<const Resource extends string, const Tags extends Member>(
  resource: Resource,
  tags: Tags,
  { path, answer = tags, tag = {}, untag = tag, silent }: Tagging = {},
): TaggingOperations<Resource, Tags> {
  const [values, keys] = resource === lowerFirst(resource) ? ['tags', 'tagKeys'] : ['Tags', 'TagKeys'];
  const bind = (method: typeof get, input: Members, output: Member | undefined, flags: Keys = {}): Operation =>
    path ? method(path, { [resource]: label, ...input }, output, flags) : operation({ [resource]: required, ...input }, output, flags);
  const done = () => (silent ? none : {});
  return {
    ListTagsForResource: bind(get, {}, { [values]: answer }),
    TagResource: bind(post, { [values]: required(tags) }, done(), tag),
    UntagResource: bind(del, { [keys]: required(path ? query('tagKeys', [string]) : [string]) }, done(), untag),
  } as TaggingOperations<Resource, Tags>;
}

/** A result key or keys, null for none, what is made of the common part, or the whole entry. */
type PagerEntry = string | readonly string[] | null | ((common: Pager) => Pager) | Pager;
const isWhole = (entry: PagerEntry): entry is Pager => typeof entry === 'object' && entry !== null && !Array.isArray(entry);

/** An entry for a list beside which the answer has members that belong to the whole of it. */
export const beside =
  (result_key: string | readonly string[], ...non_aggregate_keys: readonly string[]) =>
  (common: Pager): Pager => ({ ...common, result_key, non_aggregate_keys });

/**
 * `shared` is what most entries have in common. The token stands in input and answer alike unless `output` differs; `more` is
 * the member that says whether more follows.
 */
export function paging<const Entries extends { readonly [operation: string]: PagerEntry }>(
  shared: { readonly token: string; readonly output?: string; readonly limit?: string; readonly more?: string },
  entries: Entries,
) {
  const common: Pager = {
    input_token: shared.token,
    output_token: shared.output ?? shared.token,
    ...(shared.limit && { limit_key: shared.limit }),
    ...(shared.more && { more_results: shared.more }),
  };
  const write = (entry: PagerEntry): Pager => {
    if (typeof entry === 'function') return entry(common);
    return isWhole(entry) ? entry : { ...common, ...(entry && { result_key: entry }) };
  };
  const pagers = Object.entries(entries).map(([name, entry]) => [name, write(entry)]);
  return Object.fromEntries(pagers) as { readonly [Name in keyof Entries]: Pager };
}

/**
 * The operations that pages name, with no more than the members that they use: all that can be said of some services. What an
 * answer holds beyond that passes through. `bind` is for the REST protocols: the path is the operation's name.
 */
export function listings<const Pages extends { readonly [name: string]: Pager }>(pages: Pages, bind?: typeof post) {
  const members = (member: Member, names: string | readonly string[] = []) =>
    Object.fromEntries([names].flat().map((name) => [name, member]));
  const write = (name: string, { input_token, output_token, limit_key, result_key, non_aggregate_keys }: Pager) => {
    const input = { ...members(integer, limit_key), ...members(string, input_token) };
    const output = { ...members([anyJson()], result_key), ...members(anyJson(), non_aggregate_keys), ...members(string, output_token) };
    return bind ? bind(`/${name}`, input, output) : operation(input, output);
  };
  const operations = Object.entries(pages).map(([name, pager]) => [name, write(name, pager)]);
  return Object.fromEntries(operations) as { readonly [Name in keyof Pages]: Operation };
}

/** What an attempt may show: one acceptor for each value that is expected. */
export type Signs = readonly Acceptor[];

const signs = (state: Acceptor['state']) => {
  const by =
    (matcher: 'path' | 'pathAll' | 'pathAny') =>
    (argument: string, ...values: readonly (string | boolean)[]): Signs =>
      values.map((expected) => ({ matcher, argument, expected, state }));
  return {
    path: by('path'),
    all: by('pathAll'),
    any: by('pathAny'),
    error: (...names: readonly string[]): Signs => names.map((expected) => ({ matcher: 'error', expected, state })),
    status: (...codes: readonly number[]): Signs => codes.map((expected) => ({ matcher: 'status', expected, state })),
  };
};
export const success = signs('success');
export const failure = signs('failure');
export const retry = signs('retry');

export const waiter = (
  operation: string,
  polling: Pick<Waiter, 'delay' | 'maxAttempts' | 'description'>,
  ...signs: readonly Signs[]
): Waiter => ({
  operation,
  ...polling,
  acceptors: signs.flat(),
});
