import type { model } from '../service-client/models/device.ts';
import type { Client } from '../service-client/runtime/client.ts';
import { createHttpHandler, filled, type HttpHandler, limited, timed } from '../service-client/runtime/http.ts';
import { ProblemError, WebPageError } from './problem.ts';

export type DeviceModel = typeof model;

/** Milliseconds after which a device that says nothing counts as silent, unless it is known to take longer. */
export const usualTimeout = 4000;
export const longestTimeout = 30_000;

/** Bytes of an answer to what is asked of all devices all the time. One that sends more would slow down the work with the others. */
const longestLook = 200_000;

interface DeviceClientOptions extends Pick<Client<DeviceModel>, 'documents' | 'logger' | 'onEnd' | 'onFailure'> {
  readonly endpoint: URL;
  readonly fingerprint: string | undefined;
  /** Whether another device answers in the place of this one. */
  readonly isOther: () => boolean;
}

/** What a device is called with. It refuses what something else answers in the device's place. */
export function openDeviceClient({ fingerprint, isOther, ...rest }: DeviceClientOptions) {
  const send = createHttpHandler({ fingerprint });
  let peer: string | undefined;
  const client: Client<DeviceModel> = {
    ...rest,
    isStrict: true,
    async send(request, options) {
      if (isOther()) throw new ProblemError({ kind: 'otherDevice' });
      // A call that it does not know, a device may refuse with a page of its web server.
      const answer = await withoutWebPages(send, (status) => status >= 400)(request, options);
      peer = answer.peer;
      return answer;
    },
  };
  return {
    client,
    /** For what the device is asked all the time. Another device in its place is asked too: only so it shows when the right one is back. */
    looking: {
      ...client,
      send(request, options) {
        // Each device knows its state. Only that it is out of order or busy may be said by a page.
        const sendLook = withoutWebPages(send, (status) => status >= 500 || status === 429);
        return timed(limited(filled(sendLook), longestLook), longestTimeout)(request, {
          ...options,
          timeout: longestTimeout,
          connectTimeout: usualTimeout,
        });
      },
    } satisfies Client<DeviceModel>,
    /** The address from which the last call was answered. */
    get peer() {
      return peer;
    },
  };
}

/**
 * Refuses what something else answers in the place of a device: devices lead nowhere else, and send no web pages but with those statuses that
 * `mayBeOwn`.
 */
function withoutWebPages(send: HttpHandler, mayBeOwn: (status: number) => boolean): HttpHandler {
  return async (request, options) => {
    const answer = await send(request, options);
    const { status, headers, body } = answer;
    const leadsElsewhere = status >= 300 && status < 400;
    const isPage = !mayBeOwn(status) && /^text\/html/i.test(String(headers['content-type']));
    if (!leadsElsewhere && !isPage) return answer;
    const error = new WebPageError(`At ${request.url.host}, a web page came in place of an answer.`);
    // What is begun to be read ends with the loop. An answer without content is no page, whatever it is declared as.
    for await (const _ of body) throw error;
    if (leadsElsewhere) throw error;
    return answer;
  };
}
