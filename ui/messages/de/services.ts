/**
 * Holds no German texts, so nothing of it reaches `german`.
 */
export const services = {};
