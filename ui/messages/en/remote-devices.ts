/**
 * Gives `english` no ids.
 */
export const remoteDevices = {};
