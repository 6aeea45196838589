/*
 * Describes settings as data: each selector pairs a lookup in the environment with one in a
 * profile and a fallback, and `readSetting` asks them in that order. A lookup answers `undefined`
 * to pass the question on, so `false` and an empty text count as found.
 */
import { NotConfiguredError } from '../credentials/credentials.ts';
import type { FileOptions } from './ini-loader.ts';
import { parseBoolean } from './parse-boolean.ts';
import type { Section } from './parse-ini.ts';

/** Where a setting is found, and what holds when it is nowhere. */
export interface SettingSelector<Value> {
  readonly environmentVariableSelector: (environment: NodeJS.ProcessEnv) => Value | undefined;
  readonly configFileSelector: (profile: Section) => Value | undefined;
  /**
   * A function is called only when nothing was found. It also makes `readSetting` treat damaged
   * files as errors instead of skipping what cannot be read.
   */
  readonly default: Value | (() => Value);
}

export const dualstackSelector: SettingSelector<boolean> = {
  environmentVariableSelector: (environment) => parseBoolean(environment, 'BRENN_USE_DUALSTACK_ENDPOINT', 'ENV'),
  configFileSelector: (profile) => parseBoolean(profile, 'use_dualstack_endpoint', 'CONFIG'),
  default: false,
};

export const fipsSelector: SettingSelector<boolean> = {
  environmentVariableSelector: (environment) => parseBoolean(environment, 'BRENN_USE_FIPS_ENDPOINT', 'ENV'),
  configFileSelector: (profile) => parseBoolean(profile, 'use_fips_endpoint', 'CONFIG'),
  default: false,
};

export const regionSelector: SettingSelector<string> = {
  // An empty variable has to become `undefined` here, as `readSetting` would take an empty text
  // for the region.
  environmentVariableSelector: (environment) => environment.BRENN_REGION || undefined,
  configFileSelector: (profile) => profile.region,
  default: () => {
    throw new NotConfiguredError('Region is missing');
  },
};

export const regionFileOptions: FileOptions = { preferredFile: 'credentials' };

/** The name under which the user agent tells services of the application; by default it tells none. */
export const userAgentAppIdSelector: SettingSelector<string | undefined> = {
  environmentVariableSelector: (environment) => environment.BRENN_SDK_UA_APP_ID || undefined,
  configFileSelector: (profile) => profile.sdk_ua_app_id ?? profile['sdk-ua-app-id'],
  default: undefined,
};
