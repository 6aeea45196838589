import { afterAll, beforeAll, expect, test } from 'vitest';
import { type ConsoleOptions, startConsole } from '../../../test/console/console.ts';
import type { Completion, PackageRequest } from './package-metadata.ts';

let vendor: Awaited<ReturnType<typeof startConsole>>;
beforeAll(async () => {
  vendor = await startConsole();
});
afterAll(() => vendor.close());

const session = { sessionTYX: 'tyx', accountId: '7', identityToken: 'secret', infrastructureRegion: 'eu-coast-1' };
const widgetTags = { 'brennc-session-data': session };
const metadata = { versionId: '1.4.2', telemetryToken: 'package-token' };
const chat = { packageName: '@qeln/chat', majorVersion: 0 };

/** Loads a package, and gives all that comes of it. */
async function load(request: Partial<PackageRequest>, options: ConsoleOptions = {}) {
  const { widget, requests, said } = await vendor.open({ widgetTags, answer: () => ({ body: metadata }), ...options });
  const outcome = await widget.evaluate(async (request) => {
    const completions: Completion[] = [];
    const onComplete = (completion: Completion) => void completions.push(completion);
    const result = await library.loadPackageMetadata({ ...(request as PackageRequest), onComplete }).catch(String);
    return { result, completions: completions.map(({ error, elapsedTime, ...rest }) => ({ ...rest, error: error?.message })) };
  }, request);
  const sent = await Promise.all(requests.map(async (each) => [each.url(), await each.headerValue('x-userinfo-signed')]));
  return { ...outcome, sent, said };
}

const address = 'https://eu-coast-1.console.brenn.example/dessik/metadata';
const query = 'PackageName=%40qeln%2Fchat&MajorVersion=0&AccountId=7&Region=eu-coast-1&SucceedOnRetry=true';

test('the metadata of a package come from the console of the region', async () => {
  const request = { ...chat, aliasName: 'beta', telemetryToken: 'caller', parentTelemetryTokens: ['page'] };
  const { result, completions, sent, said } = await load(request, { cookies: { 'metrics-req-cat': 'canary' } });
  expect(result).toEqual(metadata);
  expect(sent).toEqual([[`${address}?${query}&AliasName=beta&TrafficCategory=canary`, null]]);
  expect(completions).toEqual([
    {
      ...chat,
      statusCode: 200,
      versionId: '1.4.2',
      telemetryToken: 'package-token',
      parentTelemetryTokens: ['caller', 'page'],
      responseHeaders: { apiGatewayRequestId: 'request-1' },
    },
  ]);
  expect(said).toEqual([]);
});

test('a package for some accounts only is told who is signed in', async () => {
  const { sent } = await load({ ...chat, accessType: 'AllowedAccounts' });
  expect(sent).toEqual([[`${address}?${query}`, 'secret']]);
});

test('the console can ask once who is signed in', async () => {
  const asked: ConsoleOptions = {
    answer: (request) => ({ body: request.headers()['x-userinfo-signed'] ? metadata : { retryWithIdentityToken: true } }),
  };
  expect(await load(chat, asked)).toMatchObject({
    result: metadata,
    sent: [
      [expect.anything(), null],
      [expect.anything(), 'secret'],
    ],
  });
  const { sent, completions } = await load(chat, { answer: () => ({ body: { retryWithIdentityToken: true } }) });
  expect(sent).toHaveLength(2);
  expect(completions).toEqual([expect.objectContaining({ statusCode: 200, error: 'The console names no version of @qeln/chat.' })]);
});

