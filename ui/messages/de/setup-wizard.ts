/**
 * Gives `german` no texts.
 */
export const setupWizard = {};
