import { AnswerError, ServiceError } from '../errors.ts';
import { type Element, parseXml } from '../xml.ts';

/** Reads the answer to a call that succeeded; its root has the given name. */
export function parseRoot(text: string, name: string): Element {
  const root = parseXml(text);
  if (root.name === name) return root;
  // Some report an error under a status of success.
  throw xmlError(root, 200) ?? new AnswerError(`The answer is another XML document than ${name}.`);
}

/** An error is an element "Error" with "Code" and "Message", which may stand in an "ErrorResponse". */
export function xmlError(root: Element, status: number): ServiceError | undefined {
  const error = root.name === 'ErrorResponse' ? root.children.find(({ name }) => name === 'Error') : root;
  const textOf = (member: string) => error?.children.find(({ name }) => name === member)?.text;
  const code = error?.name === 'Error' && textOf('Code');
  return code ? new ServiceError(code, textOf('Message') || code, status) : undefined;
}
