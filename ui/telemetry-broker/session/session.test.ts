/*
 * Opens pages in a console that is started once for all tests, and checks the session that the
 * library in the page puts together. The meta tag comes first, the cookies fill in for it, and
 * what goes wrong is expected among the messages in `said`. The last group leaves the session
 * aside and looks at how host and region decide the dual-stack values.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type ConsoleOptions, startConsole } from '../../../test/console/console.ts';

let vendor: Awaited<ReturnType<typeof startConsole>>;
beforeAll(async () => {
  vendor = await startConsole();
});
afterAll(() => vendor.close());

async function sessionOf(options: ConsoleOptions) {
  const { widget, said } = await vendor.open(options);
  return { data: await widget.evaluate(() => library.SessionDataProvider.getInstance().getSessionData()), said };
}

/**
 * The cookie has no member for the account id: `ofCookies` expects the fifth part of the tyx
 * between colons, after an empty fourth one.
 */
const userInfo = encodeURIComponent('{"tyx":"tyx:brenn:perrow::123456789012:user/ada","alias":"north","username":"Ada"}');
/**
 * The middle part holds the differentiator as JSON in base64, while the whole string is the
 * identity token.
 */
const signed = `secret.${btoa('{"sessionDiff":"b7"}')}.secret==`;
const cookies = { 'brenn-userInfo': userInfo, 'brenn-userInfo-signed': signed };
const ofCookies = {
  accountId: '123456789012',
  sessionTYX: 'tyx:brenn:perrow::123456789012:user/ada',
  accountAlias: 'north',
  displayName: 'Ada',
  identityToken: signed,
  sessionDifferentiator: 'b7',
};

test('the session is the one that the page tells', async () => {
  const told = { sessionTYX: 'tyx', accountId: '7', identityToken: 'secret', infrastructureRegion: 'eu-coast-1' };
  const { data, said } = await sessionOf({ widgetTags: { 'brennc-session-data': told }, cookies });
  // The cookies are there too, yet `displayName` and others that only they hold must stay out when
  // the meta tag is complete.
  expect(data).toEqual({ ...told, dualstackEnabledDomain: false, zandrelModeEnabled: false });
  expect(said).toEqual([]);
});

test('what the page does not tell comes from the cookies', async () => {
  const told = { sessionTYX: null, identityToken: 'secret', infrastructureRegion: 'eu-coast-1' };
  const { data, said } = await sessionOf({ widgetTags: { 'brennc-session-data': told }, cookies });
  // `told` is spread last, so `sessionTYX` is expected to stay null although the cookie has one,
  // while the missing `accountId` comes from the cookie.
  expect(data).toMatchObject({ ...ofCookies, ...told });
  expect(said).toEqual([expect.stringContaining('{"missingFieldsInSessionData":["sessionTYX","accountId"]}')]);
});

const unknownRegion = "Couldn't determine console domain and dual-stack values.";
const noLegacy = 'Unable to parse the data using legacy methods';

test.each([
  ['no meta tag', undefined, cookies, ofCookies, ['failed to parse meta tag brennc-session-data', unknownRegion]],
  ['a damaged meta tag', '{"identityToken": secret', cookies, ofCookies, ['failed to parse meta tag brennc-session-data', unknownRegion]],
  [
    'a damaged signature',
    undefined,
    { ...cookies, 'brenn-userInfo-signed': 'secret' },
    { ...ofCookies, identityToken: 'secret', sessionDifferentiator: undefined },
    ['failed to parse meta tag brennc-session-data', 'Unable to decrypt userInfoSigned cookie', unknownRegion],
  ],
  [
    'a damaged cookie',
    undefined,
    { ...cookies, 'brenn-userInfo': 'secret' },
    {},
    ['failed to parse meta tag brennc-session-data', noLegacy, unknownRegion],
  ],
  ['no cookie', undefined, {}, {}, ['failed to parse meta tag brennc-session-data', noLegacy, unknownRegion]],
])('with %s the page goes on, and keeps the secret', async (_, content, given, expected, messages) => {
  const { data, said } = await sessionOf({ widgetTags: { 'brennc-session-data': content }, cookies: given });
  // A damaged user cookie is expected to cost the whole session, even the token from the intact
  // signed cookie.
  expect(data).toEqual({ ...expected, zandrelModeEnabled: false });
  expect(said).toEqual(messages.map((message) => expect.stringContaining(message)));
  // The damaged values contain this word, so a message that quoted its input would fail here.
  expect(said.join()).not.toContain('secret');
});

// The partition of us-gov-east-1 has no `dualstackRootDomain`, so false and its plain root domain
// are expected even at a host of no partition. That of eu-coast-1 has one, and the same host
// leaves both values undefined.
test.each([
  ['eu-coast-1.console.brenn-dual.example', 'eu-coast-1', true, 'brenn-dual.example'],
  ['eu-coast-1.console.brenn.example', 'eu-coast-1', false, undefined],
  ['console.example', 'eu-coast-1', undefined, undefined],
  ['console.example', 'us-gov-east-1', false, 'brenn-gov.example'],
])('a page at %s for the region %s: dual-stack %s', async (host, region, dualstackEnabledDomain, websiteDomainDualstack) => {
  const { widget } = await vendor.open({ address: `https://${host}/` });
  const data = await widget.evaluate((region) => library.SessionDataParser.getInstance().getDualstackDomainData(region), region);
  expect(data).toEqual({ dualstackEnabledDomain, websiteDomainDualstack });
});
