/** Phones run the app only once. */
export const silenceTabs = (): void => undefined;
