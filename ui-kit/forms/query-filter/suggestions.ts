/*
 * Works out the suggestions for the text in the filter field. The text is parsed first, and the
 * step it has reached decides whether operators, values of one property, or properties along with
 * matching values are offered. Suggestions for properties and operators carry the text to continue
 * with, while those for values carry a finished token. The result is not yet narrowed down:
 * `match` says by which part of the text that is to be done.
 */
import type { Option, OptionEntry } from '../options-list/options.ts';
import type { FilterModel, InternalOption, InternalToken } from './build-filter-model.ts';
import { groupFilteringOptions } from './group-filtering-options.ts';
import type { I18nStrings } from './i18n-strings.ts';
import { knownValuesOf } from './known-values.ts';
import { operatorI18nText } from './operator-i18n-text.ts';
import { hasEditor, parseTypedText } from './parse-typed-text.ts';
import type { CustomGroupText } from './query.ts';

/** Its value is the text with which the operator goes on, unless it is a whole token already. */
export interface Suggestion extends Option {
  /**
   * Set for values only. Its presence tells the filter to add the token instead of writing the
   * text into the field.
   */
  token?: InternalToken;
}

/** What can come next in a text, and the part of the text by which it is looked for. */
export function suggestionsFor(
  text: string,
  model: FilterModel,
  i18nStrings: I18nStrings,
  customGroupsText: readonly CustomGroupText[],
): { match: string; options: OptionEntry[] } {
  const typed = parseTypedText(text, model);

  if (typed.step === 'operator') {
    const { propertyLabel } = typed.property;
    // The trailing space lets the operator go straight on with the value: choosing `=` for State
    // puts `State = ` into the field.
    const options = typed.operators.map((operator) => ({
      value: `${propertyLabel} ${operator} `,
      label: `${propertyLabel} ${operator}`,
      description: operatorI18nText(operator, i18nStrings),
    }));
    // The parser has already picked the operators that fit, so there is nothing left to match.
    return { match: '', options: [{ label: i18nStrings.operators, options }] };
  }

  if (typed.step === 'value') {
    const { property, operator, value } = typed;
    const options = knownValuesOf(property, model.internalOptions).map((option) => valueSuggestion(option, operator));
    const label = property.groupValuesLabel || i18nStrings.groupValuesText;
    // Without known values the group is left out as well, or its heading would stand over nothing.
    return { match: value, options: options.length > 0 ? [{ label, options }] : [] };
  }

  const properties = groupFilteringOptions(model.internalProperties, customGroupsText, i18nStrings, ({ propertyLabel }) => ({
    value: `${propertyLabel} `,
    label: propertyLabel,
  }));
  // All values of all properties would hide the properties.
  const values = typed.value
    ? model.internalOptions.flatMap((option) => {
        // The empty string only stands in for options without a property, which the next line
        // drops. Values are also dropped if the default operator has an editor, since a single
        // text is not a value for it.
        const operator = option.property?.defaultOperator ?? '';
        return option.property && !hasEditor(option.property, operator) ? valueSuggestion(option, operator) : [];
      })
    : [];
  // The whole text is matched here, as no property has been split off yet. Properties come before
  // values.
  return {
    match: text.trim(),
    options: [...properties, ...(values.length > 0 ? [{ label: i18nStrings.groupValuesText, options: values }] : [])],
  };
}

function valueSuggestion({ property, value, label, tags, filteringTags }: InternalOption, operator: string): Suggestion {
  // For Unlocked with `=` the prefix is `State = ` and the value `State = Unlocked`. The prefix is
  // also handed over separately, so that the label can stay the bare one of the option.
  const prefix = `${property?.propertyLabel} ${operator} `;
  return { value: `${prefix}${value}`, __labelPrefix: prefix, label, tags, filteringTags, token: { property, operator, value } };
}
