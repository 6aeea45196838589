import type { InternalOption, InternalProperty } from './build-filter-model.ts';

/** An editor that has been open for a while still holds the property as it was then: the key tells that it is the same. */
export const knownValuesOf = (property: InternalProperty | null, options: readonly InternalOption[]) =>
  options.filter((option) => property && option.property?.propertyKey === property.propertyKey);

export const labelOfValue = (property: InternalProperty | null, options: readonly InternalOption[]) => (value: unknown) =>
  knownValuesOf(property, options).find((option) => option.value === value)?.label ?? String(value ?? '');

/** The operator reads labels, and may type one where a value is meant. */
export function valueOfText(text: string, property: InternalProperty | null, options: readonly InternalOption[]) {
  const known = knownValuesOf(property, options);
  const meant = known.find(({ value }) => value === text) ?? known.find(({ label }) => label.toLowerCase() === text.toLowerCase());
  return meant?.value ?? text;
}
