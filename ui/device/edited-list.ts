/** A list of a device while the operator changes it. */
export interface EditedList {
  /** As it was when she began. */
  readonly known: readonly string[];
  readonly wanted: readonly string[];
}

/** What to send to a device that takes whole lists. It has the list `now`: what colleagues added or removed meanwhile stays so. */
export function mergeInto(now: readonly string[], { known, wanted }: EditedList): string[] {
  if (now.join() === known.join()) return [...new Set(wanted)];
  const kept = now.filter((each) => wanted.includes(each) || !known.includes(each));
  const added = wanted.filter((each) => !known.includes(each) && !now.includes(each));
  return [...kept, ...added];
}
