import { defaultLocale } from './messages/intl-formatter-holder.ts';
import { createKeptStore } from './store.ts';

/** How the operator wants the page. */
export interface Preferences {
  colours: 'system' | 'light' | 'dark';
  isCompact: boolean;
  locale: string;
  /** Whether the navigation is open, in a wide window and in a narrow one. */
  navigation: { wide: boolean; narrow: boolean };
}

export const { use: usePreferences, change: setPreferences } = createKeptStore<Preferences>('preferences', {
  colours: 'system',
  isCompact: false,
  locale: defaultLocale,
  navigation: { wide: true, narrow: false },
});
