import { useSyncExternalStore } from 'react';

/** A value that belongs to no single component. Components that read it with `use` are rendered again when it is replaced. */
export function createStore<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  return {
    get: () => value,
    set(next: Value) {
      value = next;
      for (const tell of listeners) tell();
    },
    use: () => useSyncExternalStore(subscribe, () => value),
  };
}

/** A store that is kept in the window's own data, so that it outlives the window. Members that are not kept there are those of `initial`. */
export function createKeptStore<Value extends object>(key: string, initial: Value) {
  const store = createStore<Value>({ ...initial, ...readKept(key) });
  return {
    get: store.get,
    use: store.use,
    change(changed: Partial<Value>) {
      store.set({ ...store.get(), ...changed });
      keep(key, store.get());
    },
  };
}

export function keep(key: string, value: object) {
  try {
    localStorage.setItem(key, JSON.stringify(value));
  } catch (error) {
    // It is full. All goes on as it is, and only the next window does not know of it.
    console.warn(`"${key}" was not kept: ${error}`);
  }
}

export function readKept(key: string) {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '{}');
  } catch {
    return {};
  }
}
