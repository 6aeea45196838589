import type { CredentialSource, Credentials } from '../../service-client/runtime/credentials/credentials.ts';
import { createHttpHandler, type HttpHandler } from '../../service-client/runtime/http.ts';
import { type Logger, NoOpLogger } from '../../service-client/runtime/logger.ts';
import type { OlderRetryStrategy } from '../../service-client/runtime/retry/retry-plugin.ts';
import { createRetryStrategy, type RetryStrategy, usualAttempts } from '../../service-client/runtime/retry/retry-strategy.ts';
import { readSetting } from '../../service-client/runtime/settings/read-setting.ts';
import {
  dualstackSelector,
  fipsSelector,
  regionFileOptions,
  regionSelector,
  userAgentAppIdSelector,
} from '../../service-client/runtime/settings/selectors.ts';
import { buildUserAgentSections, type UserAgentSection } from '../../service-client/runtime/user-agent.ts';
import { type HttpAuthScheme, type HttpAuthSchemeProvider, provideHttpAuthOptions, signatureScheme } from './auth-scheme.ts';
import { defaultProvider } from './credentials/default-provider.ts';
import { type EndpointSettings, type RegionInfoProvider, regionInfoProvider, resolveEndpointSettings } from './endpoint.ts';
import { type Extension, resolveExtensions } from './extensions.ts';

/** A setting may be given as a value, or as an operation that is asked for it whenever it is needed. */
export type Setting<Value> = Value | (() => Promise<Value>);

/** What is left out comes from the environment and the shared files of this machine. */
export interface TelemetrySettings extends EndpointSettings {
  readonly region?: Setting<string> | undefined;
  readonly useFipsEndpoint?: Setting<boolean> | undefined;
  readonly credentials?: Credentials | CredentialSource | undefined;
  readonly retryStrategy?: Setting<RetryStrategy | OlderRetryStrategy> | undefined;
  readonly maxAttempts?: Setting<number> | undefined;
  readonly userAgentAppId?: Setting<string | undefined>;
  readonly logger?: Logger | undefined;
  readonly httpHandler?: HttpHandler | undefined;
  readonly httpAuthSchemes?: readonly HttpAuthScheme[] | undefined;
  readonly httpAuthSchemeProvider?: HttpAuthSchemeProvider | undefined;
  readonly extensions?: readonly Extension[] | undefined;
}

/** What a client works with: whatever may change is asked for at each call. */
export interface TelemetryConfig {
  region: () => Promise<string>;
  endpoint: () => Promise<URL>;
  readonly isCustomEndpoint: boolean;
  /** The host for the region, and how calls to it are signed. */
  readonly regionInfo: () => ReturnType<RegionInfoProvider>;
  credentials: CredentialSource;
  /** How many milliseconds the service is ahead of this machine. */
  readonly clock: { ahead: number };
  retryStrategy: () => Promise<RetryStrategy | OlderRetryStrategy>;
  maxAttempts: () => Promise<number>;
  readonly userAgent: () => Promise<UserAgentSection[]>;
  readonly logger: Logger;
  httpHandler: HttpHandler;
  httpAuthSchemes: readonly HttpAuthScheme[];
  httpAuthSchemeProvider: HttpAuthSchemeProvider;
}

/** The order of the steps matters: each may use what those before it have settled. */
export function configure(settings: TelemetrySettings): TelemetryConfig {
  const withDefaults = applyDefaults(settings);
  const withUserAgent = resolveUserAgent(withDefaults);
  const withRegion = resolveRegion(withUserAgent);
  const withRetries = resolveRetries(withRegion);
  const withEndpoint = resolveEndpointSettings(withRetries);
  const withSigner = resolveSigner(withEndpoint);
  return resolveExtensions(withSigner, withDefaults.extensions);
}

/** The client's own version, and the name by which its user agent tells the service. */
const clientVersion = '0.0.1';
const serviceId = 'OndriTelemetryTovask';

const { env: environment } = process;

function applyDefaults(settings: TelemetrySettings) {
  const given = Object.fromEntries(Object.entries(settings).filter(([, value]) => value !== undefined)) as TelemetrySettings;
  return {
    region: () => readSetting(regionSelector, environment, regionFileOptions),
    useFipsEndpoint: () => readSetting(fipsSelector, environment),
    useDualstackEndpoint: () => readSetting(dualstackSelector, environment),
    userAgentAppId: () => readSetting(userAgentAppIdSelector, environment),
    credentials: given.credentials ?? defaultProvider({ logger: given.logger }),
    maxAttempts: usualAttempts,
    logger: new NoOpLogger(),
    urlParser: (text: string) => new URL(text),
    regionInfoProvider,
    httpHandler: createHttpHandler(),
    httpAuthSchemes: [signatureScheme],
    httpAuthSchemeProvider: provideHttpAuthOptions,
    extensions: [],
    ...given,
  };
}

type Defaults = ReturnType<typeof applyDefaults>;

const operation = <Value>(setting: Setting<Value>): (() => Promise<Value>) =>
  setting instanceof Function ? (setting as () => Promise<Value>) : async () => setting;

function resolveUserAgent<Config extends Defaults>(config: Config) {
  const userAgentAppId = operation<string | undefined>(config.userAgentAppId);
  return Object.assign(config, { userAgent: () => buildUserAgentSections(serviceId, clientVersion)({ userAgentAppId }) });
}

const resolveRegion = <Config extends Defaults>(config: Config) =>
  Object.assign(config, { region: operation(config.region), useFipsEndpoint: operation(config.useFipsEndpoint) });

function resolveRetries<Config extends Defaults>(config: Config) {
  const settled = Object.assign(config, { maxAttempts: operation(config.maxAttempts) });
  const strategy = config.retryStrategy ?? createRetryStrategy(() => settled.maxAttempts());
  return Object.assign(settled, { retryStrategy: operation(strategy) });
}

const resolveSigner = <Config extends Defaults>(config: Config) =>
  Object.assign(config, { credentials: operation(config.credentials) as CredentialSource, clock: { ahead: 0 } });
