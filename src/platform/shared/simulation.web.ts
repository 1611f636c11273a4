/*
 * Holds the settings of the simulated phone and applies them. They are read from browser storage
 * once, when the module loads, into the `switches` object. The setters change that object and
 * write it back; those for connection and screen reader then tell listeners through `simulation`.
 * `simulated` reads the same object, so a listener already finds the new value there. Apart from
 * that, `log` collects entries in capped lists.
 */
import type { ShareContent } from '../share/types';
import { Emitter } from './emitter';

/**
 * Simulates what browsers lack: notifications, lock screen and mobile network. Developers and tests
 * control it with `globalThis.device`.
 */
export type SimulatedConnection = 'wifi' | 'cellular' | 'none';
type SimulatedPermission = 'granted' | 'denied' | 'blocked';
export type RemoteCommand = 'play' | 'pause' | 'stop' | 'forward' | 'back' | 'seek';

export interface SimulatedNotification {
  title?: string;
  message?: string;
  data?: Record<string, unknown>;
}

interface SimulationEvents {
  connection: SimulatedConnection;
  screenReader: boolean;
  push: { notification: SimulatedNotification; opened: boolean };
  open: string;
  remote: { command: RemoteCommand; seconds?: number };
  appState: 'active' | 'background';
}

export const simulation = new Emitter<SimulationEvents>();

export const deviceLog = {
  announcements: [] as string[],
  haptics: [] as string[],
  shared: [] as ShareContent[],
  opened: [] as string[],
  copied: [] as string[],
};

const LOG_LIMIT = 500;

export const log = <Name extends keyof typeof deviceLog>(
  name: Name,
  entry: (typeof deviceLog)[Name][number],
): void => {
  // TypeScript can't tell which of the lists a generic `Name` selects; the signature already ties
  // the entry to its list.
  const list = deviceLog[name] as unknown[];
  list.push(entry);
  // One entry is added per call, so dropping one is enough: the 501st pushes out the oldest.
  if (list.length > LOG_LIMIT) {
    list.shift();
  }
};

interface Switches {
  connection?: SimulatedConnection;
  screenReader?: boolean;
  permissions: Record<string, SimulatedPermission>;
}

const KEY = 'device';

/**
 * Takes a function because merely touching `localStorage` can throw when storage is blocked; this
 * way it happens inside the `try`.
 */
const read = (getStorage: () => Storage): object => {
  try {
    // `Object` turns a stored `null` into an empty object, so the result can be spread.
    return Object(JSON.parse(getStorage().getItem(KEY) ?? '{}')) as object;
  } catch {
    return {};
  }
};

const write = (getStorage: () => Storage, value: object): void => {
  try {
    getStorage().setItem(KEY, JSON.stringify(value));
  } catch {
    // If storage is blocked, the settings are lost on reload.
  }
};

/**
 * A reload restarts the app, not the simulated phone, so the settings stay until the tab is closed.
 * Permissions are stored permanently, because the app asks for them only once.
 */
const readSwitches = (): Switches => {
  const stored: Partial<Switches> = read(() => sessionStorage);
  return { ...stored, permissions: { ...read(() => localStorage), ...stored.permissions } };
};

const switches = readSwitches();

const keep = (): void => {
  // Permissions are left out of the session's copy, so they live in localStorage alone.
  const { permissions, ...others } = switches;
  write(() => sessionStorage, others);
  write(() => localStorage, permissions);
};

export const simulated = {
  connection: (): SimulatedConnection | undefined => switches.connection,
  screenReader: (): boolean => switches.screenReader ?? false,
  permission: (name: string): SimulatedPermission | undefined => switches.permissions[name],
};

const realFetch = globalThis.fetch;
const failingFetch: typeof fetch = () => Promise.reject(new TypeError('Failed to fetch'));

const applyConnection = (): void => {
  if (switches.connection === 'none') {
    globalThis.fetch = failingFetch;
  } else if (globalThis.fetch === failingFetch) {
    globalThis.fetch = realFetch;
  }
};

// Needed at load, because a stored 'none' must also hold after a reload.
applyConnection();

export const setConnection = (value: SimulatedConnection): void => {
  switches.connection = value;
  keep();
  // Comes before the event, so that a listener that fetches at once meets the new state.
  applyConnection();
  simulation.emit('connection', value);
};

export const setScreenReader = (on: boolean): void => {
  switches.screenReader = on;
  keep();
  simulation.emit('screenReader', on);
};

/**
 * Emits nothing, unlike the other setters; the value shows at the next `simulated.permission`
 * call.
 */
export const setPermission = (name: string, value: SimulatedPermission): void => {
  switches.permissions[name] = value;
  keep();
};
