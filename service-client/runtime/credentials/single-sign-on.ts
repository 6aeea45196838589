import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { homedir } from 'node:os';
import { join } from 'node:path';
import type { Section } from '../settings/parse-ini.ts';
import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { readProfileWithoutRole } from './profile.ts';
import { readCredentials, readRecord } from './read-credentials.ts';

export class SsoCredentials implements CredentialProvider {
  readonly place = 'signOn';

  async load(surroundings: Surroundings) {
    const { name, profile } = await readProfileWithoutRole(surroundings.environment);
    return loadBySignOn(name, profile, surroundings);
  }
}

/** Gets the credentials of the profile's role for the user who signed on at its start URL. */
export async function loadBySignOn(name: string, profile: Section, { callService, now }: Surroundings) {
  const { sso_start_url: startUrl, sso_region: region, sso_account_id: accountId, sso_role_name: roleName } = profile;
  if (!startUrl && !region && !accountId && !roleName) throw new NotConfiguredError(`The profile "${name}" has no sso_start_url.`);
  if (!startUrl || !region || !accountId || !roleName) {
    throw new Error(`The profile "${name}" needs all of sso_start_url, sso_region, sso_account_id and sso_role_name.`);
  }
  const input = { accountId, roleName, accessToken: await readAccessToken(startUrl, now()) };
  const portal = `The sign-on portal of ${startUrl}`;
  const answer = await callService('velsign', 'GetRoleCredentials', input, { region }).catch((cause) => {
    throw new Error(`${portal} gives no credentials for the role ${roleName}: ${cause.message}`, { cause });
  });
  const { accessKeyId, secretAccessKey, sessionToken, expiration } = Object(Object(answer).roleCredentials);
  return readCredentials(
    { AccessKeyId: accessKeyId, SecretAccessKey: secretAccessKey, SessionToken: sessionToken, Expiration: expiration },
    portal,
    now(),
  );
}

/** Whoever signs the user on leaves the token in a file that is named for the start URL. */
async function readAccessToken(startUrl: string, now: number): Promise<string> {
  const name = createHash('sha256').update(startUrl).digest('hex');
  const file = join(homedir(), '.brenn', 'sso', 'cache', `${name}.json`);
  const text = await readFile(file, 'utf8').catch((cause) => {
    throw new Error(`Nobody is signed on at ${startUrl}. Sign in again.`, { cause });
  });
  const { accessToken, expiresAt } = readRecord(text);
  const isGood = typeof accessToken === 'string' && Date.parse(String(expiresAt)) > now;
  if (!isGood) throw new Error(`The sign-on at ${startUrl} has expired. Sign in again.`);
  return accessToken;
}
