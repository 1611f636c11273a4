/** Phones keep the focus of each page themselves. */
export const returnFocus = (): void => undefined;
