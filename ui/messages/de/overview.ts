/**
 * Holds no German texts; `german` takes nothing from it.
 */
export const overview = {};
