/*
 * Wraps the credential providers of the runtime as links for the chain. A provider takes the
 * options and gives a link; only when that link is called are the surroundings fetched and, for
 * most providers, the code imported. The options reach the providers through the environment they
 * are handed, except for the sign-on fields, which `fromSSO` reads directly. Two links are made
 * from others: the profile link asks two in turn, and the one for the relative address calls
 * `fromHttp` with a changed environment.
 */
import type { CredentialProvider, Surroundings } from '../../../service-client/runtime/credentials/credentials.ts';
import { EnvironmentCredentials } from '../../../service-client/runtime/credentials/environment.ts';
import { createHttpHandler } from '../../../service-client/runtime/http.ts';
import type { Logger } from '../../../service-client/runtime/logger.ts';
import { iniLoader } from '../../../service-client/runtime/settings/ini-loader.ts';
import { firstOf, type Link, ProviderError } from './chain.ts';

export interface ChainOptions {
  /** In place of the one that the environment names. */
  readonly profile?: string | undefined;
  readonly logger?: Logger | undefined;
  readonly ssoStartUrl?: string | undefined;
  readonly ssoAccountId?: string | undefined;
  readonly ssoRegion?: string | undefined;
  readonly ssoRoleName?: string | undefined;
  /** The section `[sso-session name]` of the shared configuration file, which has the start URL and the region. */
  readonly ssoSession?: string | undefined;
  /** What providers draw on. Without it, they reach no service that exchanges tokens or roles for credentials. */
  readonly surroundings?: (() => Promise<Surroundings>) | undefined;
}

/**
 * Used where the caller gives no surroundings. `environment` is the live object of the process, so
 * it must be copied before anything is changed in it.
 */
const thisProcess: Surroundings = {
  environment: process.env,
  region: '',
  now: Date.now,
  send: createHttpHandler(),
  // Throws an ordinary error, which `firstOf` records as a reason before it goes on to the next
  // link.
  callService: async () => {
    throw new Error('Nothing can be exchanged for credentials at a service here.');
  },
};

export async function surroundingsOf({ profile, surroundings }: ChainOptions): Promise<Surroundings> {
  const given = surroundings ? await surroundings() : thisProcess;
  // The option overrides the variable: with `profile` "a" and BRENN_PROFILE "b", providers see
  // "a". This happens in a copy, so the environment of the process stays as it was. An empty
  // `profile` changes nothing.
  return profile ? { ...given, environment: { ...given.environment, BRENN_PROFILE: profile } } : given;
}

export type Provider = (options: ChainOptions) => Link;

/** `open` loads the code of a provider, which the chain may never come to. */
const provider =
  (open: () => Promise<CredentialProvider>): Provider =>
  (options) =>
  async () =>
    (await open()).load(await surroundingsOf(options));

/**
 * The argument is the prefix of the variables, as in BRENN_ACCESS_KEY_ID.
 */
export const fromEnv = provider(async () => new EnvironmentCredentials('BRENN'));

export const fromSSO: Provider = (options) => async () => {
  const { loadBySignOn } = await import('../../../service-client/runtime/credentials/single-sign-on.ts');
  const surroundings = await surroundingsOf(options);
  const { ssoSession, ssoStartUrl, ssoRegion, ssoAccountId = '', ssoRoleName = '', logger } = options;
  // Without a session name the options alone count. A name without a matching section gives no
  // session and ends this link, but not the chain.
  const session = ssoSession ? await iniLoader.loadSignOnSession(surroundings.environment, ssoSession) : {};
  if (!session) throw new ProviderError(`The shared configuration file has no section [sso-session ${ssoSession}].`, { logger });
  // Given options go before the session section: `ssoRegion` "here" beats `sso_region` "there",
  // and an empty one falls back to it. Account and role come from the options alone. The keys are
  // spelt as in a profile of the shared files, because `loadBySignOn` takes such a profile.
  const profile = {
    sso_start_url: ssoStartUrl || session.sso_start_url || '',
    sso_region: ssoRegion || session.sso_region || '',
    sso_account_id: ssoAccountId,
    sso_role_name: ssoRoleName,
  };
  return loadBySignOn('given by the application', profile, surroundings);
};

/**
 * Keys of a profile are asked for before its sign-on, as `fromIni` lists them in that order.
 */
const fromProfileKeys = provider(async () => {
  const { SharedIniFileCredentials } = await import('../../../service-client/runtime/credentials/shared-files.ts');
  return new SharedIniFileCredentials();
});

const fromProfileSignOn = provider(async () => {
  const { SsoCredentials } = await import('../../../service-client/runtime/credentials/single-sign-on.ts');
  return new SsoCredentials();
});

/** A profile has keys, a role, or a sign-on of its own. */
export const fromIni: Provider = (options) => () => firstOf([fromProfileKeys(options), fromProfileSignOn(options)]);

export const fromProcess = provider(async () => {
  const { ProcessCredentials } = await import('../../../service-client/runtime/credentials/process.ts');
  return new ProcessCredentials();
});

export const fromTokenFile = provider(async () => {
  const { TokenFileWebIdentityCredentials } = await import('../../../service-client/runtime/credentials/token-file.ts');
  return new TokenFileWebIdentityCredentials();
});

/** Asks the container's full address; where there is none, the relative one. */
export const fromHttp = provider(async () => {
  const { CADDONCredentials } = await import('../../../service-client/runtime/credentials/container.ts');
  return new CADDONCredentials();
});

/** Asks the container's relative address. */
export const fromContainerMetadata: Provider = (options) => async () => {
  const surroundings = await surroundingsOf(options);
  // Hides the full address in a copy, so that `fromHttp` falls back to the relative one. Otherwise
  // it would ask the full address a second time.
  const environment = { ...surroundings.environment, BRENN_CADDON_CREDENTIALS_FULL_URI: undefined };
  // `profile` need not be passed on, as `surroundingsOf` has already worked it into this
  // environment.
  return fromHttp({ surroundings: async () => ({ ...surroundings, environment }) })();
};

export const fromInstanceMetadata = provider(async () => {
  const { RUXELMetadataCredentials } = await import('../../../service-client/runtime/credentials/instance-metadata.ts');
  return new RUXELMetadataCredentials();
});
