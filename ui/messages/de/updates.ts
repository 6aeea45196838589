/**
 * Empty, but spread last: an id added here would win over the same id in another set.
 */
export const updates = {};
