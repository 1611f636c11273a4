import type { RestartApp } from './types';

/** A normal reload would open the current page again instead of the first one. */
export const restartApp: RestartApp = async () => {
  globalThis.location.replace('/');
};
