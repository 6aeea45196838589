/**
 * Turns operator symbols into fixed names for analytics, independent of the language shown; an
 * unlisted operator passes unchanged.
 */
const names = new Map([
  ['=', 'equals'],
  ['!=', 'not_equals'],
  ['>', 'greater_than'],
  ['>=', 'greater_than_equal'],
  ['<', 'less_than'],
  ['<=', 'less_than_equal'],
  [':', 'contains'],
  ['!:', 'not_contains'],
  ['^', 'starts_with'],
  ['!^', 'not_starts_with'],
]);

export const operatorAnalyticsName = (operator: string) => names.get(operator) ?? operator;
