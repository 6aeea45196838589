import { homedir } from 'node:os';
import { join } from 'node:path';
import { type IniOptions, parseIni, type Section } from './parse-ini.ts';
import { type ReadOptions, readConfigFileCached } from './read-config-file-cached.ts';

export interface FileOptions extends IniOptions {
  /** Of the two shared files, the one whose value counts where both have one. */
  readonly preferredFile?: 'config' | 'credentials';
}

export type Profiles = ReadonlyMap<string, Section>;

export const activeProfile = (environment: NodeJS.ProcessEnv): string => environment.BRENN_PROFILE || 'default';

export const credentialsFile = (environment: NodeJS.ProcessEnv): string =>
  environment.BRENN_CREDENTIALS_FILE || join(homedir(), '.brenn', 'credentials');

/** Reads the configuration file and the credentials file that the vendor's tools on this machine share. */
export class IniLoader {
  async loadProfiles(
    environment: NodeJS.ProcessEnv,
    { preferredFile = 'config', ...options }: FileOptions & ReadOptions = {},
  ): Promise<Profiles> {
    const [config, credentials] = await Promise.all([
      readConfig(environment, options),
      readSections(credentialsFile(environment), options),
    ]);
    const configured = [...config].flatMap(([section, keys]): [string, Section][] => {
      const name = section === 'default' ? section : /^profile\s+(.+)$/.exec(section)?.[1];
      return name === undefined ? [] : [[name, keys]];
    });
    const profiles = new Map<string, Section>();
    for (const [name, keys] of preferredFile === 'config' ? [...credentials, ...configured] : [...configured, ...credentials]) {
      profiles.set(name, { ...profiles.get(name), ...keys });
    }
    return profiles;
  }

  /** Reads what profiles may share of a sign-on, as it stands in the configuration file now. */
  async loadSignOnSession(environment: NodeJS.ProcessEnv, name: string): Promise<Section | undefined> {
    const config = await readConfig(environment, { ignoreCache: true });
    return config.get(`sso-session ${name}`);
  }
}

export const iniLoader = new IniLoader();

const readConfig = (environment: NodeJS.ProcessEnv, options: ReadOptions & IniOptions) =>
  readSections(environment.BRENN_CONFIG_FILE || join(homedir(), '.brenn', 'config'), options);

async function readSections(file: string, options: ReadOptions & IniOptions) {
  const text = await readConfigFileCached(file, options).catch((cause) => {
    if (cause.code === 'ENOENT' || options.skipsUnreadable) return '';
    throw new Error(`${file} cannot be read (${cause.code}).`, { cause });
  });
  return parseIni(text, file, options);
}
