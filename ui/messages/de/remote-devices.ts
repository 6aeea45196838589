/**
 * Adds no German text when `german` spreads it.
 */
export const remoteDevices = {};
