import type { LaunchScreen } from './types';

/** A page has none: the browser shows its own white until the first drawing. */
export const launchScreen: LaunchScreen = {
  keep: () => undefined,
  hide: async () => undefined,
};
