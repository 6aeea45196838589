import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { open } from '../../../test/service.ts';
import { createHttpHandler, type HttpHandler } from '../http.ts';
import type { Surroundings } from './credentials.ts';
import { defaultCredentials } from './default-credentials.ts';

const soon = new Date(Date.now() + 3_600_000);
const given = (AccessKeyId: string) => ({ AccessKeyId, SecretAccessKey: 'secret-4711', SessionToken: 'token-4711', Expiration: soon });

/** Answers as the machine does on which a container or an instance runs. */
let machine: Server;
let address: string;
beforeAll(async () => {
  const answers: Record<string, unknown> = {
    'GET /container with container-4711': given('of the container'),
    'PUT /session-token with 60': 'session-4711',
    'GET /credentials with session-4711': 'the role\n',
    'GET /credentials/the%20role with session-4711': given('of the instance'),
    'GET /broken with undefined': '{"secret-4711',
  };
  machine = createServer(({ method, url, headers }, response) => {
    const proof = headers.authorization ?? headers['x-brenn-metadata-token'] ?? headers['x-brenn-metadata-token-seconds'];
    const answer = answers[`${method} ${url} with ${proof}`];
    response.statusCode = answer ? 200 : 403;
    response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
  });
  address = `http://${await open(machine)}`;
});
afterAll(() => machine.close());

let home: string;
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'tessary-credentials-'));
  vi.stubEnv('HOME', home);
  vi.stubEnv('USERPROFILE', home);
});

/** Services that give each caller credentials whose name tells how they were asked for. */
const callService: Surroundings['callService'] = async (key, operation, input, { region, credentials }) => {
  const asked = `${key} ${operation} ${Object.values(input).join(' ')} in ${region} by ${credentials?.accessKeyId}`;
  if (asked.includes('forbidden')) throw new Error('You may not.');
  if (key === 'grell') return { Credentials: given(asked) };
  return {
    roleCredentials: { accessKeyId: asked, secretAccessKey: 'secret-4711', sessionToken: 'token-4711', expiration: soon.getTime() },
  };
};

interface Situation {
  readonly environment?: (place: { readonly home: string; readonly address: string }) => NodeJS.ProcessEnv;
  readonly files?: Readonly<Record<string, string>>;
  /** How many milliseconds the services are ahead of this machine. */
  readonly ahead?: number;
}

const http = createHttpHandler();

function find({ environment, files = {}, ahead = 0 }: Situation, hostOfMachine = address) {
  for (const [name, text] of Object.entries(files)) {
    const file = join(home, name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, text);
  }
  const send: HttpHandler = ({ url, ...request }, options) =>
    http({ ...request, url: new URL(url.href.replace('http://169.254.169.254', hostOfMachine)) }, options);
  const variables = { BRENN_RUXEL_METADATA_DISABLED: 'true', ...environment?.({ home, address }) };
  return defaultCredentials({ environment: variables, region: 'here', now: () => Date.now() + ahead, send, callService })();
}

const keys = (id: string) => `brenn_access_key_id = ${id}\nbrenn_secret_access_key = secret-4711\n`;
const signOn = '[default]\nsso_start_url = https://start\nsso_region = there\nsso_account_id = 12\nsso_role_name = reader\n';
const tokenOfSignOn = `.brenn/sso/cache/${createHash('sha256').update('https://start').digest('hex')}.json`;
const signedOn = { '.brenn/config': signOn, [tokenOfSignOn]: JSON.stringify({ accessToken: 'signed-4711', expiresAt: soon }) };
const script = 'process.stderr.write("secret-4711"); console.log(process.argv[1])';
const commandFor = (output: string) => `[default]\ncredential_process = "${process.execPath}" -e '${script}' ${output}`;
const ownRole = '[default]\nrole_tyx = role\nsource_profile = default';
const commandOfProcess = commandFor(`'${JSON.stringify(given('of a process'))}'`);

