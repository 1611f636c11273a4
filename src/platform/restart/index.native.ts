import { reloadAppAsync } from 'expo';
import type { RestartApp, RestartIfUpdated } from './types';

export const restartApp: RestartApp = () => reloadAppAsync();

/** An installed app has all its code. */
export const restartIfUpdated: RestartIfUpdated = async () => undefined;
