/**
 * An empty set: `german` gets no text from it.
 */
export const compute = {};
