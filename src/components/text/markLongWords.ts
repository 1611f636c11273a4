/**
 * Lets the browser break long words between two syllables and not wherever a line ends. Not for texts
 * that may contain an address, which would get hyphens.
 */
export const markLongWords: object = { dataSet: { longWords: '' } };
