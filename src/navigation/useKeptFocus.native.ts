const returnFocus = (): void => undefined;

/** Phones keep the focus of each page themselves. */
export const useKeptFocus = (): (() => void) => returnFocus;

export const isFocusKept = (): boolean => false;
