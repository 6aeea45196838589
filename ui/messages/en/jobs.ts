/**
 * Holds no message ids.
 */
export const jobs = {};
