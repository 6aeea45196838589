import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { documentDomain, domains } from '../models/domains.ts';
import { once } from './once.ts';

/** A shape as it stands in a service's document: a definition, or a reference to one of the shared shapes. */
export interface ShapeNode {
  readonly shape?: string;
  /** Absent: a string. */
  readonly type?: string;
  readonly members?: { readonly [name: string]: ShapeNode };
  readonly member?: ShapeNode;
  readonly key?: ShapeNode;
  readonly value?: ShapeNode;
  readonly required?: readonly string[];
  readonly payload?: string;
  readonly location?: string;
  readonly locationName?: string;
  readonly sensitive?: boolean;
  readonly streaming?: boolean;
  readonly timestampFormat?: string;
  readonly jsonvalue?: boolean;
  readonly document?: boolean;
  readonly union?: boolean;
  readonly flattened?: boolean;
  readonly eventstream?: boolean;
  readonly requiresLength?: boolean;
  readonly idempotencyToken?: boolean;
  readonly resultWrapper?: string;
  readonly xmlOrder?: readonly string[];
  readonly xmlNamespace?: { readonly uri: string };
  readonly contextParam?: { readonly name: string };
  readonly [key: string]: unknown;
}

export interface OperationNode {
  readonly http?: { readonly method?: string; readonly requestUri: string; readonly responseCode?: number };
  readonly input?: ShapeNode;
  readonly output?: ShapeNode;
  readonly authtype?: string;
  readonly unsignedPayload?: boolean;
  readonly endpoint?: { readonly hostPrefix: string };
  readonly endpointdiscovery?: { readonly required?: boolean };
  readonly endpointoperation?: boolean;
  readonly staticContextParams?: { readonly [name: string]: { readonly value: string } };
  readonly requestcompression?: { readonly encodings: readonly string[] };
  readonly [key: string]: unknown;
}

export interface ModelDocument {
  readonly version?: string;
  readonly metadata: {
    readonly protocol: string;
    readonly apiVersion: string;
    readonly endpointPrefix: string;
    readonly jsonVersion?: string;
    readonly targetPrefix?: string;
    readonly signatureVersion?: string;
    readonly signingName?: string;
    readonly protocolSettings?: { readonly h2?: string };
    readonly [key: string]: unknown;
  };
  readonly operations: { readonly [name: string]: OperationNode };
  readonly shapes: { readonly [id: string]: ShapeNode };
}

/** How one operation lists its results. */
export interface Pager {
  readonly input_token?: string | readonly string[];
  readonly output_token?: string | readonly string[];
  readonly limit_key?: string;
  readonly result_key?: string | readonly string[];
  readonly more_results?: string;
  readonly non_aggregate_keys?: readonly string[];
}

/** What an attempt must show for a waiter to end, or to go on. */
export interface Acceptor {
  readonly state: 'success' | 'failure' | 'retry';
  readonly matcher: 'path' | 'pathAll' | 'pathAny' | 'error' | 'status';
  readonly argument?: string;
  readonly expected: string | boolean | number;
}

export interface Waiter {
  readonly operation: string;
  /** Seconds between two attempts. */
  readonly delay: number;
  readonly maxAttempts: number;
  readonly description?: string;
  readonly acceptors: readonly Acceptor[];
}

export interface PaginatorDocument {
  readonly paginators: { readonly [operation: string]: Pager };
}

export interface WaiterDocument {
  readonly waiters: { readonly [name: string]: Waiter };
}

/** The documents of one service, each read when it is first needed and then kept. */
export interface ServiceDocuments {
  model(): Promise<ModelDocument>;
  paginators(): Promise<PaginatorDocument>;
  waiters(): Promise<WaiterDocument>;
}

export const openDocuments = (folder: string): ServiceDocuments => ({
  model: once(() => read(join(folder, 'model.json'))),
  paginators: once(() => read(join(folder, 'paginators.json'))),
  waiters: once(() => read(join(folder, 'waiters.json'))),
});

async function read<Document>(file: string): Promise<Document> {
  try {
    const text = await readFile(file, 'utf8');
    return JSON.parse(text.replaceAll(documentDomain, domains.main));
  } catch (error) {
    throw new Error(`The service document ${file} cannot be read.`, { cause: error });
  }
}

/** Names come from callers and peers too: what every object inherits is no member. */
export const memberOf = ({ members }: ShapeNode, name: string): ShapeNode | undefined =>
  members && Object.hasOwn(members, name) ? members[name] : undefined;

/** Under what a member stands in a body. Items of a flattened list stand in its place, under a name of their own if they have one. */
export function wireNameOf({ type, flattened, locationName, member }: ShapeNode, name: string): string {
  const ownName = locationName ?? name;
  return type === 'list' && flattened ? (member?.locationName ?? ownName) : ownName;
}

const resolved = new WeakMap<ShapeNode, ShapeNode>();

/** What a use of a shape comes down to: the shared shape with the traits of this use laid over it. */
export function resolve(model: Pick<ModelDocument, 'shapes'>, node: ShapeNode = {}): ShapeNode {
  if (node.shape === undefined) return node;
  const known = resolved.get(node);
  if (known) return known;
  const { shape, ...traits } = node;
  const definition = model.shapes[shape];
  if (!definition) throw new Error(`The document has no shape ${shape}.`);
  const whole = { ...definition, ...traits };
  resolved.set(node, whole);
  return whole;
}
