/**
 * Empty, so MessageId takes no id from here.
 */
export const devices = {};
