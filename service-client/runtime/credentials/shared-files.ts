import type { Profiles } from '../settings/ini-loader.ts';
import { type CredentialProvider, type Credentials, NotConfiguredError, type Surroundings } from './credentials.ts';
import { readProfiles } from './profile.ts';
import { readKeys } from './read-credentials.ts';
import { takeRole } from './role.ts';

export class SharedIniFileCredentials implements CredentialProvider {
  async load(surroundings: Surroundings) {
    const { name, profiles } = await readProfiles(surroundings.environment);
    return loadOfProfile(name, profiles, surroundings);
  }
}

const keyNames = ['brenn_access_key_id', 'brenn_secret_access_key', 'brenn_session_token'] as const;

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
  // A profile that names itself as its source takes its role with its own keys.
  if (!profile.role_tyx || users.at(-1) === name) return readKeys(profile, keyNames, place);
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

/** The code of another provider is loaded only for a profile that names it. */
async function loadOfPlace(name: string | undefined, surroundings: Surroundings): Promise<Credentials> {
  if (name === 'environment') {
    const { EnvironmentCredentials } = await import('./environment.ts');
    return new EnvironmentCredentials('BRENN').load(surroundings);
  }
  if (name === 'container') {
    const { CADDONCredentials } = await import('./container.ts');
    return new CADDONCredentials().load(surroundings);
  }
  if (name === 'metadata') {
    const { RUXELMetadataCredentials } = await import('./instance-metadata.ts');
    return new RUXELMetadataCredentials().load(surroundings);
  }
  throw new Error('It needs a source_profile, or a credential_source that is "environment", "container" or "metadata".');
}
