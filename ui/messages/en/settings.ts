/**
 * Empty, so it adds neither a text nor a MessageId.
 */
export const settings = {};
