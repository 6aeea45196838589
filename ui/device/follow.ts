import { type FetchQueryOptions, useQueryClient } from '@tanstack/react-query';
import type { DeviceList } from '../../bridge/contract.ts';
import { useDevice } from './device.tsx';

/** In milliseconds. */
const pause = 2000;
const longestStep = 30_000;

/**
 * Gives what waits for the device of this page, also when the page is left: it asks again and again until an answer is the end, and gives that
 * answer; nothing when that takes longer than `patience`, in milliseconds. The time in which the computer sleeps does not count.
 */
export function useFollow() {
  const queries = useQueryClient();
  const { id } = useDevice();
  const isForgotten = () => queries.getQueryData<DeviceList>(['devices'])?.devices.every((device) => device.id !== id);
  return async <Data>(query: FetchQueryOptions<Data>, isEnd: (answer: Data) => boolean, patience = Infinity): Promise<Data | undefined> => {
    for (let waited = 0; waited < patience; ) {
      const begin = performance.now();
      const answer = await queries.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined);
      // Nobody waits for it any more.
      if (isForgotten()) return new Promise(() => {});
      if (answer !== undefined && isEnd(answer)) return answer;
      await new Promise((resolve) => setTimeout(resolve, pause));
      waited += Math.min(performance.now() - begin, longestStep);
    }
    return undefined;
  };
}
