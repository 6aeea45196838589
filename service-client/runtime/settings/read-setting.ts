import { activeProfile, type FileOptions, iniLoader } from './ini-loader.ts';
import type { SettingSelector } from './selectors.ts';

/** Looks in the environment, then in the active profile of the shared files, then takes the default. */
export async function readSetting<Value>(
  selector: SettingSelector<Value>,
  environment: NodeJS.ProcessEnv,
  fileOptions?: FileOptions,
): Promise<Value> {
  const isOptional = !(selector.default instanceof Function);
  const find = async (ignoreCache: boolean) => {
    const profiles = await iniLoader.loadProfiles(environment, { ...fileOptions, ignoreCache, skipsUnreadable: isOptional });
    return selector.configFileSelector(profiles.get(activeProfile(environment)) ?? {});
  };
  const found =
    selector.environmentVariableSelector(environment) ??
    // What was missing or damaged when the files were first read may have been put right since.
    (await find(false).catch(() => undefined)) ??
    (await find(true));
  if (found !== undefined) return found;
  return selector.default instanceof Function ? selector.default() : selector.default;
}
