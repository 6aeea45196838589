/**
 * An empty set, from which `english` takes no id.
 */
export const security = {};
