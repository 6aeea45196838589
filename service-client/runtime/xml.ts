import sax from 'sax';
import { mostLevels, tooDeep } from './depth.ts';
import { AnswerError } from './errors.ts';

export interface Element {
  readonly name: string;
  readonly children: Element[];
  /** The element's own text. */
  text: string;
}

/** Reads a document. Only the five entities that XML itself names are known; those that a document defines are an error. */
export function parseXml(xml: string): Element {
  const document: Element = { name: '', children: [], text: '' };
  const open = [document];
  const options: object = { strictEntities: true, position: false };
  const parser = sax.parser(true, options);
  parser.onopentag = ({ name }) => {
    if (open.length > mostLevels) throw new AnswerError(tooDeep);
    const element: Element = { name: name.slice(name.indexOf(':') + 1), children: [], text: '' };
    (open.at(-1) as Element).children.push(element);
    open.push(element);
  };
  parser.onclosetag = () => open.pop();
  parser.ontext = parser.oncdata = (text) => {
    (open.at(-1) as Element).text += text;
  };
  // The parser's own message repeats a piece of the text, which may hold a secret.
  parser.onerror = () => {
    throw new AnswerError(`The answer is no XML document, but a text of ${xml.length} characters.`);
  };
  parser.write(xml).close();
  const [root, ...others] = document.children;
  if (!root || others.length > 0) throw new AnswerError(`The answer is a text of ${xml.length} characters without a single root.`);
  return root;
}
