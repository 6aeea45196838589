/*
 * Settles how a call is authenticated before it is serialised. The middleware asks the
 * configuration for the options that suit the operation and region, takes the first whose scheme
 * and credentials are both at hand, and leaves the result in `context.proof`. Signing itself
 * happens later in the stack.
 */
import { serialiserName } from '../../service-client/runtime/middleware/serialisation-plugin.ts';
import type { CallContext, Middleware, Plugin } from '../../service-client/runtime/middleware/stack.ts';
import type { HttpAuthParameters, HttpAuthScheme, HttpAuthSchemeProvider, TelemetryConfig } from './configuration.ts';
import { signingName } from './values.ts';

const schemeId = 'brenn.auth#sigv4';

export const provideHttpAuthOptions: HttpAuthSchemeProvider = ({ region }) => [
  {
    schemeId,
    signingProperties: { name: signingName, region },
    // `prove` gets its `config` this way, while name and region come from the option itself.
    propertiesExtractor: (config, context) => ({ signingProperties: { config, context } }),
  },
];

/** Whoever names the host of a region also knows how calls to it are signed. */
export const signatureScheme: HttpAuthScheme = {
  schemeId,
  // For a custom endpoint nothing is looked up, and the option's own name and region are used.
  // Otherwise the region's information goes first, and each value that it lacks falls back to the
  // option's.
  prove: async (credentials, { name, region, config }) => {
    const { signingService = name, signingRegion = region } = config.isCustomEndpoint ? {} : await config.regionInfo();
    return { identity: { credentials, clock: config.clock }, name: signingService, region: signingRegion };
  },
};

async function httpAuthSchemeParametersProvider(config: TelemetryConfig, { command }: CallContext): Promise<HttpAuthParameters> {
  const region = await config.region();
  // Without a region the call ends here, before anything is serialised or sent.
  if (!region) throw new Error(`expected \`region\` to be configured for \`${schemeId}\``);
  return { operation: command?.operation, region };
}

/**
 * The keys must equal the `schemeId` of an option, or the middleware passes that option over.
 */
const identityProviderConfigProvider = ({ credentials }: TelemetryConfig) => new Map([[schemeId, credentials]]);

const httpAuthSchemeMiddleware =
  (config: TelemetryConfig): Middleware =>
  (next, context) =>
  async (call) => {
    const identities = identityProviderConfigProvider(config);
    for (const option of config.httpAuthSchemeProvider(await httpAuthSchemeParametersProvider(config, context))) {
      const scheme = config.httpAuthSchemes.find((known) => known.schemeId === option.schemeId);
      const identity = identities.get(option.schemeId);
      if (!scheme || !identity) continue;
      const { signingProperties } = option.propertiesExtractor(config, context);
      context.proof = await scheme.prove(identity, { ...option.signingProperties, ...signingProperties });
      // The first option that fits is final: if the call fails later, no other one is tried.
      return next(call);
    }
    throw new Error('The telemetry service takes none of the authentication schemes that this client knows.');
  };

/** Chooses how a call is authenticated, for the signer to do so. */
export const httpAuthSchemePlugin = (config: TelemetryConfig): Plugin => ({
  applyToStack(stack) {
    stack.add(httpAuthSchemeMiddleware(config), {
      name: 'httpAuthSchemeMiddleware',
      step: 'serialize',
      tags: ['HTTP_AUTH_SCHEME'],
      override: true,
      before: serialiserName,
    });
  },
});
