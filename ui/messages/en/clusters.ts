/**
 * Empty. An id added here would become a MessageId and call for a German text.
 */
export const clusters = {};
