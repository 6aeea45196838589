import { platform, release } from 'node:os';
import { type HttpRequest, withHeaders } from './http.ts';
import type { Plugin, UserAgentSection } from './middleware/stack.ts';

/** The client version of the clients that service documents drive. */
export const serviceClientVersion = '3.731.1';

export interface UserAgentSettings {
  readonly userAgentAppId?: (() => Promise<string | undefined>) | undefined;
}

/** Tells a service who calls it, and from what surroundings. */
export const buildUserAgentSections =
  (serviceId: string | undefined, clientVersion: string) =>
  async ({ userAgentAppId }: UserAgentSettings): Promise<UserAgentSection[]> => {
    const sections: UserAgentSection[] = [
      ['brenn-tessary', clientVersion],
      ['ua', '2.1'],
      [`os/${platform()}`, release()],
      ['lang/ts'],
      ['md/node', process.versions.node],
    ];
    if (serviceId) sections.push([`api/${serviceId}`, clientVersion]);
    const surroundings = process.env.BRENN_EXECUTION_ENV;
    if (surroundings) sections.push([`exec-env/${surroundings}`]);
    const appId = await userAgentAppId?.();
    if (appId) sections.push([`app/${appId}`]);
    return sections;
  };

/** The value of the header "user-agent". Within a section, what would end it or cannot stand in a header becomes "_". */
export const userAgentHeader = (sections: readonly UserAgentSection[]) =>
  sections.map((section) => section.join('/').replace(/[^\w!#$%&'*+.^`|~/-]/gu, '_')).join(' ');

/** Puts the sections of a client, and those that the call's context adds, on each request. */
export const userAgentPlugin = (sectionsOfClient: () => Promise<readonly UserAgentSection[]>): Plugin => ({
  applyToStack(stack) {
    stack.add(
      (next, context) => async (call) => {
        const sections = [...(await sectionsOfClient()), ...(context.userAgent ?? [])];
        return next({ ...call, request: withHeaders(call.request as HttpRequest, { 'user-agent': userAgentHeader(sections) }) });
      },
      // Those who pass a request on may change this header, so it is not signed.
      { name: 'userAgent', step: 'send', priority: 'low' },
    );
  },
});
