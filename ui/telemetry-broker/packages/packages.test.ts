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
    answer: (request) =>
      request.headers()['x-userinfo-signed'] ? { body: metadata } : { status: 401, body: { retryWithIdentityToken: true } },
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
  expect(completions).toEqual([
    expect.objectContaining({ statusCode: 200, error: 'The console answered with status 200 and without a version of @qeln/chat.' }),
  ]);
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
    'InvalidResponseError: The console answered with status 502 and without a version of @qeln/chat.',
    502,
  ],
  [
    'with a damaged answer',
    chat,
    { answer: () => ({ body: 'secret' }) },
    'InvalidResponseError: The console answered with status 200 and without a version of @qeln/chat.',
    200,
  ],
])('a package %s is reported once, and fails', async (_, request, options, error, statusCode) => {
  const { result, completions } = await load({ packageName: '@qeln/chat', telemetryToken: 'caller', ...request }, options);
  expect(result).toBe(error);
  expect(completions).toEqual([expect.objectContaining({ error: error.replace(/^\w+: /, '') })]);
  expect(completions[0]?.statusCode).toBe(statusCode);
});

test("what the page's owner overrides is asked for, and reported as what the caller wants", async () => {
  const { widget, requests } = await vendor.open({ widgetTags, answer: () => ({ body: metadata }) });
  const reported = await widget.evaluate(async (chat) => {
    library.requestOverrides.set('@qeln/chat@0', { packageName: '@qeln/talk', host: 'talk.example', consoleRegion: 'eu-coast-2' });
    return new Promise<Completion>((onComplete) => library.loadPackageMetadata({ ...chat, onComplete }));
  }, chat);
  expect(requests[0]?.url()).toMatch(/^https:\/\/talk\.example\/.*PackageName=%40qeln%2Ftalk&.*Region=eu-coast-2/);
  expect(reported).toMatchObject(chat);
});

test('a package is asked for once, and so is each of its variants', async () => {
  const { widget, requests } = await vendor.open({ widgetTags, answer: () => ({ body: metadata }) });
  await widget.evaluate(async (chat) => {
    for (const aliasName of [undefined, 'beta', undefined, 'beta']) await library.loadPackageMetadata({ ...chat, aliasName });
  }, chat);
  expect(requests.map((request) => new URL(request.url()).searchParams.get('AliasName'))).toEqual([null, 'beta']);
});

test('what the page knows of a package is not asked for', async () => {
  const { widget, requests } = await vendor.open({ widgetTags });
  const outcomes = await widget.evaluate(async (metadata) => {
    library.knownPackages.set('@qeln/chat@2', { metadata });
    library.knownPackages.set('@qeln/mail@2', { error: 'The page brings no mail.' });
    const outcomes: unknown[] = [];
    const onComplete = ({ statusCode, versionId, telemetryToken, parentTelemetryTokens, error }: Completion) =>
      void outcomes.push([statusCode, versionId, telemetryToken, parentTelemetryTokens, error?.name]);
    for (const packageName of ['@qeln/chat', '@qeln/mail']) {
      const request = { packageName, majorVersion: 2, onComplete, telemetryToken: async () => 'caller' };
      outcomes.push(await library.loadPackageMetadata(request).catch(String));
    }
    return outcomes;
  }, metadata);
  expect(requests).toEqual([]);
  expect(outcomes).toEqual([
    [200, '1.4.2', 'package-token', ['caller'], undefined],
    metadata,
    [undefined, undefined, undefined, ['caller'], 'InvalidResponseError'],
    'InvalidResponseError: The page brings no mail.',
  ]);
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

test('a page that does not know its region asks where the page around it is', async () => {
  const { infrastructureRegion, ...rest } = session;
  const tags = { widgetTags: { 'brennc-session-data': rest }, consoleTags: { 'brennc-cuva-region': 'eu-coast-3' } };
  const { sent } = await load(chat, tags);
  expect(sent[0]?.[0]).toMatch('https://eu-coast-3.console.brenn.example/');
});

test('a page from the dual-stack domain asks there', async () => {
  const host = 'https://eu-coast-1.console.brenn-dual.example/';
  const { sent } = await load(chat, { address: host });
  expect(sent[0]?.[0]).toMatch(host);
});

test('a load that fails is an event too, whatever was missing', async () => {
  const { widget, submissions, said } = await vendor.open({ widgetTags, consoleTags: widgetTags });
  await widget.evaluate(() => library.loadPackageMetadata({ majorVersion: 2 } as PackageRequest).catch(() => {}));
  await expect.poll(submissions).toHaveLength(2);
  const errorDetails = { code: 'InvalidParametersError', message: 'Missing package name or majorVersion.' };
  expect(JSON.parse((await submissions())[1] ?? '')).toMatchObject({ event: { dessikMetadata: { errorDetails } } });
  expect(said).toEqual([]);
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