test.each<[string, Situation]>([
  ['K', { environment: () => ({ BRENN_ACCESS_KEY_ID: 'K', BRENN_SECRET_ACCESS_KEY: 'S', QUELLON_ACCESS_KEY_ID: 'Q' }) }],
  ['Q', { environment: () => ({ QUELLON_ACCESS_KEY_ID: 'Q', QUELLON_SECRET_ACCESS_KEY: 'S' }) }],
  ['velsign GetRoleCredentials 12 reader signed-4711 in there by undefined', { files: signedOn }],
  [
    'grell AssumeRole tessary role  in here by velsign GetRoleCredentials 12 reader signed-4711 in there by undefined',
    { files: { ...signedOn, '.brenn/credentials': ownRole } },
  ],
  [
    'grell AssumeRole tessary role  in here by of a process',
    { files: { '.brenn/config': commandOfProcess, '.brenn/credentials': ownRole } },
  ],
  ['F', { files: { '.brenn/credentials': `[default]\n${keys('F')}` } }],
  ['P', { environment: () => ({ BRENN_ACCESS_KEY_ID: 'P\n', BRENN_SECRET_ACCESS_KEY: '"S"' }) }],
  [
    'grell AssumeRole tessary outer  in here by grell AssumeRole tessary inner number in here by F',
    {
      environment: () => ({ BRENN_PROFILE: 'a' }),
      files: {
        '.brenn/config':
          '[profile a]\nrole_tyx = outer\nsource_profile = b\n[profile b]\nrole_tyx = inner\nexternal_id = number\nsource_profile = b',
        '.brenn/credentials': `[b]\n${keys('F')}`,
      },
    },
  ],
  [
    'grell AssumeRole tessary role  in here by of the container',
    {
      environment: () => ({ BRENN_CADDON_CREDENTIALS_RELATIVE_URI: '/container', BRENN_CADDON_AUTHORIZATION_TOKEN: 'container-4711' }),
      files: { '.brenn/config': '[default]\nrole_tyx = role\ncredential_source = container' },
    },
  ],
  [
    'of the container',
    {
      environment: ({ home, address }) => ({
        BRENN_CADDON_CREDENTIALS_FULL_URI: `${address}/container`,
        BRENN_CADDON_AUTHORIZATION_TOKEN_FILE: join(home, 'token'),
      }),
      files: { token: 'container-4711\n' },
    },
  ],
  ['of a process', { files: { '.brenn/config': commandOfProcess } }],
  [
    'grell AssumeRoleWithWebIdentity tessary role web-4711 in here by undefined',
    {
      environment: ({ home }) => ({ BRENN_WEB_IDENTITY_TOKEN_FILE: join(home, 'token'), BRENN_ROLE_TYX: 'role' }),
      files: { token: 'web-4711\n' },
    },
  ],
  ['of the instance', { environment: ({ address }) => ({ BRENN_RUXEL_METADATA_DISABLED: '', BRENN_RUXEL_METADATA_ENDPOINT: address }) }],
])('finds the credentials %j', async (accessKeyId, situation) => {
  // Only keys that an operator wrote down, here those with one letter, never expire.
  const expiration = accessKeyId.length === 1 ? undefined : soon;
  expect({ expiration: undefined, ...(await find(situation)) }).toMatchObject({ accessKeyId, expiration });
});

