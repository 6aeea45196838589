/*
 * Lays the caller's texts over the kit's own and derives from the result the functions that put
 * tokens and groups into words. The spoken labels of buttons and groups are built on the same
 * token wording, so a caller who replaces `formatToken` changes them too.
 */
import type { Texts } from '../../texts.ts';
import type { InternalOption, InternalToken } from './build-filter-model.ts';
import { labelOfValue } from './known-values.ts';
import { operatorI18nText } from './operator-i18n-text.ts';
import type { Operation } from './query.ts';

/** What is shown of a token, and how it is read out. */
export interface FormattedToken {
  propertyLabel: string;
  operator: string;
  value: string;
  formattedText: string;
}

interface Group {
  operation: Operation;
  tokens: readonly InternalToken[];
}

/** All that the query filter says. */
export interface I18nStrings extends Readonly<Texts['queryFilter']> {
  formatToken: (token: InternalToken) => FormattedToken;
  removeTokenButtonAriaLabel: (token: InternalToken) => string;
  groupAriaLabel: (group: Group) => string;
  groupEditAriaLabel: (group: Group) => string;
}

/** Fills up what the caller leaves to the kit. */
export function i18nStringsOf(given: Partial<I18nStrings> = {}, texts: Texts, options: readonly InternalOption[]): I18nStrings {
  const plain = { ...texts.queryFilter, ...given };
  const formatToken = (token: InternalToken) => {
    const { property, operator } = token;
    const propertyLabel = property?.propertyLabel ?? plain.allProperties;
    // A formatter of the property wins. Without one, or if it gives null or undefined, a list
    // becomes its labels: `['smb', 'ntp']` reads "File share, Time server", or "smb, ntp" while no
    // options are known.
    const value =
      property?.getValueFormatter(operator)?.(token.value) ?? [token.value].flat().map(labelOfValue(property, options)).join(', ');
    return { propertyLabel, operator, value, formattedText: `${propertyLabel} ${operatorI18nText(operator, plain) || operator} ${value}` };
  };
  const nameOf = given.formatToken ?? formatToken;
  const groupAriaLabel = ({ operation, tokens }: Group) =>
    tokens.map((token) => nameOf(token).formattedText).join(` ${operation === 'and' ? plain.operationAndText : plain.operationOrText} `);
  // The caller's texts come last, so a function given there replaces the one built here.
  return {
    formatToken,
    removeTokenButtonAriaLabel: (token) => texts.remove(nameOf(token).formattedText),
    groupAriaLabel,
    groupEditAriaLabel: (group) => `${plain.editTokenHeader}: ${groupAriaLabel(group)}`,
    ...plain,
  };
}
