import { isTooDeep, tooDeep } from '../depth.ts';
import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { AnswerError, ServiceError } from '../errors.ts';
import { readJson } from '../json-values.ts';
import { type OnMisfit, readingAnswer } from '../misfit.ts';
import { isObject } from '../record.ts';
import { parseExactly } from '../text-values.ts';

/** What a body in JSON is declared as. */
export const jsonType = ({ metadata: { jsonVersion } }: ModelDocument) =>
  jsonVersion ? `application/x-brenn-json-${jsonVersion}` : 'application/json';

/** Reads the body of an answer to a call that succeeded. */
export function readJsonBody(
  model: ModelDocument,
  use: ShapeNode | undefined,
  text: string,
  onMisfit: OnMisfit,
  isPayload = false,
): object {
  const shape: ShapeNode = use ? resolve(model, use) : { type: 'structure' };
  const { members = {}, required = [] } = shape;
  if (text === '' && required.every((name) => members[name]?.location)) return {};
  const body = parseJson(text);
  // Some report an error under a status of success.
  if (isObject(body) && 'message' in body && !shape.document && !members.code) {
    const error = jsonError(body, 200);
    if (error) throw error;
  }
  return readParsed(model, shape, text, body, onMisfit, isPayload) as object;
}

/**
 * Reads what was parsed of a text. Since reading changes it in place, it is parsed again to be read once more. `isPart` of an
 * answer, it may be no object.
 */
export const readParsed = (model: ModelDocument, shape: ShapeNode, text: string, parsed: unknown, onMisfit: OnMisfit, isPart: boolean) =>
  readingAnswer((isLenient) => {
    if (isLenient && isPart && !isObject(parsed)) return parsed;
    return readJson(model, shape, isLenient ? parseJson(text) : parsed, isLenient);
  }, onMisfit);

/** An error is an object of `code`, which may have a namespace before "#", and `message`. */
export function jsonError(body: unknown, status: number): ServiceError | undefined {
  const { code, message } = isObject(body) ? body : {};
  if (typeof code !== 'string') return undefined;
  const name = code.slice(code.indexOf('#') + 1);
  return new ServiceError(name, typeof message === 'string' ? message : name, status);
}

export function parseJson(text: string): unknown {
  let value: unknown;
  try {
    value = parseExactly(text);
  } catch {
    // The parser's own message repeats a piece of the text, which may hold a secret.
    throw new AnswerError(`The answer is no JSON, but a text of ${text.length} characters.`);
  }
  if (isTooDeep(value)) throw new AnswerError(tooDeep);
  return value;
}
