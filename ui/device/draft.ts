import { createStore } from '../store.ts';
import { useDevice } from './device.tsx';

const drafts = createStore<{ readonly [form: string]: unknown }>({});

/**
 * What was typed into a form of the current device, until it is sent or dropped. Whoever looks something up on another page finds it again. It is
 * in no file, and not for unlock material.
 */
export function useDraft<Value extends object>(form: string, empty: Value) {
  const key = `${useDevice().id} ${form}`;
  const known = drafts.use()[key] as Value | undefined;
  /** Also after the form was left. */
  const current = () => (drafts.get()[key] as Value | undefined) ?? empty;
  const set = (value?: Value) => drafts.set({ ...drafts.get(), [key]: value });
  return {
    value: known ?? empty,
    hasBegun: known !== undefined,
    current,
    change: (changed: Partial<Value>) => set({ ...current(), ...changed }),
    drop: () => set(),
  };
}
