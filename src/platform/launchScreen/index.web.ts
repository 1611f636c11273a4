import type { LaunchScreen } from './types';

/** Browsers have no launch picture; the page is white until it is first drawn. */
export const launchScreen: LaunchScreen = {
  keep: () => undefined,
  hide: async () => undefined,
};
