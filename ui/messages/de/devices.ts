/**
 * Holds no German texts, so `german` gains no id by spreading it.
 */
export const devices = {};
