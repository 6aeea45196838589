import { STATUS_CODES } from 'node:http';
import { AnswerError, OutageError, ServiceError } from '../errors.ts';
import { type HttpAnswer, readBodyText } from '../http.ts';
import { parseXml } from '../xml.ts';
import { jsonError, parseJson } from './json-body.ts';
import { xmlError } from './xml-body.ts';

/**
 * Reads why a service refused a call. It may say so in JSON or in XML, whatever its protocol; an answer without a body, as to
 * a HEAD request, says it by its status.
 */
export async function readRefusal(answer: HttpAnswer): Promise<Error> {
  const { status } = answer;
  const text = (await readBodyText(answer)).trim();
  const isOutage = status === 429 || status >= 500;
  try {
    const error = text.startsWith('<') ? xmlError(parseXml(text), status) : text && jsonError(parseJson(text), status);
    if (error) return error;
  } catch (error) {
    if (!isOutage) throw error;
  }
  if (text !== '' && !isOutage) return new AnswerError(`The answer has the status ${status} and names no error.`);
  const meaning = STATUS_CODES[status] ?? 'Unknown';
  const Refusal = isOutage ? OutageError : ServiceError;
  return new Refusal(meaning.replaceAll(' ', ''), `The service answers with the status ${status} (${meaning}).`, status);
}
