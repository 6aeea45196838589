import { inTime } from '../abortable.ts';
import { type HttpRequest, isStream, readBytes, withHeaders } from '../http.ts';
import type { CallContext, Handler, Plugin } from '../middleware/stack.ts';
import type { Signing } from './identity.ts';
import { sign } from './sign.ts';

/** Milliseconds by which clocks differ that no service minds. An answer tells its time in whole seconds, and is on its way for some. */
const tolerance = 60_000;

/** Signs each attempt of a call anew, with the proof that its context holds. */
export const signingPlugin: Plugin = {
  applyToStack(stack) {
    stack.add(
      (next, context) => (call) => {
        const { proof } = context;
        const request = call.request as HttpRequest;
        const send = (proven: HttpRequest) => next({ ...call, request: proven });
        if (!proof) return send(request);
        if (!('token' in proof)) return sendSigned(request, proof, send, context);
        context.secrets?.add(proof.token);
        return send(withHeaders(request, { authorization: `Bearer ${proof.token}` }));
      },
      { name: 'signing', step: 'send', priority: 'high' },
    );
  },
};

async function sendSigned(
  request: HttpRequest,
  { identity, region, name, coversBody }: Signing,
  send: (request: HttpRequest) => ReturnType<Handler>,
  { secrets, options }: CallContext,
) {
  const credentials = await inTime(identity.credentials(), options?.timeout, 'No credentials came');
  if (credentials.sessionToken) secrets?.add(credentials.sessionToken);
  const attempt = async (ahead: number) =>
    send(await sign(request, { credentials, region, name, time: new Date(Date.now() + ahead), coversBody }));

  // Other calls may correct the clock meanwhile, so what counts is the time that this one was signed with.
  const { ahead } = identity.clock;
  const answer = await attempt(ahead);
  const { status, headers } = answer.response;
  const measured = Date.parse(String(headers.date)) - Date.now();
  const isClockOff = Math.abs(measured - ahead) > tolerance;
  if (isClockOff) identity.clock.ahead = measured;
  if (![400, 401, 403].includes(status)) return answer;
  if (!isClockOff) {
    identity.credentials.forget?.(status);
    return answer;
  }
  if (isStream(request.body)) return answer;
  // The connection is free again when the answer was read.
  await readBytes(answer.response);
  return attempt(measured);
}
