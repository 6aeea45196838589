import { join } from 'node:path';
import type { Service } from '../definition/notation.ts';
import { documentName } from '../models/catalogue-order.ts';
import { type ClientName, serviceTable } from '../models/service-table.ts';
import { type Client, exchange } from './client.ts';
import type { CredentialSource, Surroundings } from './credentials/credentials.ts';
import { defaultCredentials } from './credentials/default-credentials.ts';
import { openDocuments } from './documents.ts';
import { createHttpHandler } from './http.ts';
import { sendOverHttp2 } from './http2.ts';
import type { Context } from './locate.ts';
import { once } from './once.ts';
import { regionEndpoint } from './region-endpoint.ts';
import { copyingOperations, setUpRequest } from './request-setup.ts';
import { readSetting } from './settings/read-setting.ts';
import { dualstackSelector, fipsSelector, regionFileOptions, regionSelector, userAgentAppIdSelector } from './settings/selectors.ts';
import { buildUserAgentSections, serviceClientVersion } from './user-agent.ts';

export interface CallingOptions extends Pick<Client, 'onEnd' | 'onFailure'> {
  /** The folder of the built documents. */
  readonly folder: string;
  /** In place of the environment of this process. */
  readonly environment?: NodeJS.ProcessEnv;
}

/** What is left out comes from the environment and the shared files of this machine. */
export interface ClientOptions {
  /** An older one than the service's current one. */
  readonly apiVersion?: string;
  readonly region?: string;
  readonly credentials?: CredentialSource;
  /** For services that take a token in place of a signature. */
  readonly token?: () => Promise<string>;
  /** In place of the address that follows from the region. */
  readonly endpoint?: URL | ((context: Context) => URL);
}

type MakeClient = <Of extends Service = Service>(options?: ClientOptions) => Client<Of>;

/** Makes clients, by the client's name or the service's key: `services.Korrin({ region: 'us-west-2' })`. */
export type Services = { readonly [Name in ClientName | Lowercase<ClientName> | 'Ilvard']: MakeClient };

export function openServices(options: CallingOptions): Services {
  const { makeClient } = prepareCalls(options);
  const services = {};
  for (const [key, { name }] of Object.entries(serviceTable)) {
    const make = (options?: ClientOptions) => makeClient(key, options);
    Object.defineProperty(services, name, { value: make, enumerable: true });
    // Only the names of the clients are listed.
    Object.defineProperty(services, key, { value: make });
    if (name === 'EMBRITH') Object.defineProperty(services, 'Ilvard', { value: make });
  }
  return services as Services;
}

/** Milliseconds that a service may take to give credentials. */
const longestWait = 60_000;

/** Gives what makes a client for the service with a key, and what credential providers draw on. */
export function prepareCalls({ folder, environment = process.env, onEnd, onFailure }: CallingOptions) {
  const send = createHttpHandler();
  /** Of the vendor's own hosts. Who answers at another address may have a clock of its own. */
  const clock = { ahead: 0 };
  const now = () => Date.now() + clock.ahead;
  // Read each time: whoever has mistyped it puts it right meanwhile.
  const usualRegion = () => readSetting(regionSelector, environment, regionFileOptions);
  const wantsFips = once(() => readSetting(fipsSelector, environment));
  const wantsDualstack = once(() => readSetting(dualstackSelector, environment));
  const userAgentAppId = once(() => readSetting(userAgentAppIdSelector, environment));
  const documentsOf = keep((name) => openDocuments(join(folder, name)));
  const surroundingsOf = (region: string): Surroundings => ({ environment, region, send, callService, now });
  const usualCredentials = keep((region) => defaultCredentials(surroundingsOf(region)));

  /** Calls a service for the sake of credentials, which may not be at hand yet. */
  const callService: Surroundings['callService'] = async (key, operation, input, { region, credentials }) => {
    const client = makeClient(key, { region });
    const identity = credentials && { credentials: async () => credentials, clock };
    return (await exchange({ ...client, identity, isStrict: true }, operation, input, { signal: AbortSignal.timeout(longestWait) })).output;
  };

  function makeClient(key: string, { apiVersion, region, credentials, token, endpoint }: ClientOptions = {}): Client {
    const documents = documentsOf(documentName(key, apiVersion));
    const regionOf = async () => region ?? usualRegion();
    const usual: CredentialSource = Object.assign(async () => usualCredentials(await regionOf())(), {
      forget: async (status: number) => usualCredentials(await regionOf()).forget?.(status),
    });
    return {
      documents,
      endpoint: async ({ metadata: { endpointPrefix } }, context) => {
        if (endpoint) return { url: endpoint instanceof URL ? endpoint : endpoint(context), region: await regionOf() };
        return regionEndpoint({
          region: await regionOf(),
          endpointPrefix,
          useFips: await wantsFips(),
          useDualstack: await wantsDualstack(),
        });
      },
      send: (request, options) => (request.needsHttp2 ? sendOverHttp2 : send)(request, options),
      userAgent: async () => {
        const { metadata } = await documents.model();
        return buildUserAgentSections(String(metadata.serviceId), serviceClientVersion)({ userAgentAppId });
      },
      identity: { credentials: credentials ?? usual, token, clock: endpoint ? { ahead: 0 } : clock },
      xmlRules: { noDefaultLists: serviceTable[key]?.xmlNoDefaultLists },
      onEnd,
      onFailure,
      ...(key === 'bastreo' && { setupRequestListeners: (request) => setUpRequest(request, copyingOperations) }),
    };
  }

  return { makeClient, surroundings: async () => surroundingsOf(await usualRegion()) };
}

/** Makes one value for each name. */
function keep<Value>(make: (name: string) => Value) {
  const made = new Map<string, Value>();
  return (name: string): Value => {
    const known = made.get(name) ?? make(name);
    made.set(name, known);
    return known;
  };
}
