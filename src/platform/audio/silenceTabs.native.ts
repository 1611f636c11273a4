/** Phones run the app only once. */
export const silenceTabs = (_reason: 'asleep' | 'playing'): void => undefined;
