import { entriesOf, type InternalEntry, type InternalToken } from './build-filter-model.ts';
import { type Entry, isTokenGroup, type Query, type Token } from './query.ts';

/**
 * Puts what became of an entry in its place. Tokens that it took over from elsewhere in the query leave their old places; those that it gave up
 * follow it. All other entries stay as they are.
 */
export function replaceEntry(
  query: Query,
  enableTokenGroups: boolean,
  index: number,
  entry: InternalEntry,
  released: readonly InternalToken[],
) {
  const taken = tokensOf(entry).map(({ standaloneIndex }) => standaloneIndex);
  const entries = entriesOf(query, enableTokenGroups).flatMap((other, place) => {
    if (place === index) return [entry, ...released].map(externalEntry);
    return taken.includes(place) ? [] : other;
  });
  return withEntries(query, enableTokenGroups, entries);
}

export const removeEntry = (query: Query, enableTokenGroups: boolean, index: number) =>
  withEntries(query, enableTokenGroups, entriesOf(query, enableTokenGroups).toSpliced(index, 1));

export const addToken = (query: Query, enableTokenGroups: boolean, token: InternalToken) =>
  withEntries(query, enableTokenGroups, [...entriesOf(query, enableTokenGroups), externalEntry(token)]);

/** The tokens of an entry, also those of groups within it. */
export const tokensOf = (entry: InternalEntry): InternalToken[] => (isTokenGroup(entry) ? entry.tokens.flatMap(tokensOf) : [entry]);

const withEntries = (query: Query, enableTokenGroups: boolean, entries: readonly Entry[]): Query =>
  enableTokenGroups ? { ...query, tokens: [], tokenGroups: entries } : { ...query, tokens: entries as readonly Token[] };

function externalEntry(entry: InternalEntry): Entry {
  if (isTokenGroup(entry)) return { operation: entry.operation, tokens: entry.tokens.map(externalEntry) };
  const { property, unknownKey, operator, value } = entry;
  const propertyKey = property?.propertyKey ?? unknownKey;
  return { ...(propertyKey && { propertyKey }), operator, value };
}
