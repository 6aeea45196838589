import { createContext, useContext } from 'react';

/** All that the kit says by itself. A page in another language hands its own words to the `Kit`. */
export const english = {
  clear: 'Clear',
  matches: (count: number) => (count === 1 ? '1 match' : `${count} matches`),
  noMatches: 'No matches',
  opensInNewWindow: 'Opens in a new window',
  remove: (name: string) => `Remove ${name}`,
  showFewer: 'Show fewer',
  showMore: 'Show more',
};

export type Texts = typeof english;

export const TextsContext = createContext(english);

export const useTexts = () => useContext(TextsContext);
