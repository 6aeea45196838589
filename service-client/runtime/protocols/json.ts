/**
 * The json protocol. Every call is a POST to the service's root that names its operation in the header "x-brenn-target";
 * input and answer are JSON objects. A streaming member travels alone as the whole body, in raw bytes; what an answer has
 * beside it stands in headers of the same names in dashed form. An event stream is the whole body too.
 */
import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { type HttpAnswer, type HttpRequest, readBodyText } from '../http.ts';
import { writeJson } from '../json-values.ts';
import { pickMembers } from '../members.ts';
import type { AnswerRules } from '../xml-values.ts';
import { expectNothingBeside, streamedMember } from './body.ts';
import { jsonType, readJsonBody } from './json-body.ts';

export function buildRequest(model: ModelDocument, operation: string, input: Record<string, unknown>, endpoint: URL): HttpRequest {
  const shape = model.operations[operation]?.input;
  const stream = streamedMember(model, shape);
  if (stream) expectNothingBeside(stream.name, input);
  return {
    method: 'POST',
    url: endpoint,
    headers: {
      'content-type': stream ? 'application/octet-stream' : jsonType(model),
      'x-brenn-target': `${model.metadata.targetPrefix}.${operation}`,
    },
    body: stream ? (input[stream.name] as HttpRequest['body']) : writeJson(model, shape, input),
  };
}

export async function readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer, { onMisfit }: AnswerRules): Promise<object> {
  const shape = model.operations[operation]?.output;
  const stream = streamedMember(model, shape);
  if (stream) return { ...membersInHeaders(model, shape, answer), [stream.name]: stream.read(answer, onMisfit) };
  return readJsonBody(model, shape, await readBodyText(answer), onMisfit);
}

function membersInHeaders(model: ModelDocument, shape: ShapeNode | undefined, { headers }: HttpAnswer): object {
  const names = Object.keys(resolve(model, shape).members ?? {});
  const dashed = (name: string) => name.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase();
  return pickMembers(headers, Object.fromEntries(names.map((name) => [name, [undefined, undefined, dashed(name)]])));
}
