import { InputError } from './errors.ts';

/** Text between the tags of an element. */
export class XmlText {
  constructor(readonly value: unknown) {}

  toString(): string {
    const text = String(this.value);
    const [foreign] = /[^\t\n\r\u0020-\uD7FF\uE000-\uFFFD\u{10000}-\u{10FFFF}]/u.exec(text) ?? [];
    if (foreign) throw new InputError(`Input: a text holds the character U+${codeOf(foreign)}, which XML cannot carry.`);
    return text.replace(/[&<>\r]/g, (character) => escapes[character] as string);
  }
}

/** A reader of XML takes a bare carriage return for a line feed. */
const escapes: { readonly [character: string]: string } = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\r': '&#xD;' };

const codeOf = (character: string) => character.charCodeAt(0).toString(16).toUpperCase().padStart(4, '0');
