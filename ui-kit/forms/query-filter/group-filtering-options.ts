import type { CustomGroupText } from './query.ts';

interface Group<Option> {
  label: string;
  options: Option[];
}

/** Puts properties under the names of their groups. Those without a group come first. */
export function groupFilteringOptions<Item extends { propertyGroup?: string }, Option>(
  items: readonly Item[],
  customGroupsText: readonly CustomGroupText[],
  i18nStrings: { groupPropertiesText?: string },
  optionOf: (item: Item) => Option,
): Group<Option>[] {
  const ungrouped: Group<Option> = { label: i18nStrings.groupPropertiesText ?? '', options: [] };
  // Names that are numbers come first, in their order: so an object has them.
  const named: Record<string, Group<Option>> = Object.create(null);
  for (const item of items) {
    const name = item.propertyGroup;
    if (name) named[name] ??= { label: customGroupsText.findLast(({ group }) => group === name)?.properties ?? '', options: [] };
    const group = (name && named[name]) || ungrouped;
    group.options.push(optionOf(item));
  }
  return [...(ungrouped.options.length > 0 ? [ungrouped] : []), ...Object.values(named)];
}
