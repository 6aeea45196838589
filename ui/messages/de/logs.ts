/**
 * Contributes no text to `german`.
 */
export const logs = {};
