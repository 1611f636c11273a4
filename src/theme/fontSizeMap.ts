/** The text sizes that a listener chooses from, with their factors. */
export const fontSizeMap = { M: 1, L: 1.5, XL: 2 } as const;
