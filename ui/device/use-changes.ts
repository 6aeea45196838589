import { useMutation, useMutationState } from '@tanstack/react-query';

/**
 * For a setting that a device takes only as a whole, of which the operator changes parts. `send` asks for it first, so that what colleagues have
 * changed stays. One change waits for the other: else the second would undo the first.
 */
export function useChanges<Change>(id: string, send: (change: Change) => Promise<unknown>) {
  const mutationKey = ['changes', id];
  const { mutateAsync: change } = useMutation({ mutationKey, scope: { id }, mutationFn: send });
  /** What the device may not know yet. */
  const pending = useMutationState({
    filters: { mutationKey, status: 'pending' },
    select: ({ state }) => state.variables as Change,
  });
  return { change, pending };
}
