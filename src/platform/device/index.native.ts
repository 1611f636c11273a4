/*
 * Phones have real hardware, so there is nothing to install here.
 */
import type { InstallDevice } from './types';

export const installDevice: InstallDevice = () => undefined;
