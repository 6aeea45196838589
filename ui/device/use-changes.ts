import { type FetchQueryOptions, useMutation, useMutationState, useQueryClient } from '@tanstack/react-query';

/**
 * For a setting that a device takes only as a whole, of which the operator changes parts. `send` asks for it first, so that what colleagues have
 * changed stays. One change waits for the other: else the second would undo the first. `query`: the one that tells the setting.
 */
export function useChanges<Change, Data>(id: string, query: FetchQueryOptions<Data>, send: (change: Change) => Promise<unknown>) {
  const queries = useQueryClient();
  const mutationKey = ['changes', id];
  const { mutateAsync: change } = useMutation({
    mutationKey,
    scope: { id },
    mutationFn: async (change: Change) => {
      await send(change);
      // A slow device has not told the setting again yet. Without a new answer the change would seem undone.
      await queries.fetchQuery({ ...query, staleTime: Infinity }).catch(() => undefined);
    },
  });
  /** What the device may not know yet, or has not told. */
  const pending = useMutationState({
    filters: { mutationKey, status: 'pending' },
    select: ({ state }) => state.variables as Change,
  });
  return { change, pending };
}
