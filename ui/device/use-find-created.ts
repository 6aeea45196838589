import type { FetchQueryOptions } from '@tanstack/react-query';
import { isLost } from '../parts/problem.tsx';
import { useFollow } from './follow.ts';

interface Wanted<Listed, Entry> {
  /** Where it stands once it is there. */
  readonly list: FetchQueryOptions<Listed>;
  readonly entriesOf: (listed: Listed) => readonly Entry[] | undefined;
  readonly keyOf: (entry: Entry) => string | undefined;
  /** The entries that were there, if that is known. */
  readonly before: readonly Entry[] | undefined;
  /** Whether an entry is like the one that was to be created. */
  readonly isLike: (entry: Entry) => boolean;
}

/**
 * Gives what to do when the creation of something has failed. Where only the answer was lost, it may be there all the same, and another try would create
 * a second one: it is looked for in its list, as soon as the device answers.
 */
export function useFindCreated() {
  const follow = useFollow();
  return <Listed, Entry>({ list, entriesOf, keyOf, before, isLike }: Wanted<Listed, Entry>) =>
    async (error: unknown) => {
      const listed = isLost(error) ? await follow(list, () => true) : undefined;
      const isNew = (entry: Entry) => before?.every((other) => keyOf(other) !== keyOf(entry));
      const created = listed && entriesOf(listed)?.find((entry) => isLike(entry) && isNew(entry));
      if (!created) throw error;
      return created;
    };
}
