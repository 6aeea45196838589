/*
 * Checks the two catalogues against each other and against the sources of the page, and the
 * formatter holder with a locale that has no catalogue. The first two tests gather the ids that
 * break a rule and expect an empty list, so a failure names them. Both start from the English ids.
 * The paths are relative, so the tests must run in the folder that holds `ui`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { german } from './de.ts';
import { english } from './en.ts';
import { IntlFormatterHolder } from './intl-formatter-holder.ts';

/**
 * Lets any English id be looked up in the German texts. An id that is missing there gives
 * undefined, which namesIn treats as an empty text.
 */
type Texts = { readonly [id: string]: string };

/** The names of what is filled in, and the marks: "{count, plural, ...}" and "<b>", but not the "{is}" of "one {is}". */
const namesIn = (text = '') =>
  [...new Set([...text.matchAll(/(?<!(?:one|other|=\d) )\{(\w+)[,}]|<(\w+)>/g)].map(([, value, mark]) => value ?? mark))].sort().join();

test('what is filled into a text is the same in both languages', () => {
  // Names are compared sorted and without repeats, so the two languages may use them in another
  // order or more than once. "Connect.silent.text" gives "model" for both: its select branches
  // hold several words and are not taken for names.
  const differing = Object.keys(english).filter((id) => namesIn((german as Texts)[id]) !== namesIn((english as Texts)[id]));
  expect(differing).toEqual([]);
});

test('every text is shown somewhere', () => {
  // The catalogues are left out because they quote their own ids: with them in the search, no id
  // could ever be unused. Tests and comments are searched too.
  const files = readdirSync('ui', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !/messages\/(en|de)/.test(file),
  );
  const source = files.map((file) => readFileSync(join('ui', file), 'utf8')).join('\n');
  // Some ids are put together: text(`Navigation.${page}`).
  const starts = [...source.matchAll(/`([\w.]+\.)\$\{/g)].map(([, start = '']) => start);
  // An id counts as shown if it stands in quotes somewhere, or if it begins like a template:
  // `Navigation.${page}` gives "Navigation." and so covers each id that starts with it.
  const unused = Object.keys(english).filter(
    (id) => !source.includes(`'${id}'`) && !source.includes(`"${id}"`) && !starts.some((start) => id.startsWith(start)),
  );
  expect(unused).toEqual([]);
});

// "de" is not a key of the catalogues, only "de-DE" is. So it falls back to the English texts,
// while the formatter still reports "de" for dates and numbers.
test('a locale without texts of its own gets those of the default locale, and keeps its way of writing dates', () => {
  const holder = new IntlFormatterHolder();
  const first = holder.getIntlFormatter();
  holder.changeLocale('de');
  const formatter = holder.getIntlFormatter();
  expect(formatter).not.toBe(first);
  expect(formatter.locale).toBe('de');
  expect(formatter.messages['Button.cancel']).toBe('Cancel');
  // This makes a formatter without changing the one that the holder keeps.
  expect(holder.createIntlForLocale('de-DE').messages['Button.cancel']).toBe('Abbrechen');
});
