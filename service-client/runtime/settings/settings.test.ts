/*
 * Runs the settings code on real files in a temporary folder, at three levels: the cached read,
 * the loader that merges both files into profiles, and `readSetting` with its selectors. Several
 * tests depend on when a file is written: a read is kept for the whole process, so a file changed
 * after its first read shows whether the code looks again.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { iniLoader } from './ini-loader.ts';
import { readConfigFileCached } from './read-config-file-cached.ts';
import { readSetting } from './read-setting.ts';
import { dualstackSelector, fipsSelector, regionFileOptions, regionSelector, userAgentAppIdSelector } from './selectors.ts';

let config: string;
let credentials: string;
let environment: NodeJS.ProcessEnv;
// Reads are kept by path, so each test needs paths of its own, or it could get the text of an
// earlier one. Neither file exists until a test writes it.
beforeEach(() => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-settings-'));
  config = join(folder, 'config');
  credentials = join(folder, 'credentials');
  environment = { BRENN_CONFIG_FILE: config, BRENN_CREDENTIALS_FILE: credentials };
});

test('the profiles of both files are one', async () => {
  // `[plugins]` is a profile in the credentials file but not here, where the name lacks `profile`.
  // The indented `region` belongs to `limits` and must not replace `us-west-2`, and the second
  // `[default]` adds to the first. The `#` within a value stays, while ` ;` starts a comment.
  const lines = [
    '\uFEFF# What the tools of this machine share',
    '[default]',
    'region=us-west-2 ; the office',
    'limits =',
    '  region = of the limits',
    '[ profile far away ]',
    '  output =',
    '  query = a = b#c==',
    '[plugins]',
    'region = no profile',
    '[default]',
    'output = json',
  ];
  writeFileSync(config, lines.join('\r\n'));
  writeFileSync(credentials, '[default]\nregion = eu-central-1\nkey = K\n[plugins]\nkey = P');
  const merged = async (options = {}) => Object.fromEntries(await iniLoader.loadProfiles(environment, options));
  expect(await merged()).toEqual({
    default: { region: 'us-west-2', limits: '', output: 'json', key: 'K' },
    'far away': { output: '', query: 'a = b#c==' },
    plugins: { key: 'P' },
  });
  expect(await merged({ preferredFile: 'credentials' })).toMatchObject({ default: { region: 'eu-central-1' } });
});

test.each([
  ['[default]\n\nsecret-4711', 'line 3'],
  ['key = secret-4711', 'line 1'],
  ['[default\nkey = secret-4711', 'line 1'],
])('a damaged file is told by its name and line alone: %j', async (text, line) => {
  writeFileSync(credentials, text);
  const error = await iniLoader.loadProfiles(environment).catch((reason) => reason);
  expect(error.message).toContain(`${credentials}, ${line}`);
  expect(error.message).not.toContain('4711');
});

test('a damaged line matters only to those who need the file', async () => {
  writeFileSync(config, '[default]\nuse_fips_endpoint = true\nregion\n[profile far\nuse_fips_endpoint = false');
  expect(await readSetting(fipsSelector, environment)).toBe(true);
  await expect(readSetting(regionSelector, environment)).rejects.toThrow('line 3');
});

test('a missing file is an empty one, one that cannot be read is not', async () => {
  expect(await iniLoader.loadProfiles(environment)).toEqual(new Map());
  mkdirSync(config);
  await expect(iniLoader.loadProfiles(environment, { ignoreCache: true })).rejects.toThrow(`${config} cannot be read`);
});

test('a file is read once for all, until a read ignores the cache', async () => {
  writeFileSync(config, 'first');
  const [one, other] = [readConfigFileCached(config), readConfigFileCached(config)];
  // The same promise, not just an equal text: callers who ask while the read is under way share
  // it.
  expect(other).toBe(one);
  expect(await one).toBe('first');
  writeFileSync(config, 'second');
  expect(await readConfigFileCached(config)).toBe('first');
  expect(await readConfigFileCached(config, { ignoreCache: true })).toBe('second');
  expect(await readConfigFileCached(config)).toBe('second');

  rmSync(config);
  await expect(readConfigFileCached(config, { ignoreCache: true })).rejects.toMatchObject({ code: 'ENOENT' });
  writeFileSync(config, 'third');
  // The failed read has replaced `second` and is kept like any other, so the new file stays unseen
  // until the cache is ignored.
  await expect(readConfigFileCached(config)).rejects.toMatchObject({ code: 'ENOENT' });
  expect(await readConfigFileCached(config, { ignoreCache: true })).toBe('third');
});

test('a setting comes from the environment, else from the active profile, else it is the default', async () => {
  await expect(readSetting(regionSelector, environment)).rejects.toThrow(/^Region is missing$/);
  expect(await readSetting(dualstackSelector, environment)).toBe(false);

  // The files are written only now: whoever is told of a missing region need not start the application again.
  writeFileSync(config, '[default]\nregion = a\nuse_dualstack_endpoint = True\nsdk-ua-app-id = old\n[profile b]\nregion = b');
  // What was kept from the calls above knows no region, so `a` can only come from the second look,
  // which ignores the cache.
  expect(await readSetting(regionSelector, environment)).toBe('a');
  expect(await readSetting(regionSelector, { ...environment, BRENN_PROFILE: 'b' })).toBe('b');
  expect(await readSetting(regionSelector, { ...environment, BRENN_REGION: 'c' })).toBe('c');
  expect(await readSetting(dualstackSelector, environment)).toBe(true);
  expect(await readSetting(dualstackSelector, { ...environment, BRENN_USE_DUALSTACK_ENDPOINT: 'FALSE' })).toBe(false);
  expect(await readSetting(userAgentAppIdSelector, environment)).toBe('old');
  // `??` passes over a missing key but not an empty one, so the spelling with hyphens is not
  // asked.
  expect(userAgentAppIdSelector.configFileSelector({ sdk_ua_app_id: '', 'sdk-ua-app-id': 'old' })).toBe('');
});

test('an empty variable counts as not set', async () => {
  writeFileSync(config, '[default]\nregion = a\nuse_fips_endpoint = true\nsdk_ua_app_id = b');
  const empty = { ...environment, BRENN_REGION: '', BRENN_USE_FIPS_ENDPOINT: '', BRENN_SDK_UA_APP_ID: '' };
  expect(await readSetting(regionSelector, empty)).toBe('a');
  expect(await readSetting(fipsSelector, empty)).toBe(true);
  expect(await readSetting(userAgentAppIdSelector, empty)).toBe('b');
});

test('the region of the credentials file is preferred', async () => {
  writeFileSync(config, '[default]\nregion = a');
  writeFileSync(credentials, '[default]\nregion = b');
  expect(await readSetting(regionSelector, environment, regionFileOptions)).toBe('b');
});

test('what is neither true nor false is an error that names the setting', async () => {
  await expect(readSetting(fipsSelector, { ...environment, BRENN_USE_FIPS_ENDPOINT: 'yes' })).rejects.toThrow('BRENN_USE_FIPS_ENDPOINT');
  writeFileSync(config, '[default]\nuse_fips_endpoint = 1');
  // `readSetting` swallows the error of its first look at the files; the one expected here comes
  // from the second.
  await expect(readSetting(fipsSelector, environment)).rejects.toThrow('use_fips_endpoint');
});
