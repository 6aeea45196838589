import { useState } from 'react';

/** State that belongs to one thing, like a device. With another one it begins anew, and what comes late for the one before changes nothing. */
export function useStateOf<Value>(id: string, initial: Value) {
  const [kept, setKept] = useState({ id, value: initial });
  const current = kept.id === id ? kept : { id, value: initial };
  if (kept !== current) setKept(current);
  const change = (next: (before: Value) => Value) => setKept((last) => (last.id === id ? { id, value: next(last.value) } : last));
  return [current.value, change] as const;
}
