/*
 * Checks which text is taken first and which ones stand in for it when it is missing. Each text is
 * its own name at the start, and the one that was picked is emptied before the next pick. The
 * names in a row are then the whole order for one case.
 */
import { expect, test } from 'vitest';
import { type DateConstraintTexts, pickDateConstraintText } from './pick-date-constraint-text.ts';

const names = [
  'isoMonthConstraintText',
  'slashedMonthConstraintText',
  'monthConstraintText',
  'isoDateConstraintText',
  'slashedDateConstraintText',
  'dateConstraintText',
  'isoDateTimeConstraintText',
  'slashedDateTimeConstraintText',
  'dateTimeConstraintText',
] as const;

// The flags are month, date only and ISO, as in the parameters. For a month, the second one makes
// no difference.
test.each([
  ['a month', 'ISO', [true, false, true], 'isoMonth month isoDateTime dateTime'],
  ['a month, date only', 'ISO', [true, true, true], 'isoMonth month isoDateTime dateTime'],
  ['a month', 'slashed', [true, false, false], 'slashedMonth month slashedDateTime dateTime'],
  ['a date', 'ISO', [false, true, true], 'isoDate date isoDateTime dateTime'],
  ['a date', 'slashed', [false, true, false], 'slashedDate date slashedDateTime dateTime'],
  ['a date and a time', 'ISO', [false, false, true], 'isoDateTime dateTime'],
  ['a date and a time', 'slashed', [false, false, false], 'slashedDateTime dateTime'],
] as const)('%s, %s: takes the most exact text that is there', (_value, _format, [isMonth, isDateOnly, isIso], order) => {
  const texts: DateConstraintTexts = Object.fromEntries(names.map((name) => [name, name]));
  const pick = (given?: DateConstraintTexts) => pickDateConstraintText(given, isMonth, isDateOnly, isIso);
  const taken = [];
  for (let text = pick(texts); text; text = pick(texts)) {
    taken.push(text.replace('ConstraintText', ''));
    // An empty text counts as missing, so the next pick moves on. The loop would never end without
    // this.
    texts[text as keyof DateConstraintTexts] = '';
  }
  expect(taken.join(' ')).toBe(order);
  expect(pick()).toBeUndefined();
});
