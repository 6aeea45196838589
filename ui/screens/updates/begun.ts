import { useSyncExternalStore } from 'react';

/** What Tessary remembers of an update that it began. Devices tell too little of it, and nothing while they are locked. */
export interface Begun {
  /** The package comes from this computer. */
  readonly isUpload: boolean;
  /** When the step began that runs. */
  readonly at: number;
  /** The versions, once it is being installed. */
  readonly install?: { readonly from: string | undefined; readonly to: string | undefined };
}

interface AllBegun {
  readonly [device: string]: Begun | undefined;
}

const key = 'updates';
let all = read();
const listeners = new Set<() => void>();

export const useBegun = () => useSyncExternalStore(subscribe, () => all);

/** Without `begun` the update has ended. */
export function remember(device: string, begun?: Begun) {
  all = { ...all, [device]: begun };
  localStorage.setItem(key, JSON.stringify(all));
  for (const tell of listeners) tell();
}

function read(): AllBegun {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '{}');
  } catch {
    return {};
  }
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
