import type { CredentialSource } from '../../service-client/runtime/credentials/credentials.ts';
import type { HttpHandler } from '../../service-client/runtime/http.ts';
import type { Logger } from '../../service-client/runtime/logger.ts';
import type { CallContext, UserAgentSection } from '../../service-client/runtime/middleware/stack.ts';
import type { OlderRetryStrategy } from '../../service-client/runtime/retry/retry-plugin.ts';
import type { RetryStrategy } from '../../service-client/runtime/retry/retry-strategy.ts';
import type { Proof } from '../../service-client/runtime/signing/identity.ts';
import type { RegionInfo } from './endpoint.ts';

/** What a client works with: whatever may change is asked for at each call. */
export interface TelemetryConfig {
  region: () => Promise<string>;
  endpoint: () => Promise<URL>;
  readonly isCustomEndpoint: boolean;
  /** The host for the region, and how calls to it are signed. */
  readonly regionInfo: () => Promise<Partial<RegionInfo>>;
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

/** What decides how a call is authenticated. */
export interface HttpAuthParameters {
  readonly operation: string | undefined;
  readonly region: string;
}

/** What the signer is told. */
interface SigningProperties {
  readonly name: string;
  readonly region: string;
  readonly config: TelemetryConfig;
  readonly context: CallContext;
}

/** A way in which the service lets a call be authenticated. */
interface HttpAuthOption {
  readonly schemeId: string;
  readonly signingProperties: Pick<SigningProperties, 'name' | 'region'>;
  readonly propertiesExtractor: (
    config: TelemetryConfig,
    context: CallContext,
  ) => { readonly signingProperties: Pick<SigningProperties, 'config' | 'context'> };
}

export type HttpAuthSchemeProvider = (parameters: HttpAuthParameters) => readonly HttpAuthOption[];

/** A way in which this client can prove who calls. */
export interface HttpAuthScheme {
  readonly schemeId: string;
  readonly prove: (credentials: CredentialSource, properties: SigningProperties) => Promise<Proof>;
}
