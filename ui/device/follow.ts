import { type FetchQueryOptions, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { isForgotten } from './data.ts';
import { useDevice } from './device.tsx';

/** All times are in milliseconds. */
interface FollowOptions {
  /** Whether nobody waits for the end any more, as when the device was forgotten. Then it is never given. */
  readonly isGone: () => boolean;
  /** After this time nothing is given. The time in which the computer sleeps does not count. */
  readonly timeout?: number;
}

/** How long it waits before it asks again. */
const pause = 2000;
const longestStep = 30_000;

/** Waits for what takes its time: asks again and again until an answer is the end, and gives that answer. It goes on when the page is left. */
export async function follow<Data>(
  queries: QueryClient,
  query: FetchQueryOptions<Data>,
  isEnd: (answer: Data) => boolean,
  { isGone, timeout = Infinity }: FollowOptions,
): Promise<Data | undefined> {
  for (let waited = 0; waited < timeout && !isGone(); ) {
    const begin = performance.now();
    const answer = await queries.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined);
    if (answer !== undefined && isEnd(answer) && !isGone()) return answer;
    await new Promise((resolve) => setTimeout(resolve, pause));
    waited += Math.min(performance.now() - begin, longestStep);
  }
  return isGone() ? new Promise(() => {}) : undefined;
}

/** Gives what waits for the device of this page. */
export function useFollow() {
  const queries = useQueryClient();
  const { id } = useDevice();
  return <Data>(query: FetchQueryOptions<Data>, isEnd: (answer: Data) => boolean, timeout?: number) =>
    follow(queries, query, isEnd, { isGone: () => isForgotten(queries, id), timeout });
}
