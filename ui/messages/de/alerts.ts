/**
 * Holds no German texts, so spreading it into `german` adds nothing.
 */
export const alerts = {};
