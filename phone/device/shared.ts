/**
 * Shared calls that take anything, do nothing and return undefined.
 */
export const nothing = (): void => undefined;

export const listening = { addListener: nothing, removeListeners: nothing };
