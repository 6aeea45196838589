/** A list of a device while the operator changes it. */
export interface EditedList {
  /** As it was when she began. */
  readonly known: readonly string[];
  readonly wanted: readonly string[];
}

/** What to send to a device that takes whole lists. It has the list `now`: what colleagues added or removed meanwhile stays so. */
export const mergeInto = (now: readonly string[], { known, wanted }: EditedList) => [
  ...wanted.filter((each) => now.includes(each) || !known.includes(each)),
  ...now.filter((each) => !known.includes(each) && !wanted.includes(each)),
];
