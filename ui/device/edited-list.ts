/** A list of a device while the operator changes it. */
export interface EditedList<Entry = string> {
  /** As it was when she began. */
  readonly known: readonly Entry[];
  readonly wanted: readonly Entry[];
}

type KeyOf<Entry> = (entry: Entry) => unknown;
const itself = (entry: unknown) => entry;

/**
 * What to send to a device that takes whole lists. It has the list `now`: what colleagues added or removed meanwhile stays so. `keyOf`: by what an entry
 * is the same one, also when the rest of it has changed.
 */
export function mergeInto<Entry>(now: readonly Entry[], { known, wanted }: EditedList<Entry>, keyOf: KeyOf<Entry> = itself): Entry[] {
  if (JSON.stringify(now) === JSON.stringify(known)) return [...new Set(wanted)];
  const find = (list: readonly Entry[], entry: Entry) => list.find((each) => keyOf(each) === keyOf(entry));
  const isChanged = (entry: Entry) => JSON.stringify(find(known, entry)) !== JSON.stringify(find(wanted, entry));
  const kept = now.flatMap((entry) => (isChanged(entry) ? (find(wanted, entry) ?? []) : entry));
  const added = wanted.filter((entry) => isChanged(entry) && !find(now, entry));
  return [...kept, ...added];
}

/** What a dialog has sent, and what the device had until then. */
interface Try<Entry> {
  readonly before: readonly Entry[];
  readonly sent: readonly Entry[];
}

/** The list as it would be without a try that failed. The device may have done all of that, a part or nothing. */
function takeBack<Entry>(now: readonly Entry[], { before, sent }: Try<Entry>, keyOf: KeyOf<Entry>) {
  // It counts as not done yet, not as removed by a colleague.
  const missing = sent.filter((entry) => !now.some((each) => keyOf(each) === keyOf(entry)));
  return mergeInto([...now, ...missing], { known: sent, wanted: before }, keyOf);
}

/** Gives the `mergeInto` of a dialog that may send its list several times: what is sent is the same as if its earlier tries had never been. */
export function mergeAfterTries<Entry>(keyOf: KeyOf<Entry> = itself) {
  const tries: Try<Entry>[] = [];
  return (now: readonly Entry[], edited: EditedList<Entry>) => {
    const untouched = tries.reduceRight((list, each) => takeBack(list, each, keyOf), now);
    const sent = mergeInto(untouched, edited, keyOf);
    tries.push({ before: now, sent });
    return sent;
  };
}
