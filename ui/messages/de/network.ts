/**
 * Empty, so spreading it leaves `german` as it was.
 */
export const network = {};
