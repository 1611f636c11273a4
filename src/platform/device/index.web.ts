/*
 * Gathers the controls of the simulated hardware in one object, which becomes the global `device`,
 * for example for use in the browser's console. Calls either set simulated state or emit an event
 * on `simulation`.
 */
import { connect, disconnect, setAvailable, suspend } from '../cast/simulated';
import {
  deviceLog,
  type RemoteCommand,
  setConnection,
  setPermission,
  setScreenReader,
  simulation,
  type SimulatedNotification,
} from '../shared/simulation';
import type { InstallDevice } from './types';

const device = {
  connection: setConnection,
  screenReader: setScreenReader,
  permission: setPermission,
  /** A notification arrives, or is tapped. */
  push: (notification: SimulatedNotification, options: { opened?: boolean } = {}): void =>
    simulation.emit('push', { notification, opened: options.opened ?? false }),
  /** A link opens the app. */
  open: (link: string): void => simulation.emit('open', link),
  remote: (command: RemoteCommand, seconds?: number): void =>
    simulation.emit('remote', { command, seconds }),
  cast: { connect, suspend, disconnect, setAvailable },
  log: deviceLog,
};

export type SimulatedDevice = typeof device;

declare global {
  // Has to be `var`: TypeScript doesn't add a global `let` or `const` to the type of `globalThis`.
  var device: SimulatedDevice | undefined;
}

/**
 * Until this runs, the global is undefined.
 */
export const installDevice: InstallDevice = () => {
  globalThis.device = device;
};
