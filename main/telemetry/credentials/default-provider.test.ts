/*
 * Runs the whole credential chain against a temporary home directory, a fake HTTP handler and a
 * fake service. Each fake puts its source into the access key ID, so a test can tell from the
 * result who answered. Debug messages are collected as steps and show how far the chain went.
 * Further tests cover the error when nothing is found, the keeping of loaded credentials, and the
 * warning about competing sources.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { Readable } from 'node:stream';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Surroundings } from '../../../service-client/runtime/credentials/credentials.ts';
import type { HttpHandler } from '../../../service-client/runtime/http.ts';
import type { Logger, NoOpLogger } from '../../../service-client/runtime/logger.ts';
import { defaultProvider } from './default-provider.ts';
import type { ChainOptions } from './providers.ts';

let home: string;
// Each test gets an empty home, so files of the real user or of an earlier test cannot yield
// credentials. Node takes the home directory from HOME on POSIX systems and from USERPROFILE on
// Windows, hence both.
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'tessary-telemetry-'));
  vi.stubEnv('HOME', home);
  vi.stubEnv('USERPROFILE', home);
});

const given = (AccessKeyId: string) => ({ AccessKeyId, SecretAccessKey: 'secret-4711' });

/** What the machine answers on which a container or an instance runs. */
const answers: Readonly<Record<string, unknown>> = {
  'http://localhost/full': given('full'),
  'http://169.254.169.254/relative': given('relative'),
  'http://169.254.169.254/session-token': 'session',
  'http://169.254.169.254/credentials': 'role',
  'http://169.254.169.254/credentials/role': given('instance'),
};
/**
 * An address that is not listed gives status 404 with the body `{}`. Text goes out as it is,
 * anything else as JSON.
 */
const send: HttpHandler = async ({ url }) => {
  const answer = answers[url.href];
  const text = typeof answer === 'string' ? answer : JSON.stringify(answer ?? {});
  return { status: answer ? 200 : 404, headers: {}, body: Readable.from([Buffer.from(text)]) };
};
/**
 * Joins key, input values and region into the access key ID, as in "velsign 12 reader signed in
 * there". The order of the properties in `input` is therefore part of what the table below
 * expects. The service `grell` answers in another shape, with `Credentials` at the top.
 */
const callService: Surroundings['callService'] = async (key, _operation, input, { region }) => {
  const { AccessKeyId: accessKeyId, SecretAccessKey: secretAccessKey } = given(`${key} ${Object.values(input).join(' ')} in ${region}`);
  return key === 'grell' ? { Credentials: given('token') } : { roleCredentials: { accessKeyId, secretAccessKey } };
};

interface Situation {
  readonly environment?: NodeJS.ProcessEnv;
  readonly files?: Readonly<Record<string, string>>;
  readonly options?: ChainOptions;
}

/** Runs a chain. `steps` are the debug messages without what they all begin with. */
function run({ environment, files = {}, options }: Situation) {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(home, name)), { recursive: true });
    writeFileSync(join(home, name), text);
  }
  const steps: string[] = [];
  const logger: Logger = { debug: (message) => steps.push(message.replace('telemetry credentials - ', '')), warn() {} };
  // The environment is exactly what the situation gives: spreading an absent one yields an empty
  // object, and variables of the real process stay out.
  const surroundings = async () => ({ environment: { ...environment }, region: 'here', now: Date.now, send, callService });
  // The promise is handed back while the chain may still be running, so `steps` is complete only
  // after `credentials` has settled.
  return { steps, credentials: defaultProvider({ logger, surroundings, ...options })() };
}

const keys = { BRENN_ACCESS_KEY_ID: 'K', BRENN_SECRET_ACCESS_KEY: 'secret-4711' };
const profile = '[a]\nbrenn_access_key_id = A\nbrenn_secret_access_key = secret-4711';
const signOn = { ssoSession: 'office', ssoAccountId: '12', ssoRoleName: 'reader' };
const session = '[sso-session office]\nsso_start_url = https://start\nsso_region = there';
/**
 * The cached token lies in a file named after the SHA-256 of the start URL. The URL here must
 * equal the one in `session`, or the token is not found.
 */
