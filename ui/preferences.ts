import { useSyncExternalStore } from 'react';
import { defaultLocale } from './messages/intl-formatter-holder.ts';

/** How the operator wants the page. It is kept in the window's own data. */
export interface Preferences {
  colours: 'system' | 'light' | 'dark';
  isCompact: boolean;
  locale: string;
  /** Whether the navigation is open, in a wide window and in a narrow one. */
  navigation: { wide: boolean; narrow: boolean };
}

const usual: Preferences = { colours: 'system', isCompact: false, locale: defaultLocale, navigation: { wide: true, narrow: false } };
const key = 'preferences';

let preferences = read();
const listeners = new Set<() => void>();

export const usePreferences = () => useSyncExternalStore(subscribe, () => preferences);

export function setPreferences(changed: Partial<Preferences>) {
  preferences = { ...preferences, ...changed };
  localStorage.setItem(key, JSON.stringify(preferences));
  for (const tell of listeners) tell();
}

function read(): Preferences {
  try {
    return { ...usual, ...JSON.parse(localStorage.getItem(key) ?? '{}') };
  } catch {
    return usual;
  }
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
