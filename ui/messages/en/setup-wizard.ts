/**
 * Adds no text to `english`.
 */
export const setupWizard = {};