const signedOn = `.brenn/sso/cache/${createHash('sha256').update('https://start').digest('hex')}.json`;
/**
 * Node itself serves as the credential process: `-p` prints the first argument, which is the JSON
 * with the keys.
 */
const command = `[default]\ncredential_process = "${process.execPath}" -p 'process.argv[1]' '${JSON.stringify(given('process'))}'`;
const full = { BRENN_CADDON_CREDENTIALS_FULL_URI: 'http://localhost/full' };
const relative = { BRENN_CADDON_CREDENTIALS_RELATIVE_URI: '/relative' };

// Most rows also set up a source that ranks lower, to prove the order. In the first, the
// environment's keys win over both a profile and a sign-on; in the second, BRENN_PROFILE rules the
// keys out and the sign-on beats the profile. With both container addresses the full one wins, and
// where it answers 404 the relative one is used. Switching off instance metadata does not affect
// the container.
test.each<[string, string, Situation]>([
  ['K', 'defaultProvider::fromEnv', { environment: keys, files: { '.brenn/credentials': profile }, options: signOn }],
  [
    'velsign 12 reader signed in there',
    'defaultProvider::fromSSO',
    {
      environment: { BRENN_PROFILE: 'a' },
      files: {
        '.brenn/credentials': profile,
        '.brenn/config': session,
        [signedOn]: '{ "accessToken": "signed", "expiresAt": "2999-01-01" }',
      },
      options: signOn,
    },
  ],
  ['A', 'defaultProvider::fromIni', { environment: { ...keys, BRENN_PROFILE: 'a' }, files: { '.brenn/credentials': profile } }],
  ['A', 'defaultProvider::fromIni', { environment: keys, files: { '.brenn/credentials': profile }, options: { ...signOn, profile: 'a' } }],
  ['process', 'defaultProvider::fromProcess', { environment: full, files: { '.brenn/config': command } }],
  [
    'token',
    'defaultProvider::fromTokenFile',
    { environment: { ...full, BRENN_WEB_IDENTITY_TOKEN_FILE: import.meta.filename, BRENN_ROLE_TYX: 'role' } },
  ],
  ['full', 'remoteProvider::fromHttp/fromContainerMetadata', { environment: { ...full, ...relative } }],
  ['relative', 'remoteProvider::fromHttp/fromContainerMetadata', { environment: { ...relative, BRENN_RUXEL_METADATA_DISABLED: 'true' } }],
  [
    'relative',
    'remoteProvider::fromHttp/fromContainerMetadata',
    { environment: { ...relative, BRENN_CADDON_CREDENTIALS_FULL_URI: 'http://localhost/gone' } },
  ],
  ['instance', 'remoteProvider::fromInstanceMetadata', {}],
])('the credentials %j come from %s', async (accessKeyId, step, situation) => {
  const { steps, credentials } = run(situation);
  expect(await credentials).toMatchObject({ accessKeyId });
  // The chain stops at the first link that yields credentials, so the last step names the source.
  expect(steps.at(-1)).toBe(step);
});

