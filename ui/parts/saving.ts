import type { SaveResult } from '../../bridge/contract.ts';
import { createStore } from '../store.ts';

/** What the operator has tried to save last, and did not. */
const notSaved = createStore<readonly string[]>([]);

export function useIsNotSaved() {
  const ids = notSaved.use();
  return (id: string) => ids.includes(id);
}

/**
 * Saves a file, and keeps in mind until the next try whether that was called off. A folder that can't be written to ends it in the same way: nobody
 * may take the file for saved.
 */
export async function saving(id: string, save: () => Promise<SaveResult>) {
  const others = () => notSaved.get().filter((other) => other !== id);
  notSaved.set(others());
  const result = await save();
  if (result === 'cancelled') notSaved.set([...others(), id]);
  return result;
}
