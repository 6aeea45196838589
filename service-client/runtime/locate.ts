import { inTime } from './abortable.ts';
import { type ModelDocument, type OperationNode, resolve } from './documents.ts';
import { AnswerError } from './errors.ts';
import { isIpLiteralHost } from './ip-literal-host.ts';

/** Where a call goes, and the region whose name its signature bears. */
export interface Place {
  readonly url: URL;
  readonly region: string;
}

/** What the document and the input say to the choice of an address. */
export type Context = Readonly<Record<string, string>>;

/** One address for all calls, or a choice for each. */
export type Endpoint = URL | ((model: ModelDocument, context: Context) => Promise<Place>);

/** `ask` calls the service's operation that names addresses. */
export async function locate(
  endpoint: Endpoint,
  model: ModelDocument,
  operation: OperationNode,
  input: Readonly<Record<string, unknown>>,
  ask: () => Promise<unknown>,
  timeout?: number,
): Promise<Place> {
  const regular = endpoint instanceof URL ? { url: endpoint, region: '' } : await endpoint(model, contextOf(model, operation, input));
  const { endpointdiscovery } = operation;
  const url = endpointdiscovery ? await discover(model, regular.url, endpointdiscovery.required === true, ask, timeout) : regular.url;
  const prefix = operation.endpoint?.hostPrefix;
  if (!prefix || url.hostname === 'localhost' || isIpLiteralHost(url.hostname)) return { ...regular, url };
  return { ...regular, url: new URL(`${url.protocol}//${prefix}${url.host}${url.pathname}`) };
}

function contextOf(model: ModelDocument, { staticContextParams = {}, input }: OperationNode, values: Readonly<Record<string, unknown>>) {
  const fixed = Object.entries(staticContextParams).map(([name, { value }]) => [name, value]);
  const { members = {} } = resolve(model, input);
  const given = Object.entries(members).flatMap(([member, { contextParam }]) =>
    contextParam && values[member] !== undefined ? [[contextParam.name, values[member]]] : [],
  );
  return Object.fromEntries([...fixed, ...given]) as Context;
}

interface Discovery {
  readonly address: Promise<URL>;
  /** Milliseconds since 1970 after which the service is asked again. */
  until: number;
}

/** By service, and by the address at which it is asked. */
const discoveries = new WeakMap<ModelDocument, Map<string, Discovery>>();

/** The address that the service itself names for such calls; the regular one serves where it names none and need not. */
async function discover(
  model: ModelDocument,
  regular: URL,
  isRequired: boolean,
  ask: () => Promise<unknown>,
  timeout: number | undefined,
): Promise<URL> {
  const known = discoveries.get(model) ?? new Map<string, Discovery>();
  discoveries.set(model, known);
  let discovery = known.get(regular.href);
  if (!discovery || discovery.until < Date.now()) {
    discovery = startDiscovery(regular, ask);
    known.set(regular.href, discovery);
  }
  const { address } = discovery;
  if (isRequired) address.catch(() => known.delete(regular.href));
  return inTime(address, timeout, 'The service did not say where to send its calls').catch((error) => {
    if (isRequired) throw error;
    return regular;
  });
}

/** The next call asks again: nobody answers at an address that the service named. */
export const forgetAddresses = (model: ModelDocument) => discoveries.delete(model);

const minute = 60_000;

function startDiscovery({ protocol }: URL, ask: () => Promise<unknown>): Discovery {
  const discovery = { address: readAddress(), until: Number.POSITIVE_INFINITY };
  return discovery;

  async function readAddress() {
    let minutes = 1;
    try {
      const { Endpoints } = (await ask()) as { Endpoints?: readonly { Address: string; CachePeriodInMinutes?: number }[] };
      const [first] = Endpoints ?? [];
      if (!first) throw new AnswerError('The service names no address for its calls.');
      minutes = first.CachePeriodInMinutes ?? minutes;
      return new URL(first.Address.includes('://') ? first.Address : `${protocol}//${first.Address}`);
    } finally {
      discovery.until = Date.now() + minutes * minute;
    }
  }
}
