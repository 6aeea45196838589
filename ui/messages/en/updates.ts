/**
 * Empty, but spread last: an id added here would replace the same id from another set.
 */
export const updates = {};
