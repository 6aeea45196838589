import { activeProfile, iniLoader } from '../settings/ini-loader.ts';

/** The active profile and all others, as they stand in the files now: an operator corrects them and tries again. */
export async function readProfiles(environment: NodeJS.ProcessEnv) {
  const profiles = await iniLoader.loadProfiles(environment, { preferredFile: 'credentials', ignoreCache: true });
  const name = activeProfile(environment);
  return { name, profile: profiles.get(name) ?? {}, profiles };
}
