/**
 * Contributes no id to `english`.
 */
export const logs = {};
