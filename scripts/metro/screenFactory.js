/**
 * Replaces a module of the navigation's library that is for apps with a static list of screens. The
 * other modules call only this function of it.
 */
export const createScreenFactory = () => (config) => config;
