/**
 * Holds no English texts, and so adds nothing to MessageId.
 */
export const overview = {};
