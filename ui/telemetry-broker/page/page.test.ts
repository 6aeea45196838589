import { afterAll, beforeAll, expect, test } from 'vitest';
import { startConsole } from '../../../test/console/console.ts';

let vendor: Awaited<ReturnType<typeof startConsole>>;
beforeAll(async () => {
  vendor = await startConsole();
});
afterAll(() => vendor.close());

const session = { 'brennc-session-data': {} };

test('the page tells where its assets and services are', async () => {
  const page = {
    cdn: 'https://cdn.example/v1',
    custom: { pictures: '/pictures', elsewhere: 'WSS://live.example', STANDARD_perrowadmin_signing_region: 'eu-coast-1' },
    endpoints: { CUSTOM_chat: 'https://chat.example', STANDARD_HelpPanelAPI: 'https://help.example', STANDARD_perrowadmin: '/perrow' },
  };
  const { widget } = await vendor.open({ widgetTags: { 'zv-data': page, ...session }, hasBroker: false });
  const told = await widget.evaluate(() => {
    const provider = library.MetaDataProvider.getInstance();
    return {
      assets: [provider.getAssetUrl('pictures', 'a.svg'), provider.getAssetUrl('elsewhere', 'a'), provider.getAssetUrl('unknown', 'a')],
      services: [provider.getCustomServiceEndpoint('chat'), provider.getCustomServiceEndpoint('mail')],
      help: [provider.getHelpPanelApiEndpoint(), provider.getHelpPanelApiFallbackEndpoint()],
      identity: provider.getPerrowAdminStandardConfig(),
    };
  });
  expect(told).toEqual({
    assets: ['https://cdn.example/v1/pictures/a.svg', 'WSS://live.example/a', undefined],
    services: ['https://chat.example', undefined],
    help: ['https://help.example', undefined],
    identity: { region: 'eu-coast-1', endpoint: '/perrow' },
  });
});

test.each([
  ['zv-data', undefined, 'Pollixa meta tag not found'],
  ['zv-data', '{"csrfToken": secret}', 'Unable to parse Pollixa meta tag contents'],
  ['zvt-data', undefined, 'Pollixa Telemetry meta tag not found'],
  ['zvt-data', '{"telemetryToken": secret}', 'Unable to parse Pollixa Telemetry meta tag contents'],
  ['brennc-session-data', undefined, 'Session data meta tag not found'],
  ['brennc-session-data', '{"identityToken": secret}', 'Unable to parse session data meta tag content'],
  ['brennc-session-data', '"secret"', 'Unable to parse session data meta tag content'],
])('the meta tag %s with the content %s is an error that keeps the secret', async (name, content, message) => {
  const widgetTags = { 'zv-data': {}, 'zvt-data': {}, ...session, [name]: content };
  const { widget } = await vendor.open({ widgetTags, hasBroker: false });
  const [error, cause] = await widget.evaluate(() => {
    try {
      const parser = library.MetaTagDataParser.getInstance();
      return [parser.getMetaTagContent(), parser.getTelemetryMetaTagContent()].map(String);
    } catch (error) {
      return [(error as Error).message, String((error as Error).cause)];
    }
  });
  expect(error).toBe(message);
  expect(cause).not.toContain('secret');
});

test.each([
  ['an event of the window with the broker', { 'brennc-widget-next': '' }, 'event'],
  ['the library of older pages', {}, 'jQuery'],
])('the end of the session is signalled by %s', async (_, widgetTags, way) => {
  // The page of a stranger between the two is no obstacle.
  const { page, widget } = await vendor.open({ consoleTags: session, widgetTags, between: 'https://stranger.example' });
  await page.evaluate(() => {
    document.title = '';
    addEventListener('auth-change-detected', () => {
      document.title += 'event';
    });
    window.BRENNC = {
      jQuery: (given) => ({
        trigger(name) {
          if (given === window.BRENNC && name === 'auth-change-detected') document.title += 'jQuery';
        },
      }),
    };
  });
  await widget.evaluate(() => library.MetaTagDataParser.getInstance().triggerLoggedOutDialog());
  expect(await page.title()).toBe(way);
});

test.each([
  [{}, 'brenn-userInfo'],
  [{ zandrelModeEnabled: true, sessionDifferentiator: 'b7' }, '__Secure-brenn-session-id-b7'],
  [{ zandrelModeEnabled: true }, 'Error: sessionDifferentiator is not found in zandrel mode'],
])('the session %j lasts as long as the cookie %s', async (data, cookie) => {
  const { widget } = await vendor.open({ consoleTags: { 'brennc-session-data': data }, widgetTags: { 'zv-data': {} } });
  const name = await widget.evaluate(() => {
    try {
      return library.MetaTagDataParser.getInstance().getLogoutDetectionCookieName();
    } catch (error) {
      return `Error: ${(error as Error).message}`;
    }
  });
  expect(name).toBe(cookie);
});

test('cookies are read whole, or decoded up to a second "="', async () => {
  const { widget } = await vendor.open({ cookies: { b: 'x=y', json: '%7B%22name%22:%22J%FCrgen %u2713 100%%22}' } });
  const values = await widget.evaluate(() => {
    const { parseCookie, readCookie } = library;
    return [readCookie('b'), parseCookie('b'), readCookie('json'), readCookie('c'), parseCookie('c'), parseCookie('a', 'a=1; a=2')];
  });
  expect(values).toEqual(['x', 'x=y', '{"name":"Jürgen ✓ 100%"}', null, undefined, '1']);
});