test('where no link yields credentials, the error keeps what each of them said, but no secret', async () => {
  // The secret is an argument of a command that cannot be started. The expected reason names the
  // profile and the error code, but not the command line.
  const files = { '.brenn/config': '[default]\ncredential_process = /nowhere secret-4711' };
  // Instance metadata is off as soon as the variable holds any text, even "false".
  const { steps, credentials } = run({ environment: { BRENN_RUXEL_METADATA_DISABLED: 'false' }, files });
  const error = await credentials.catch((reason) => reason);
  expect(error).toMatchObject({ message: 'Could not load credentials from any providers', tryNextLink: false });
  // Six links give seven reasons, because the profile link asks for keys and for a sign-on and
  // passes on both answers. The message of the last link is not among them: it is the message of
  // the error itself.
  expect(error.cause.message.split('\n')).toEqual([
    'The environment has no BRENN_ACCESS_KEY_ID.',
    'Skipping SSO provider in default chain (inputs do not include SSO fields).',
    'The profile "default" has no brenn_access_key_id.',
    'The profile "default" has no sso_start_url.',
    'The credential_process of the profile "default" failed (ENOENT).',
    'The environment has no BRENN_WEB_IDENTITY_TOKEN_FILE.',
    'RUXEL Instance Metadata Service access disabled',
  ]);
  // No step follows `remoteProvider`, since the link gives up before it asks instance metadata.
  expect(steps).toEqual([
    'defaultProvider::fromEnv',
    'defaultProvider::fromSSO',
    'defaultProvider::fromIni',
    'defaultProvider::fromProcess',
    'defaultProvider::fromTokenFile',
    'defaultProvider::remoteProvider',
  ]);
});

test('a process is not started again when its keys are refused', async () => {
  const starts = join(home, 'starts');
  // Adds one character to a file at each start, so the length of the file is the number of starts.
  const script = 'require("fs").appendFileSync(process.argv[1], "1"); console.log(process.argv[2])';
  const config = join(home, 'config');
  const output = JSON.stringify(given('process'));
  writeFileSync(config, `[default]\ncredential_process = "${process.execPath}" -e '${script}' "${starts}" '${output}'`);
  const environment = { BRENN_CONFIG_FILE: config };
  const credentials = defaultProvider({ surroundings: async () => ({ environment, region: 'here', now: Date.now, send, callService }) });
  for (let report = 0; report < 3; report++) {
    expect(await credentials()).toMatchObject({ accessKeyId: 'process' });
    // The default provider returns a plain function without `forget`, so the optional call does
    // nothing. Were refused keys dropped here, the file would read "111" after three rounds.
    credentials.forget?.(403);
  }
  expect(readFileSync(starts, 'utf8')).toBe('1');
});

const told: string[] = [];

// Without a logger, or with the silent one, the warning goes to the console; a logger with `warn`
// gets it instead. The class of the silent logger is passed in because modules are loaded anew for
// each row, and a class from an earlier load would be a different one.
test.each([
  ['console', () => undefined],
  ['console', (NoOp: typeof NoOpLogger) => new NoOp()],
  ['logger', () => ({ warn: (text: string) => told.push(`logger: ${text}`) })],
])('a profile and keys that compete are told of once in a process, by the %s', async (place, makeLogger) => {
  told.length = 0;
  vi.spyOn(console, 'warn').mockImplementation((text) => told.push(`console: ${text}`));
  // These go into the real environment because no `surroundings` are given below, and the
  // providers then read `process.env`.
  for (const [name, value] of Object.entries({ ...keys, BRENN_PROFILE: 'a', BRENN_RUXEL_METADATA_DISABLED: 'true' }))
    vi.stubEnv(name, value);
  // As in a process that has not warned yet.
  vi.resetModules();
  // Has to follow the reset: the flag that remembers the warning lives in the module and starts as
  // false only in a fresh copy.
  const { defaultProvider } = await import('./default-provider.ts');
  const logger = makeLogger((await import('../../../service-client/runtime/logger.ts')).NoOpLogger);
  // Both chains fail, as the new home has no profile "a" and instance metadata is off. The second
  // one meets the same conflict but must stay silent.
  for (const _chain of [1, 2]) await expect(defaultProvider({ logger })()).rejects.toThrow('Could not load');
  const start =
    'telemetry credentials - defaultProvider::fromEnv WARNING:\n    Multiple credential sources detected: \n    Both BRENN_PROFILE';
  expect(told).toEqual([expect.stringContaining(`${place}: ${start}`)]);
});
