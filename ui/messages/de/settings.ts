/**
 * An empty set, which `german` spreads without gaining an id.
 */
export const settings = {};
