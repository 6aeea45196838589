import { activeProfile, iniLoader } from '../settings/ini-loader.ts';
import { NotConfiguredError } from './credentials.ts';

/** The active profile and all others, as they stand in the files now: an operator corrects them and tries again. */
export async function readProfiles(environment: NodeJS.ProcessEnv) {
  const profiles = await iniLoader.loadProfiles(environment, { preferredFile: 'credentials', ignoreCache: true });
  const name = activeProfile(environment);
  return { name, profile: profiles.get(name) ?? {}, profiles };
}

/** The active profile, for providers of its own keys. One with a role acts as that role, never as whoever is beneath it. */
export async function readProfileWithoutRole(environment: NodeJS.ProcessEnv) {
  const { name, profile } = await readProfiles(environment);
  if (profile.role_tyx) throw new NotConfiguredError(`The profile "${name}" acts as its role_tyx only.`);
  return { name, profile };
}
