interface FilteringOption {
  value?: string;
  label?: string;
  tags?: readonly string[];
  filteringTags?: readonly string[];
  /** What the value begins with, though nobody looks for it. */
  __labelPrefix?: string;
}

/** Whether an option has a text in its label, value or tags, in capitals or not. */
export function matchFilteringOption(
  { value = '', label = '', tags = [], filteringTags = [], __labelPrefix = '' }: FilteringOption,
  text: string,
) {
  const wanted = text.toLowerCase();
  return [label, value.slice(__labelPrefix.length), ...tags, ...filteringTags].some((part) => part.toLowerCase().includes(wanted));
}
