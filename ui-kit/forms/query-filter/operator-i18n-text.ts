/**
 * Looks up the text of an operator by way of the name of its entry among the texts; an operator
 * that is not listed gives an empty string.
 */
const members = {
  '=': 'operatorEqualsText',
  '!=': 'operatorDoesNotEqualText',
  '>': 'operatorGreaterText',
  '>=': 'operatorGreaterOrEqualText',
  '<': 'operatorLessText',
  '<=': 'operatorLessOrEqualText',
  ':': 'operatorContainsText',
  '!:': 'operatorDoesNotContainText',
  '^': 'operatorStartsWithText',
  '!^': 'operatorDoesNotStartWithText',
} as const;

export type OperatorTexts = Partial<Record<(typeof members)[keyof typeof members], string>>;

/** What an operator means, in words. */
export function operatorI18nText(operator: string, i18nStrings: OperatorTexts) {
  return isKnown(operator) ? i18nStrings[members[operator]] : '';
}

/**
 * Own keys only: `'toString' in members` would be true.
 */
const isKnown = (operator: string): operator is keyof typeof members => Object.hasOwn(members, operator);
