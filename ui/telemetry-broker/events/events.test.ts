/*
 * Checks the telemetry library from the side of an interface. The tests share one console, and
 * each opens pages of its own in it, runs library calls inside the widget's page, and then looks
 * at what comes back. For events and registrations that is the list of submissions, compared as
 * JSON text, so that the order of members counts too. For a page that lacks something it is the
 * list of messages said there.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startConsole } from '../../../test/console/console.ts';

let vendor: Awaited<ReturnType<typeof startConsole>>;
beforeAll(async () => {
  vendor = await startConsole();
});
afterAll(() => vendor.close());

/**
 * The tests that need a session pass this tag. The row 'no session' further down leaves it out to
 * provoke the failure.
 */
const consoleTags = { 'brennc-session-data': {} };

test('events reach the broker two windows up, with their members in order', async () => {
  const { widget, submissions } = await vendor.open({ consoleTags, widgetTags: { 'zvt-data': { telemetryToken: 'widget-token' } } });
  // What the calls need is declared inside the callback, which works with the `library` of the
  // page.
  await widget.evaluate(() => {
    const tracker = library.TelemetryEventTracker.getInstance();
    const payload = { size: 1 };
    const content = { place: 'menu' };
    tracker.addEvent(content);
    tracker.addError('lost', content, { publicEvent: true });
    // The third argument is the metadata of the fatal error, not the options, so the severity is
    // expected inside the event and no `publicEvent` beside it.
    tracker.addFatalError('lost', content, { severity: 2 });
    tracker.addQxfEvaluationEvent(payload, content);
    // From here on no content is given, and the tracker is expected to fill in an empty one.
    tracker.addBrennToskarelQueryEvent(payload);
    tracker.addBrennToskarelCredentialEvent(payload);
    tracker.addDulvekApiEvent(payload);
    tracker.addDulvekCredentialEvent(payload);
    tracker.addDessikCspEvent(payload);
    tracker.addDessikIsolatedIFrameEvent(payload);
    tracker.addDessikImportPackageEvent({ dessikMetadata: payload, dessikImportPackage: payload });
    tracker.addModuleLifecycleEvent(payload);
    tracker.addCloudEditorEvent(payload);
    tracker.addCloudEditorLspEvent(payload);
    tracker.addGobrixProxyEvent(payload);
    tracker.addGobrixCredentialEvent(payload);
    tracker.addBootstrapEvent(payload);
    // This tracker registers by itself, so the same registration is expected a second time. It is
    // submission 19, after the first registration and 17 events, and its event carries
    // `tenant-19`.
    const scheduled = library.ScheduledEventTracker.getInstance();
    scheduled.addBrennSdkEvent(payload);
    scheduled.dangerouslyFlushEvents();
  });
  // The time differs with each run, so only the UTC day is checked. The whole member gives way to
  // the bare word `now`, which is why the expected texts are not valid JSON.
  const now = new RegExp(`"timestamp":"${new Date().toISOString().slice(0, 10)}T[^"]+"`);
  const [registration, ...events] = await submissions();
  expect(registration).toBe('{"source":"ulmerix-v2","telemetryToken":"widget-token"}');
  // Only the wrapper of `tenant-1` is cut off, so an event of another tenant keeps its own and
  // shows up. The closing brace of the wrapper stays, hence the last brace of each event.
  expect(events.map((event) => event.replace(now, 'now').replace(/^\{"tenantId":"tenant-1","event":/, ''))).toEqual([
    '{"type":"log","content":{"place":"menu"},"version":1,now},"publicEvent":false}',
    '{"type":"error","content":{"error":"lost","place":"menu"},"version":1,now},"publicEvent":true}',
    '{"type":"fatal-error","content":{"error":"lost","place":"menu"},"fatalErrorMetadata":{"severity":2},"version":1,now}}',
    '{"type":"qxf-evaluation","qxfEvaluation":{"size":1},"content":{"place":"menu"},"version":1,now}}',
    '{"type":"brenn-toskarel-query","brennToskarelQuery":{"size":1},"content":{},"version":1,now}}',
    '{"type":"brenn-toskarel-credential","brennToskarelCredential":{"size":1},"content":{},"version":1,now}}',
    '{"type":"dulvek-api","dulvekApi":{"size":1},"content":{},"version":1,now}}',
    '{"type":"dulvek-credential","dulvekCredential":{"size":1},"content":{},"version":1,now}}',
    '{"type":"dessik-csp","dessikCsp":{"size":1},"content":{},"version":1,now}}',
    '{"type":"dessik-isolated-iframe","dessikIsolatedIFrame":{"size":1},"content":{},"version":1,now}}',
    '{"type":"dessik-import-package","dessikImportPackage":{"size":1},"dessikMetadata":{"size":1},"content":{},"version":1,now}}',
    '{"type":"module-lifecycle","moduleLifecycle":{"size":1},"content":{},"version":1,now}}',
    '{"type":"cloud-editor","cloudEditor":{"size":1},"content":{},"version":1,now}}',
    '{"type":"cloud-editor-lsp","cloudEditorLsp":{"size":1},"content":{},"version":1,now}}',
    '{"type":"gobrix-proxy","gobrixProxy":{"size":1},"content":{},"version":1,now}}',
    '{"type":"gobrix-credential","gobrixCredential":{"size":1},"content":{},"version":1,now}}',
    '{"type":"zv-bootstrap","zvBootstrap":{"size":1},"content":{},"version":1,now}}',
    registration,
    '{"tenantId":"tenant-19","event":{"type":"brenn-sdk-metric","brennSdkMetric":{"size":1},"content":{},"version":1,now}}',
    '"flush"',
  ]);
});

// A parent alone becomes a list of one. A list that is given wins over the parent, even when it is
// empty.
test.each([
  [{ token: 'a', parentToken: 'b' }, ['b']],
  [{ token: 'a', parentToken: 'b', tokensForPublicEvents: [] }, []],
  [{ token: 'a', parentToken: 'b', tokensForPublicEvents: ['c', 'd'] }, ['c', 'd']],
])('the tenant %j has its public events sent to %j as well', async (configuration, telemetryTokensForPublicEvents) => {
  const { widget, submissions } = await vendor.open({ consoleTags });
  await widget.evaluate((given) => library.TelemetryEventTracker.getInstance(given), configuration);
  // Making a tracker is enough to register, and without events nothing else is submitted.
  expect(await submissions()).toEqual([JSON.stringify({ source: 'ulmerix-v2', telemetryToken: 'a', telemetryTokensForPublicEvents })]);
});

// Each row lacks one of the three things that a tracker needs: the token, the session or the
// broker.
test.each([
  ['no telemetry configuration', { consoleTags }],
  ['no session', { widgetTags: { 'zvt-data': { telemetryToken: 'a' } } }],
  ['no broker', { widgetTags: { 'zvt-data': { telemetryToken: 'a' }, ...consoleTags }, hasBroker: false }],
])('with %s in the page, an interface goes on without telemetry', async (_, options) => {
  const { widget, said } = await vendor.open(options);
  await widget.evaluate(() => library.TelemetryEventTracker.getInstance().addError('lost'));
  // There is one message whatever is lacking, and the call of `addError` adds neither an error nor
  // a second message.
  expect(said).toEqual(['[Pollixa] Telemetry configuration is missing, events will not be emitted']);
});

test('a package has one token, however its name is spelled', async () => {
  const { widget } = await vendor.open();
  // The first name loses its scope and its capitals and becomes `helppanel`, like the second. The
  // hyphen of the third stays, so that it counts as another package.
  const tokens = await widget.evaluate(() =>
    Promise.all(['@qeln/HelpPanel', 'helppanel', 'help-panel'].map((name) => library.TenantTokenGenerator.createTenantToken(name))),
  );
  expect(tokens[0]).toMatch(/^v1\/[\da-f]{64}$/);
  expect(tokens[1]).toBe(tokens[0]);
  expect(tokens[2]).not.toBe(tokens[0]);
});
