import { abortable } from '../abortable.ts';
import type { CredentialSource } from '../credentials/credentials.ts';
import type { ModelDocument, OperationNode } from '../documents.ts';
import { InputError } from '../errors.ts';
import { type HttpAnswer, type HttpHandler, type HttpRequest, readBytes, type SendOptions } from '../http.ts';
import { sign } from './sign.ts';

/** Who calls a service. */
export interface Identity {
  readonly credentials: CredentialSource;
  /** For services that take a token in place of a signature. */
  readonly token?: (() => Promise<string>) | undefined;
  /** How many milliseconds the services are ahead of this machine; corrected when one of them refuses a call for its time. */
  readonly clock: { ahead: number };
}

/** Milliseconds that no service minds. */
const tolerance = 60_000;

interface Call {
  readonly metadata: ModelDocument['metadata'];
  readonly definition: OperationNode;
  readonly region: string;
  /** Gets what no error may show. */
  readonly secrets: Set<string>;
}

/** Sends a request with the proof of identity that its operation asks for. */
export async function sendSigned(
  { identity, send }: { readonly identity?: Identity | undefined; readonly send: HttpHandler },
  request: HttpRequest,
  { metadata, definition: { authtype, unsignedPayload }, region, secrets }: Call,
  options?: SendOptions,
): Promise<HttpAnswer> {
  if (!identity || !metadata.signatureVersion || authtype === 'none') return send(request, options);
  if (metadata.signatureVersion === 'bearer') {
    if (!identity.token) throw new InputError(`${metadata.serviceId} takes a token, and the client was given none.`);
    const token = await identity.token();
    secrets.add(token);
    return send({ ...request, headers: { ...request.headers, authorization: `Bearer ${token}` } }, options);
  }

  const credentials = await abortable(identity.credentials(), options?.signal);
  if (credentials.sessionToken) secrets.add(credentials.sessionToken);
  const name = metadata.signingName ?? metadata.endpointPrefix;
  const coversBody = !unsignedPayload && authtype !== 'v4-unsigned-body';
  const attempt = async (ahead: number) =>
    send(await sign(request, { credentials, region, name, time: new Date(Date.now() + ahead), coversBody }), options);

  // Other calls may correct the clock meanwhile, so what counts is the time that this one was signed with.
  const { ahead } = identity.clock;
  const answer = await attempt(ahead);
  if (![400, 401, 403].includes(answer.status)) return answer;
  const measured = Date.parse(String(answer.headers.date)) - Date.now();
  const isClockOff = Math.abs(measured - ahead) > tolerance;
  if (!isClockOff) {
    if (answer.status !== 400) identity.credentials.forget?.();
    return answer;
  }
  identity.clock.ahead = measured;
  const isStream = typeof request.body === 'object' && !(request.body instanceof Uint8Array);
  if (isStream) return answer;
  // The connection is free again when the answer was read.
  await readBytes(answer);
  return attempt(measured);
}
