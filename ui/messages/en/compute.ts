/**
 * Holds no English texts, so `english` gains no id from it.
 */
export const compute = {};
