import type { FilterModel, InternalProperty, InternalToken } from './build-filter-model.ts';
import { valueOfText } from './known-values.ts';

/** How far the operator has come with a token: it begins with its property and its operator, or it is only a text to look for. */
type Typed =
  | { step: 'text'; operator: string; value: string }
  | { step: 'operator'; property: InternalProperty; operators: string[] }
  | { step: 'value'; property: InternalProperty; operator: string; value: string };

export function parseTypedText(text: string, { internalProperties, internalFreeText }: FilterModel): Typed {
  const typed = text.trim();
  // A name can begin with another one, as "Name of share" does with "Name".
  for (const property of internalProperties.toSorted((a, b) => b.propertyLabel.length - a.propertyLabel.length)) {
    const { length } = property.propertyLabel;
    const rest = text.trimStart().slice(length);
    if (!length || !rest || typed.slice(0, length).toLowerCase() !== property.propertyLabel.toLowerCase()) continue;
    const begun = operatorsOf(property).filter((operator) => operator.startsWith(rest.trimStart()));
    if (begun.length > 0) return { step: 'operator', property, operators: begun };
    const operator = operatorAtStart(rest.trimStart(), operatorsOf(property));
    if (operator) return { step: 'value', property, operator, value: rest.trimStart().slice(operator.length).trim() };
  }
  const { operators, defaultOperator } = internalFreeText;
  // The default one goes without saying: what looks like it belongs to the text, as in the address ::1.
  const operator = operatorAtStart(
    typed,
    operators.filter((other) => other !== defaultOperator),
  );
  return { step: 'text', operator: operator ?? defaultOperator, value: typed.slice(operator?.length).trim() };
}

/** The token that a text stands for, once it is complete. */
export function typedToken(text: string, model: FilterModel): InternalToken | undefined {
  const typed = parseTypedText(text, model);
  if (typed.step === 'operator' || !typed.value) return;
  const { operator, value } = typed;
  if (typed.step === 'text') return model.internalFreeText.disabled ? undefined : { property: null, operator, value };
  const { property } = typed;
  if (hasEditor(property, operator)) return;
  return { property, operator, value: valueOfText(value, property, model.internalOptions) };
}

export const operatorsOf = ({ operators, defaultOperator }: InternalProperty) => [...new Set([...operators, defaultOperator])];

/** Whether the value is no text that could be typed. */
export const hasEditor = (property: InternalProperty, operator: string) =>
  property.getTokenType(operator) === 'enum' || Boolean(property.getValueFormRenderer(operator));

/** The longest one: `!=` also begins with what could be an operator. */
const operatorAtStart = (text: string, operators: readonly string[]) =>
  operators.toSorted((a, b) => b.length - a.length).find((operator) => text.startsWith(operator));
