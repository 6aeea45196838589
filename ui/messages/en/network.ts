/**
 * An empty set; spreading it leaves `english` as it was.
 */
export const network = {};