test.each<[string, Partial<PackageRequest>, ConsoleOptions, string, number | undefined]>([
  ['without a version', { majorVersion: undefined }, {}, 'InvalidParametersError: Missing package name or majorVersion.', undefined],
  ['without an account', chat, { widgetTags: {} }, 'InvalidParametersError: Missing accountId or console region.', undefined],
  [
    'without an identity',
    { ...chat, accessType: 'AllowedAccounts' },
    { widgetTags: { 'brennc-session-data': { ...session, identityToken: '' } } },
    'InvalidParametersError: Missing identity token.',
    undefined,
  ],
  [
    'that the console does not give',
    chat,
    { answer: () => ({ status: 502, body: 'secret' }) },
    'InvalidResponseError: The console answered with status 502 when it was asked for @qeln/chat.',
    502,
  ],
  ['with a damaged answer', chat, { answer: () => ({ body: 'secret' }) }, 'SyntaxError: The text is no JSON object.', 200],
])('a package %s is reported once, and fails', async (_, request, options, error, statusCode) => {
  const { result, completions } = await load({ packageName: '@qeln/chat', telemetryToken: 'caller', ...request }, options);
  expect(result).toBe(error);
  expect(completions).toEqual([expect.objectContaining({ error: error.replace(/^\w+: /, '') })]);
  expect(completions[0]?.statusCode).toBe(statusCode);
});

test('what the page knows of a package is not asked for', async () => {
  const { widget, requests } = await vendor.open({ widgetTags, answer: () => ({ body: metadata }) });
  const outcomes = await widget.evaluate(async () => {
    library.knownPackages.set('@qeln/mail@2', { error: 'The page brings no mail.' });
    const outcomes: unknown[] = [];
    const onComplete = ({ statusCode, versionId, telemetryToken, parentTelemetryTokens, error }: Completion) =>
      void outcomes.push([statusCode, versionId, telemetryToken, parentTelemetryTokens, error?.name]);
    const load = (packageName: string) =>
      library.loadPackageMetadata({ packageName, majorVersion: 2, onComplete, telemetryToken: async () => 'caller' });
    const first = await load('@qeln/chat');
    const second = await load('@qeln/chat');
    outcomes.push(first === second);
    outcomes.push(await load('@qeln/mail').catch(String));
    return outcomes;
  });
  expect(requests).toHaveLength(1);
  const loaded = [200, '1.4.2', 'package-token', ['caller'], undefined];
  const failed = [undefined, undefined, undefined, ['caller'], 'InvalidResponseError'];
  expect(outcomes).toEqual([loaded, loaded, true, failed, 'InvalidResponseError: The page brings no mail.']);
});

test.each([
  ['eu-coast-1.console.brenn.example', '?region=eu-coast-2', 'https://eu-coast-2.console.brenn.example/'],
  // A link must not lead the identity token away from the console.
  ['console.brenn-china.example', '?region=stranger.example/', 'https://cn-north-1.console.brenn-china.example/'],
  ['console.example', '', 'https://us-east-1.console.brenn.example/'],
])('a page at %s%s that does not know its region asks %s', async (host, search, asked) => {
  const { infrastructureRegion, ...rest } = session;
  const { sent } = await load(chat, { address: `https://${host}/${search}`, widgetTags: { 'brennc-session-data': rest } });
  expect(sent[0]?.[0]).toMatch(asked);
});

test('each load is an event for the package and those that it is part of', async () => {
  const consoleTags = widgetTags;
  const { widget, submissions } = await vendor.open({ widgetTags, consoleTags, answer: () => ({ body: metadata }) });
  const request = { ...chat, parentTelemetryTokens: ['page'] };
  await widget.evaluate((request) => library.loadPackageMetadata(request), request);
  await expect.poll(submissions).toHaveLength(2);
  const [registration, event] = (await submissions()).map((each) => JSON.parse(each));
  expect(registration).toEqual({ source: 'ulmerix-v2', telemetryToken: 'package-token', telemetryTokensForPublicEvents: ['page'] });
  const dessikMetadata = { ...chat, versionId: '1.4.2', latency: expect.any(Number), statusCode: 200, requestId: 'request-1' };
  expect(event).toMatchObject({ event: { type: 'dessik-import-package', dessikMetadata, content: {} }, publicEvent: true });
});