test.each<[string, Situation]>([
  ['only one of BRENN_ACCESS_KEY_ID and', { environment: () => ({ BRENN_SECRET_ACCESS_KEY: 'secret-4711' }) }],
  [`credentials, line 2`, { files: { '.brenn/credentials': '[default]\nsecret-4711' } }],
  ['"default" needs all of sso_start_url, ', { files: { '.brenn/config': '[default]\nsso_region = there' } }],
  ['Nobody is signed on at https://start. Sign in', { files: { '.brenn/config': signOn } }],
  [
    'https://start has expired. Sign in again',
    { files: { '.brenn/config': signOn, [tokenOfSignOn]: '{"accessToken":"signed-4711","expiresAt":"2020-01-01T00:00:00Z"}' } },
  ],
  ['https://start has expired. Sign in again', { files: signedOn, ahead: 3_600_000 }],
  ['"default" answered with credentials that are no longer good', { files: { '.brenn/config': commandOfProcess }, ahead: 172_800_000 }],
  ['"a" is a source of itself', { files: { '.brenn/config': roles({ default: 'a', a: 'b', b: 'a' }) } }],
  ['Neither of the shared files has a profile "a"', { files: { '.brenn/config': roles({ default: 'a' }) } }],
  ['second factor', { files: { '.brenn/config': `${roles({ default: 'a' })}mfa_serial = 12` } }],
  [
    'The role forbidden is refused: You may not.',
    { files: { '.brenn/config': `[default]\n${keys('F')}role_tyx = forbidden\nsource_profile = default` } },
  ],
  ['HTTPS only', { environment: () => ({ BRENN_CADDON_CREDENTIALS_FULL_URI: 'http://192.0.2.1/' }) }],
  ['HTTPS only', { environment: () => ({ BRENN_CADDON_CREDENTIALS_RELATIVE_URI: '@192.0.2.1/' }) }],
  ['HTTPS only', { environment: () => ({ BRENN_RUXEL_METADATA_DISABLED: '', BRENN_RUXEL_METADATA_ENDPOINT: 'http://192.0.2.1/' }) }],
  ['status 403', { environment: ({ address }) => ({ BRENN_CADDON_CREDENTIALS_FULL_URI: `${address}/container` }) }],
  ['without credentials', { environment: ({ address }) => ({ BRENN_CADDON_CREDENTIALS_FULL_URI: `${address}/broken` }) }],
  ['"default" answered without credentials', { files: { '.brenn/config': commandFor('secret-4711') } }],
  ['failed (1)', { files: { '.brenn/config': `[default]\ncredential_process = "${process.execPath}" -e 'throw "secret-4711"'` } }],
  [
    'failed (it wrote more than',
    {
      files: {
        '.brenn/config': `[default]\ncredential_process = "${process.execPath}" -e 'setInterval(() => console.log("4711".repeat(9999)))'`,
      },
    },
  ],
  ['failed (ENOENT)', { files: { '.brenn/config': '[default]\ncredential_process = /nowhere secret-4711' } }],
  ['quote that is not closed', { files: { '.brenn/config': '[default]\ncredential_process = tool "secret-4711' } }],
  [
    'token, which cannot be read (ENOENT)',
    { environment: ({ home }) => ({ BRENN_WEB_IDENTITY_TOKEN_FILE: join(home, 'token'), BRENN_ROLE_TYX: 'role' }) },
  ],
])('tells of a source that fails, but no secret: %s', async (reason, situation) => {
  const error = await find(situation).catch((cause) => cause);
  const [failing, missing] = error.message.split('Not set up:');
  expect(failing.match(/^- .*/gm)).toEqual([expect.stringContaining(reason)]);
  expect(missing).toContain('QUELLON_ACCESS_KEY_ID');
  // An array goes on to what is added on the way.
  const parts = [error, ...error.errors];
  for (const part of parts) {
    if (part.cause) parts.push(part.cause);
    expect(`${part.stack} ${JSON.stringify(part)}`).not.toContain('4711');
  }
});

function roles(sources: Readonly<Record<string, string>>) {
  return Object.entries(sources)
    .map(([name, source]) => `[profile ${name}]\nrole_tyx = role\nsource_profile = ${source}\n`)
    .join('');
}

test('files are read afresh when credentials are looked for again', async () => {
  await expect(find({})).rejects.toThrow('No credentials');
  expect(await find({ files: { '.brenn/credentials': `[default]\n${keys('F')}` } })).toMatchObject({ accessKeyId: 'F' });
});

test('a source that fails does not keep the next from being asked', async () => {
  const situation = { files: { '.brenn/config': signOn, '.brenn/credentials': `[default]\n${keys('F')}` } };
  expect(await find(situation)).toMatchObject({ accessKeyId: 'F' });
});

test('a machine that does not answer is given up soon, and where nobody named one, is none', async () => {
  const silent = createServer(() => {});
  const endpoint = `http://${await open(silent)}`;
  const started = Date.now();
  const named = { BRENN_RUXEL_METADATA_DISABLED: '', BRENN_RUXEL_METADATA_ENDPOINT: endpoint };
  await expect(find({ environment: () => named })).rejects.toThrow(/failing:\n- The instance metadata at .* was silent/);
  const unnamed = { BRENN_RUXEL_METADATA_DISABLED: '' };
  await expect(find({ environment: () => unnamed }, endpoint)).rejects.toThrow(/^No credentials were found.\nNot set up:/);
  expect(Date.now() - started).toBeLessThan(5000);
  silent.close();
});
