/*
 * Checks that escaped text comes back from the parser unchanged, and that characters outside XML's
 * range are refused.
 */
import { expect, test } from 'vitest';
import { InputError } from './errors.ts';
import { parseXml } from './xml.ts';
import { XmlText } from './xml-text.ts';

test('any text that XML can carry arrives as it was', () => {
  const text = 'a < b && b > c ]]> "\' &amp;\r\n\t\u0085 ä 😀';
  expect(parseXml(`<a>${new XmlText(text)}</a>`).text).toBe(text);
  expect(`${new XmlText('\r')}${new XmlText(5)}`).toBe('&#xD;5');
});

test.each(['\0', '\u001B', '\uFFFF', '\uD83D'])('the character %j is refused', (character) => {
  // The check runs on conversion to a string, not in the constructor, hence the template.
  expect(() => `${new XmlText(`secret${character}`)}`).toThrow(InputError);
});
