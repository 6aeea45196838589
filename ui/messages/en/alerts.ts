/**
 * Adds no ids to `english`, and so none to MessageId.
 */
export const alerts = {};
