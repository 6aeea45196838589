import type { FetchQueryOptions } from '@tanstack/react-query';
import { isLost } from '../parts/problem.tsx';
import { useFollow } from './follow.ts';

/**
 * Gives what to do when the creation of something has failed. Where only the answer was lost, it may be there all the same, and another try would create
 * a second one: it is looked for in the `list`, as soon as the device answers.
 */
export function useFindCreated() {
  const follow = useFollow();
  return <Listed, Created>(list: FetchQueryOptions<Listed>, find: (listed: Listed) => Created | undefined) =>
    async (error: unknown) => {
      const listed = isLost(error) ? await follow(list, () => true) : undefined;
      const created = listed && find(listed);
      if (!created) throw error;
      return created;
    };
}
