/**
 * The json protocol. Every call is a POST to the service's root that names its operation in the header "x-brenn-target";
 * input and answer are JSON objects. A streaming member travels alone as the whole body, in raw bytes; what an answer has
 * beside it stands in headers of the same names in dashed form. A service that refuses answers with a status of 400 or
 * above and an object of `code`, which may have a namespace before "#", and `message`.
 */
import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { AnswerError, ServiceError } from '../errors.ts';
import type { HttpAnswer, HttpRequest } from '../http.ts';
import { isObject, readJson, writeJson } from '../json-values.ts';

export function buildRequest(model: ModelDocument, operation: string, input: object, endpoint: URL): HttpRequest {
  const { jsonVersion, targetPrefix } = model.metadata;
  const shape = model.operations[operation]?.input;
  const stream = streamOf(model, shape);
  return {
    method: 'POST',
    url: endpoint,
    headers: {
      'content-type': stream ? 'application/octet-stream' : `application/x-brenn-json-${jsonVersion}`,
      'x-brenn-target': `${targetPrefix}.${operation}`,
    },
    body: stream ? (input as Streams)[stream] : JSON.stringify(shape ? writeJson(model, shape, input) : input),
  };
}

type Streams = { readonly [member: string]: AsyncIterable<Uint8Array> | undefined };

export async function readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer): Promise<object> {
  const shape = model.operations[operation]?.output;
  if (answer.status !== 200) throw await readError(answer);
  const stream = streamOf(model, shape);
  if (stream) return { ...membersInHeaders(model, shape, answer), [stream]: answer.body };
  const text = await readText(answer);
  const body = parseObject(text === '' ? '{}' : text);
  return shape ? (readJson(model, shape, body) as object) : body;
}

/** The name of the member that is a stream. */
function streamOf(model: ModelDocument, shape: ShapeNode | undefined): string | undefined {
  const members = Object.entries((shape && resolve(model, shape).members) ?? {});
  return members.find(([, member]) => resolve(model, member).streaming)?.[0];
}

function membersInHeaders(model: ModelDocument, shape: ShapeNode | undefined, { headers }: HttpAnswer): object {
  const names = Object.keys((shape && resolve(model, shape).members) ?? {});
  const dashed = (name: string) => name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase();
  return Object.fromEntries(names.filter((name) => headers[dashed(name)] !== undefined).map((name) => [name, headers[dashed(name)]]));
}

async function readError(answer: HttpAnswer): Promise<Error> {
  const { code, message } = parseObject(await readText(answer));
  if (typeof code !== 'string') return new AnswerError(`The answer has the status ${answer.status} and names no error.`);
  const name = code.slice(code.indexOf('#') + 1);
  return new ServiceError(name, typeof message === 'string' ? message : name, answer.status);
}

async function readText({ body }: HttpAnswer): Promise<string> {
  const chunks: Uint8Array[] = [];
  for await (const chunk of body) chunks.push(chunk);
  return Buffer.concat(chunks).toString('utf8');
}

function parseObject(text: string): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text);
    if (isObject(value)) return value;
  } catch {
    // The parser's own message repeats a piece of the text, which may hold a secret.
  }
  throw new AnswerError(`The answer is no JSON object, but a text of ${text.length} characters.`);
}
