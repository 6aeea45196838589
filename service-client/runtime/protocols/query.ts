/**
 * The query protocol. Every call is a POST to the service's root with a form: "Action" names the operation, "Version" the
 * interface's version, and the members stand under their paths. The answer is an XML document, named by the operation and
 * "Response", in which an element wraps the output.
 */
import { type ModelDocument, memberOf, resolve } from '../documents.ts';
import { AnswerError, InputError } from '../errors.ts';
import { writeFormMembers } from '../form-values.ts';
import { type HttpAnswer, type HttpRequest, readBodyText } from '../http.ts';
import { encode } from '../text-values.ts';
import { type AnswerRules, readXml } from '../xml-values.ts';
import { parseRoot } from './xml-body.ts';

export function buildRequest(model: ModelDocument, operation: string, input: Record<string, unknown>, endpoint: URL): HttpRequest {
  const shape = model.operations[operation]?.input;
  let body = `Action=${operation}&Version=${model.metadata.apiVersion}`;
  const taken = ['Action', 'Version'].find((name) => name in input && !memberOf(resolve(model, shape), name));
  if (taken) throw new InputError(`Input: ${taken} has a meaning of its own in every request.`);
  writeFormMembers(model, resolve(model, shape), input, '', (path, text) => {
    body += `&${path}=${encode(text)}`;
  });
  return { method: 'POST', url: endpoint, headers: { 'content-type': 'application/x-www-form-urlencoded; charset=utf-8' }, body };
}

export async function readAnswer(model: ModelDocument, operation: string, answer: HttpAnswer, rules: AnswerRules): Promise<object> {
  const shape = model.operations[operation]?.output;
  const text = await readBodyText(answer);
  if (!shape && text === '') return {};
  const root = parseRoot(text, `${operation}Response`);
  const resultWrapper = `${operation}Result`;
  const result = root.children.find(({ name }) => name === resultWrapper);
  if (!shape && !result) return {};
  if (!result) {
    if (!rules.onMisfit) throw new AnswerError(`The answer has no ${resultWrapper}.`);
    rules.onMisfit(`it has no ${resultWrapper}.`);
  }
  return readXml(model, shape ?? { type: 'structure' }, result ?? root, rules) as object;
}
