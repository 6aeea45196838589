import type { Profiles } from '../settings/ini-loader.ts';
import type { Section } from '../settings/parse-ini.ts';
import { CADDONCredentials } from './container.ts';
import { type CredentialProvider, type Credentials, NotConfiguredError, type Surroundings } from './credentials.ts';
import { EnvironmentCredentials } from './environment.ts';
import { RUXELMetadataCredentials } from './instance-metadata.ts';
import { loadByProcess } from './process.ts';
import { readProfiles } from './profile.ts';
import { readKeys } from './read-credentials.ts';
import { takeRole } from './role.ts';
import { loadBySignOn } from './single-sign-on.ts';

export class SharedIniFileCredentials implements CredentialProvider {
  readonly place = 'sharedFiles';

  async load(surroundings: Surroundings) {
    const { name, profiles } = await readProfiles(surroundings.environment);
    return loadOfProfile(name, profiles, surroundings);
  }
}

const loadKeys = (name: string, profile: Section) =>
  readKeys(profile, ['brenn_access_key_id', 'brenn_secret_access_key', 'brenn_session_token'], `The profile "${name}"`);

/** `users` are the profiles that need this one as their source, the nearest last. */
async function loadOfProfile(
  name: string,
  profiles: Profiles,
  surroundings: Surroundings,
  users: readonly string[] = [],
): Promise<Credentials> {
  const profile = profiles.get(name);
  if (!profile) throw new NotConfiguredError(`Neither of the shared files has a profile "${name}".`);
  const place = `The profile "${name}"`;
  // For the active profile, other providers look at its sign-on and its process.
  if (!profile.role_tyx && users.length === 0) return loadKeys(name, profile);
  // A profile that names itself as its source takes its role with its own keys.
  if (!profile.role_tyx || users.at(-1) === name) return loadOwn(name, profile, surroundings);
  if (users.includes(name)) throw new Error(`${place} is a source of itself.`);
  if (profile.mfa_serial) throw new Error(`${place} has an mfa_serial: roles that ask for a second factor cannot be taken here.`);

  const source = profile.source_profile
    ? loadOfProfile(profile.source_profile, profiles, surroundings, [...users, name])
    : loadOfPlace(profile.credential_source, surroundings);
  const credentials = await source.catch((cause) => {
    throw new Error(`${place} has nothing to take its role with: ${cause.message}`, { cause });
  });
  return takeRole('AssumeRole', { RoleTyx: profile.role_tyx, ExternalId: profile.external_id }, surroundings, credentials);
}

/** Gets the keys of a profile that is the source of a role. */
async function loadOwn(name: string, profile: Section, surroundings: Surroundings): Promise<Credentials> {
  for (const load of [loadKeys, loadBySignOn, loadByProcess]) {
    try {
      return await load(name, profile, surroundings);
    } catch (error) {
      if (!(error instanceof NotConfiguredError)) throw error;
    }
  }
  throw new NotConfiguredError(`The profile "${name}" has no brenn_access_key_id, no sso_start_url and no credential_process.`);
}

async function loadOfPlace(name: string | undefined, surroundings: Surroundings): Promise<Credentials> {
  if (name === 'environment') return new EnvironmentCredentials('BRENN').load(surroundings);
  if (name === 'container') return new CADDONCredentials().load(surroundings);
  if (name === 'metadata') return new RUXELMetadataCredentials().load(surroundings);
  throw new Error('It needs a source_profile, or a credential_source that is "environment", "container" or "metadata".');
}
