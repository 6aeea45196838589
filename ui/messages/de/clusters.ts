/**
 * Adds no id to `german`; an id put here must also be in English to become a MessageId.
 */
export const clusters = {};
