import type { RestartApp } from './types';

/** A plain reload would come back at the present page's path. */
export const restartApp: RestartApp = async () => {
  globalThis.location.replace('/');
};
