/*
 * Fills in the settings that a caller left out and shapes them into the config a client works
 * with. Defaults are mostly functions, so the environment and the shared files are read when a
 * value is asked for, not when the client is made. Endpoint settings are resolved first, then
 * credentials, clock and authentication are added to the same object, and extensions come last.
 */
import type { CredentialSource, Credentials } from '../../service-client/runtime/credentials/credentials.ts';
import { createHttpHandler } from '../../service-client/runtime/http.ts';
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
import { buildUserAgentSections } from '../../service-client/runtime/user-agent.ts';
import { provideHttpAuthOptions, signatureScheme } from './auth-scheme.ts';
import type { TelemetryConfig } from './configuration.ts';
import { defaultProvider } from './credentials/default-provider.ts';
import { type EndpointSettings, resolveEndpointSettings, regionInfoProvider as usualRegionInfo } from './endpoint.ts';
import { type Extension, resolveExtensions } from './extensions.ts';
import { asOperation, type Setting } from './setting.ts';
import { serviceName } from './values.ts';

/** What is left out comes from the environment and the shared files of this machine. */
export interface TelemetrySettings extends EndpointSettings {
  readonly region?: Setting<string> | undefined;
  readonly useFipsEndpoint?: Setting<boolean> | undefined;
  readonly credentials?: Credentials | CredentialSource | undefined;
  readonly retryStrategy?: Setting<RetryStrategy | OlderRetryStrategy> | undefined;
  readonly maxAttempts?: Setting<number> | undefined;
  readonly logger?: Logger | undefined;
  readonly extensions?: readonly Extension[] | undefined;
}

const clientVersion = '0.0.1';

/**
 * This is the live object and not a copy, so a variable set later is there at the next read.
 */
const { env: environment } = process;

/**
 * A default applies only where a setting is undefined. `logger` has to stand before `credentials`,
 * because the default provider takes it from this same list.
 */
export function configure({
  region = () => readSetting(regionSelector, environment, regionFileOptions),
  useFipsEndpoint = () => readSetting(fipsSelector, environment),
  useDualstackEndpoint = () => readSetting(dualstackSelector, environment),
  urlParser = (text) => new URL(text),
  regionInfoProvider = usualRegionInfo,
  logger = new NoOpLogger(),
  credentials = defaultProvider({ logger }),
  maxAttempts = usualAttempts,
  retryStrategy,
  endpoint,
  tls,
  extensions = [],
}: TelemetrySettings): TelemetryConfig {
  const userAgentAppId = () => readSetting(userAgentAppIdSelector, environment);
  // The default retry strategy refers to `config`, which is declared further down. That works
  // because the arrow function runs only once a call needs the number; running it before `config`
  // is assigned would throw.
  const settled = {
    userAgent: () => buildUserAgentSections(serviceName, clientVersion)({ userAgentAppId }),
    region: asOperation(region),
    useFipsEndpoint: asOperation(useFipsEndpoint),
    maxAttempts: asOperation(maxAttempts),
    retryStrategy: asOperation(retryStrategy ?? createRetryStrategy(() => config.maxAttempts())),
    endpoint,
    tls,
    useDualstackEndpoint,
    urlParser,
    regionInfoProvider,
    logger,
    httpHandler: createHttpHandler(),
  };
  // `Object.assign` writes into the object from `resolveEndpointSettings` and returns that object.
  // Each client gets a `clock` of its own, which starts with no difference to this machine.
  const config: TelemetryConfig = Object.assign(resolveEndpointSettings(settled), {
    credentials: asOperation(credentials),
    clock: { ahead: 0 },
    httpAuthSchemes: [signatureScheme],
    httpAuthSchemeProvider: provideHttpAuthOptions,
  });
  // Extensions get the complete config, so this has to stay the last step.
  return resolveExtensions(config, extensions);
}
