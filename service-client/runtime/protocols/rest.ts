/**
 * What the REST protocols share. A call has its own method, path, query and headers; its body holds what travels nowhere else,
 * or only the member that is its payload.
 */
import { type ModelDocument, type OperationNode, resolve, type ShapeNode } from '../documents.ts';
import { InputError } from '../errors.ts';
import { type HttpAnswer, type HttpRequest, readBodyText, readBytes } from '../http.ts';
import { assignMembers } from '../members.ts';
import type { AnswerRules } from '../xml-values.ts';
import { expectNothingBeside, streamedMember } from './body.ts';
import { bindInput, readBoundMembers } from './http-binding.ts';

/** How structures stand in a body. Each gets the name of the operation and, where there is one, of the payload. */
interface BodyFormat {
  /**
   * Asked for structure bodies only; blob and text payloads get their content type in writeBody.
   */
  type(model: ModelDocument): string;
  write(model: ModelDocument, use: ShapeNode, value: object, operation: string, payload?: string): string;
  /**
   * `use` is undefined for an operation without output, so a format has to cope with that.
   * `payload` is given only when the text is that one member instead of the whole output.
   */
  read(model: ModelDocument, use: ShapeNode | undefined, text: string, rules: AnswerRules, operation: string, payload?: string): object;
}

export const restProtocol = (format: BodyFormat) => ({
  buildRequest(model: ModelDocument, operation: string, input: Readonly<Record<string, unknown>>, endpoint: URL): HttpRequest {
    const definition = model.operations[operation] as OperationNode;
    const bound = bindInput(model, definition, input);
    const method = definition.http?.method ?? 'POST';
    const content = writeBody(format, model, operation, method, bound.body);
    // Bound headers are spread last, so they replace a derived header of the same name. An
    // endpoint path "/v1/" loses its last slash, so that the target "/items" gives "/v1/items".
    return {
      method,
      url: new URL(endpoint.origin + endpoint.pathname.replace(/\/$/, '') + bound.target),
      headers: { ...content?.headers, ...bound.headers },
      body: content?.body,
    };
  },

  async readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer, rules: AnswerRules): Promise<object> {
    const { output } = model.operations[operation] as OperationNode;
    const { members = {}, payload } = resolve(model, output);
    const bound = readBoundMembers(model, members, answer, rules);
    // A stream is handed over before anything here reads the body, since reading would use it up.
    const stream = streamedMember(model, output);
    if (stream) return { ...bound, [stream.name]: stream.read(answer, rules.onMisfit) };
    // Bound members are spread last and so win over body members of the same name.
    if (payload === undefined) return { ...format.read(model, output, await readBodyText(answer), rules, operation), ...bound };
    const use = members[payload] as ShapeNode;
    const { type } = resolve(model, use);
    // The bytes are kept until the type is known: decoding a blob as UTF-8 could damage it.
    const bytes = await readBytes(answer);
    if (type === 'blob') return { ...bound, [payload]: new Uint8Array(bytes) };
    const text = bytes.toString('utf8');
    if (type !== 'structure') return { ...bound, [payload]: text };
    // An empty body leaves a structure payload out and never reaches the format's reader, while a
    // text payload above becomes an empty string.
    return { ...bound, ...(text !== '' && { [payload]: format.read(model, use, text, rules, operation, payload) }) };
  },
});

/**
 * Returns undefined for a request without a body, which then gets no derived content headers
 * either.
 */
function writeBody(format: BodyFormat, model: ModelDocument, operation: string, method: string, values: Readonly<Record<string, unknown>>) {
  const { input = {} } = model.operations[operation] as OperationNode;
  const { members = {}, payload } = resolve(model, input);
  const names = Object.keys(values);
  if (payload === undefined) {
    // A POST whose input declares body members still sends a document when none of them is given.
    // An input without members may be empty too, since `every` holds for an empty list.
    const mayBeEmpty = ['GET', 'HEAD', 'DELETE'].includes(method) || Object.values(members).every(({ location }) => location);
    if (names.length === 0 && mayBeEmpty) return undefined;
    return { headers: { 'content-type': format.type(model) }, body: format.write(model, input, values, operation) };
  }
  expectNothingBeside(payload, values);
  const value = values[payload];
  if (value === undefined) return undefined;
  const use = members[payload] as ShapeNode;
  const shape = resolve(model, use);
  if (shape.type === 'structure') {
    return { headers: { 'content-type': format.type(model) }, body: format.write(model, use, value as object, operation, payload) };
  }
  const type = shape.type === 'blob' ? 'application/octet-stream' : 'text/plain; charset=utf-8';
  const body = value as HttpRequest['body'];
  const { size } = value as { size?: number };
  // Bytes pass without a size because their length is known; a stream has to bring one.
  if (shape.requiresLength && size === undefined && !(body instanceof Uint8Array)) {
    throw new InputError(`Input: ${payload} is a stream whose length must be known: give it a "size".`);
  }
  // A size of 0 still gives "0", since `?.` skips only null and undefined.
  return { headers: assignMembers({ 'content-type': type }, { 'content-length': [undefined, size?.toString()] }), body };
}
