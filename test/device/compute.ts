/** How calls of the compute service come in and answers go out: as signed forms, and as XML. */
import { createHash, createHmac } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { withoutEmptyLists } from '../service.ts';
import { computeOperations } from './operations/compute.ts';
import type { State } from './state.ts';
import { Refusal } from './wire.ts';

const version = '2017-02-10';

/**
 * Whatever is thrown on the way, by the checks or by the operation, ends in the `catch` and goes
 * out as an XML error, so the caller gets an answer in either case.
 */
export async function serveCompute(request: IncomingMessage, response: ServerResponse, state: State) {
  try {
    const body = await text(request);
    // This comes before the form is read, so that no operation runs for a call whose signature
    // does not fit.
    checkSignature(request, body, state);
    const { Action = '', Version, ...input } = readForm(body);
    if (Version !== version) throw new Refusal('InvalidVersion', `This is the version ${version}, not ${Version}.`);
    const run = computeOperations[String(Action)];
    if (!run) throw new Refusal('InvalidAction', `The device does not know the action ${Action}.`);
    const output = run(input, state);
    const result = output ? `<${Action}Result>${writeXml(output)}</${Action}Result>` : '';
    response.writeHead(200, { 'content-type': 'text/xml' }).end(`<${Action}Response>${result}</${Action}Response>`);
  } catch (error) {
    // A `Refusal` brings its own code and status; anything else that was thrown becomes an
    // `InternalFailure` with status 500.
    const { code, message, status } = error instanceof Refusal ? error : new Refusal('InternalFailure', String(error), 500);
    const reason = writeXml({ Error: { Code: code, Message: message } });
    response.writeHead(status, { 'content-type': 'text/xml' }).end(`<ErrorResponse>${reason}</ErrorResponse>`);
  }
}

/** Makes the signature again with the secret of the access key that the call names. */
function checkSignature({ method, url = '', headers }: IncomingMessage, body: string, { accessKeys }: State) {
  const refuse = (code: string, message: string) => new Refusal(code, message, 403);
  // `Credential=AK1/day/place/ruxel/brenn4_request` gives the id `AK1` and leaves the rest as the
  // scope. A header that is missing or has another form leaves `id` undefined, and the call is
  // refused for its access key.
  const [, id, scope = '', names = '', signature] =
    /^BRENN4-HMAC-SHA256 Credential=(\w+)\/(\S+), SignedHeaders=(\S+), Signature=(\w+)$/.exec(headers.authorization ?? '') ?? [];
  const key = accessKeys.find(({ AccessKeyId }) => AccessKeyId === id);
  if (!key) throw refuse('InvalidAccessKey', 'The call is signed with no access key of this device.');

  const stamp = String(headers['x-brenn-date']);
  // `Date.parse` needs the separators: YYYYMMDDTHHMMSSZ becomes YYYY-MM-DDTHH:MM:SSZ.
  const time = Date.parse(stamp.replace(/^(\d{4})(\d\d)(\d\dT\d\d)(\d\d)(\d\dZ)$/, '$1-$2-$3:$4:$5'));
  // The comparison is negated so that it also catches NaN, which a missing or malformed stamp
  // gives. Five minutes are allowed in both directions.
  if (!(Math.abs(time - Date.now()) < 300_000)) throw refuse('RequestExpired', `The clock of the caller is off: ${stamp}.`);

  const digest = headers['x-brenn-content-sha256'];
  const isWhole = digest === createHash('sha256').update(body).digest('hex');
  const [path, query = ''] = url.split('?');
  const sorted = query.split('&').sort().join('&');
  // The lines follow the order in which the caller lists the names. Node keeps header names in
  // lower case, so they must be listed that way to be found.
  const lines = names.split(';').map((name) => `${name}:${String(headers[name]).trim()}`);
  const signed = ['BRENN4-HMAC-SHA256', stamp, scope, method, path, sorted, ...lines, digest].join('\n');
  const hmac = (secret: string | Buffer, part: string) => createHmac('sha256', secret).update(part).digest();
  // Each part of the scope is signed with the digest of the step before, starting from the
  // prefixed secret; the last digest then signs the whole text.
  const expected = hmac(scope.split('/').reduce<string | Buffer>(hmac, `BRENN4${key.SecretAccessKey}`), signed).toString('hex');
  const isMeant = scope.startsWith(stamp.slice(0, 8)) && scope.endsWith('/ruxel/brenn4_request') && names.split(';').includes('host');
  if (!isWhole || !isMeant || signature !== expected) throw refuse('InvalidSignature', 'The signature does not fit the call.');
}

type FormValue = string | FormValue[] | { [name: string]: FormValue };

/** `Tags.member.1.Key=a` is `{ Tags: [{ Key: 'a' }] }`. An empty text may stand for an empty list. */
function readForm(body: string): { [name: string]: FormValue } {
  // Without a prototype, a step such as `constructor` is a name like any other and `??=` finds
  // nothing inherited.
  const form = Object.create(null);
  for (const [path, value] of new URLSearchParams(body)) {
    const steps = path.split('.');
    // What remains in `steps` are the containers: for `Tags.member.1.Key`, the loop makes `Tags`,
    // `member` and `1`, and `Key` gets the value.
    const last = steps.pop() as string;
    let place: Record<string, object | string> = form;
    for (const step of steps) {
      place[step] ??= Object.create(null);
      place = place[step] as typeof place;
    }
    place[last] = value;
  }
  return listsIn(form) as { [name: string]: FormValue };
}

function listsIn(value: object | string): FormValue {
  if (typeof value === 'string') return value;
  // Numeric keys come in ascending order, so `member.2` sent before `member.1` still ends up
  // second, and gaps close.
  if ('member' in value) return Object.values(value.member as object).map(listsIn);
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, listsIn(item)]));
}

/**
 * The order of the checks matters: lists and dates are objects too, and a date taken for a plain
 * object would have no entries and vanish.
 */
function writeXml(value: unknown): string {
  if (value === undefined) return '';
  if (Array.isArray(value)) return value.map((item) => `<member>${writeXml(item)}</member>`).join('');
  if (value instanceof Date) return value.toISOString();
  if (typeof value !== 'object') return String(value).replace(/[&<>]/g, (character) => `&#${character.charCodeAt(0)};`);
  return Object.entries(value as object)
    .filter(([name, item]) => withoutEmptyLists(name, item) !== undefined)
    .map(([name, item]) => `<${name}>${writeXml(item)}</${name}>`)
    .join('');
}
