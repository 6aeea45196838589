/*
 * Checks which sections the builder gives for certain surroundings and how they are joined and
 * cleaned for the header. The builder reads the environment each time it runs, so a test has to
 * stub the variable first.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { buildUserAgentSections, userAgentHeader } from './user-agent.ts';

afterEach(() => vi.unstubAllEnvs());

/**
 * The system's name differs from machine to machine, so it is cut out before comparing.
 */
const namesOf = (sections: readonly (readonly unknown[])[]) => sections.map(([name]) => String(name).replace(/(?<=os\/).*/, '...'));
const always = ['brenn-tessary', 'ua', 'os/...', 'lang/ts', 'md/node'];

test('a service is told who calls, and from where', async () => {
  vi.stubEnv('BRENN_EXECUTION_ENV', 'factory');
  const userAgentAppId = vi.fn(async () => 'line 7');
  const sections = await buildUserAgentSections('Korrin Device', '1.2.3')({ userAgentAppId });
  expect(namesOf(sections)).toEqual([...always, 'api/Korrin Device', 'exec-env/factory', 'app/line 7']);
  expect(userAgentHeader(sections)).toMatch(
    /^brenn-tessary\/1\.2\.3 ua\/2\.1 os\/.* api\/Korrin_Device\/1\.2\.3 exec-env\/factory app\/line_7$/,
  );
});

test('what is not known is left out', async () => {
  // An empty variable counts as absent, just like the empty app id below.
  vi.stubEnv('BRENN_EXECUTION_ENV', '');
  const build = buildUserAgentSections(undefined, '1.2.3');
  expect(namesOf(await build({}))).toEqual(always);
  expect(namesOf(await build({ userAgentAppId: async () => '' }))).toEqual(always);
});

test('no section can add a header or another section', () => {
  // Each unfit character becomes one "_": carriage return and line feed give two, colon and space
  // two more. The emoji gives only one, as it is matched as a whole code point.
  expect(userAgentHeader([['app/a\r\nx: 1'], ['ü', '😀']])).toBe('app/a__x__1 _/_');
});
