/**
 * Holds no ids for `english` to spread.
 */
export const services = {};
