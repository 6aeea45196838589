/** How pages were left, by their entries in the history of the window. */
const left = new Map<string, unknown>();

const keyOf = (what: string) => `${navigation.currentEntry?.key} ${what}`;

/** Keeps how something on the page is, for the way back to it. */
export const keepForBack = (what: string, value: unknown) => void left.set(keyOf(what), value);

/** Gives what was kept, where the operator has come back to a page. */
export const findAgain = <Value>(what: string) => left.get(keyOf(what)) as Value | undefined;
