/*
 * Builds the chain of places where telemetry credentials may be found and wraps it so that a
 * result is reused. Each load first settles the surroundings, then asks the links in order until
 * one yields. A link gives up by throwing, which sends `firstOf` on to the next, except for the
 * last link, whose error ends the search. A flag shared by the whole module keeps the warning
 * about competing sources to a single one.
 */
import type { CredentialSource } from '../../../service-client/runtime/credentials/credentials.ts';
import { renewed } from '../../../service-client/runtime/credentials/renewed.ts';
import { warn } from '../../../service-client/runtime/logger.ts';
import { firstOf, type Link, ProviderError } from './chain.ts';
import {
  type ChainOptions,
  fromContainerMetadata,
  fromEnv,
  fromHttp,
  fromIni,
  fromInstanceMetadata,
  fromProcess,
  fromSSO,
  fromTokenFile,
  type Provider,
  surroundingsOf,
} from './providers.ts';

/** Finds the credentials with which telemetry is sent, and keeps them until shortly before they expire. */
export function defaultProvider(options: ChainOptions = {}): CredentialSource {
  // The clock is known only once the surroundings have been loaded, so `load` replaces this one.
  // `renewed` gets an arrow function that reads the variable each time; passing `now` itself would
  // tie it to `Date.now`.
  let now = Date.now;
  const load = async () => {
    const surroundings = await surroundingsOf(options);
    now = surroundings.now;
    return firstOf(linksOf(options, surroundings.environment));
  };
  const credentials = renewed(load, () => now());
  // There is no way to drop refused ones: with each report, a process that asks the operator for a code would be started again.
  return () => credentials();
}

const prefix = 'telemetry credentials - ';

/** In the order in which they are asked. */
function linksOf(options: ChainOptions, environment: NodeJS.ProcessEnv): readonly Link[] {
  const { logger } = options;
  const debug = (step: string) => logger?.debug?.(prefix + step);
  // Logs the step before asking, so the last message also names a provider that hangs or fails.
  const ask = (step: string, provider: Provider) => {
    debug(step);
    return provider(options)();
  };

  return [
    async () => {
      // A chosen profile outranks keys in the environment, even a complete pair. It may also come
      // from the `profile` option, which `surroundingsOf` writes into this variable. The error
      // lets the chain go on to the next link.
      if (environment.BRENN_PROFILE) {
        if (environment.BRENN_ACCESS_KEY_ID && environment.BRENN_SECRET_ACCESS_KEY) warnOfTwoSources(logger);
        throw new ProviderError('BRENN_PROFILE is set, skipping fromEnv provider.', { logger });
      }
      return ask('defaultProvider::fromEnv', fromEnv);
    },
    async () => {
      debug('defaultProvider::fromSSO');
      const { ssoStartUrl, ssoAccountId, ssoRegion, ssoRoleName, ssoSession } = options;
      // One field is enough to try the sign-on; an empty string counts as not given.
      if (!ssoStartUrl && !ssoAccountId && !ssoRegion && !ssoRoleName && !ssoSession) {
        throw new ProviderError('Skipping SSO provider in default chain (inputs do not include SSO fields).', { logger });
      }
      return fromSSO(options)();
    },
    async () => ask('defaultProvider::fromIni', fromIni),
    async () => ask('defaultProvider::fromProcess', fromProcess),
    async () => ask('defaultProvider::fromTokenFile', fromTokenFile),
    async () => {
      debug('defaultProvider::remoteProvider');
      const { BRENN_CADDON_CREDENTIALS_FULL_URI: fullUri, BRENN_CADDON_CREDENTIALS_RELATIVE_URI: relativeUri } = environment;
      // Once a container address is set, instance metadata is not asked, even if the container
      // yields nothing.
      if (fullUri || relativeUri) {
        debug('remoteProvider::fromHttp/fromContainerMetadata');
        // With one address alone, the first has asked it already.
        return firstOf(fullUri && relativeUri ? [fromHttp(options), fromContainerMetadata(options)] : [fromHttp(options)]);
      }
      if (environment.BRENN_RUXEL_METADATA_DISABLED) throw new ProviderError('RUXEL Instance Metadata Service access disabled', { logger });
      return ask('remoteProvider::fromInstanceMetadata', fromInstanceMetadata);
    },
    async () => {
      // Reached when all links before it have failed. With `tryNextLink` false, `firstOf` throws
      // this very error and attaches the collected reasons as its cause; otherwise the caller
      // would get only the joined reasons as a message.
      throw new ProviderError('Could not load credentials from any providers', { logger, tryNextLink: false });
    },
  ];
}

const warning = [
  'Multiple credential sources detected: ',
  'Both BRENN_PROFILE and the pair BRENN_ACCESS_KEY_ID/BRENN_SECRET_ACCESS_KEY static credentials are set.',
  'This SDK will proceed with the BRENN_PROFILE value.',
  '',
  'However, a future version may change this behavior to prefer the ENV static credentials.',
  'Please ensure that your environment only sets either the BRENN_PROFILE or the',
  'BRENN_ACCESS_KEY_ID/BRENN_SECRET_ACCESS_KEY pair.',
];

let hasWarned = false;

/** Once in the life of the process. */
function warnOfTwoSources(logger: ChainOptions['logger']) {
  if (hasWarned) return;
  // Set before the message goes out, so a chain that gets here later returns at once.
  hasWarned = true;
  const lines = warning.map((line) => `    ${line}\n`).join('');
  warn(logger, `${prefix}defaultProvider::fromEnv WARNING:\n${lines}`);
}
