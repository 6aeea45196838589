import type { IconName } from '../../icons/icons.tsx';
import { matchFilteringOption } from './match-filtering-option.ts';

export interface Option {
  value: string;
  /** What the operator reads. Without it that is the value. */
  label?: string;
  /** Stands before the label. The value begins with it. */
  __labelPrefix?: string;
  /** A short text at the end of the row. */
  labelTag?: string;
  description?: string;
  tags?: readonly string[];
  /** Words by which it is found, though they are not shown. */
  filteringTags?: readonly string[];
  icon?: IconName;
  disabled?: boolean;
}

export interface OptionGroup {
  label: string;
  options: readonly Option[];
}

export type OptionEntry = Option | OptionGroup;

export const isGroup = (entry: OptionEntry): entry is OptionGroup => 'options' in entry;

export const labelOf = ({ label, value }: Option) => label ?? value;

/** All options, without their groups. */
export const optionsOf = (entries: readonly OptionEntry[]) => entries.flatMap((entry) => (isGroup(entry) ? entry.options : entry));

/** The options that have a text, in those groups that have any. */
export function findOptions(entries: readonly OptionEntry[], text: string): OptionEntry[] {
  const matches = (option: Option) => matchFilteringOption(option, text);
  return entries
    .map((entry) => (isGroup(entry) ? { ...entry, options: entry.options.filter(matches) } : entry))
    .filter((entry) => (isGroup(entry) ? entry.options.length > 0 : matches(entry)));
}
