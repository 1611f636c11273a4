/*
 * Simulates a cast connection in the browser, with timers in place of a real device. At most one
 * session exists at a time, held in `running`, and its `state` decides what connecting, suspending
 * and disconnecting may do. Progress reaches listeners through `castEvents`: `castState` for the
 * connection, and separate events for the session's life.
 */
import { Emitter } from '../shared/emitter';
import { createReceiver } from './receiver';
import type { CastEvents, CastSession, CastState } from './types';

/** Real devices need some time to connect, so the simulation does too. */
const CONNECT_MS = 400;
const END_MS = 100;

export const TEST_DEVICE_NAME = 'Testgerät';

export const castEvents = new Emitter<CastEvents>();

interface RunningSession {
  session: CastSession;
  deviceName: string;
  turnOff: () => void;
  state: 'starting' | 'running' | 'suspended' | 'ending';
}

let running: RunningSession | null = null;
/**
 * Already resolved at first, so disconnecting without a session finishes at once.
 */
let lastEnd = Promise.resolve();
let state: CastState = 'notConnected';

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

const setState = (next: CastState): void => {
  if (next !== state) {
    state = next;
    castEvents.emit('castState', next);
  }
};

export const currentState = (): CastState => state;

/**
 * Null while the session is starting, suspended or ending, although the device name is still known
 * then.
 */
export const currentSession = (): CastSession | null =>
  running?.state === 'running' ? running.session : null;

/** Of the device that is connected or connecting. */
export const getDeviceName = (): string | undefined => running?.deviceName;

const resume = async (known: RunningSession): Promise<void> => {
  await wait(CONNECT_MS);
  // The session may have ended during the wait, or another call may have resumed it;
  // `sessionResumed` is then not sent again.
  if (running === known && known.state === 'suspended') {
    known.state = 'running';
    setState('connected');
    castEvents.emit('sessionResumed', known.session);
  }
};

/** Resolves when the session runs. Resumes a suspended session, and waits for the end of an old one. */
export const connect = async (deviceName = TEST_DEVICE_NAME): Promise<void> => {
  if (running?.state === 'ending') await lastEnd;
  if (running?.state === 'suspended') {
    return resume(running);
  }
  // A session that is starting or running stays as it is: no second receiver, and a new device
  // name is ignored.
  if (running) {
    return;
  }
  const { client, turnOff } = createReceiver();
  const session: CastSession = {
    client,
    getCastDevice: async () => ({ friendlyName: deviceName }),
  };
  const started: RunningSession = { session, deviceName, turnOff, state: 'starting' };
  running = started;
  setState('connecting');
  castEvents.emit('sessionStarting', undefined);
  await wait(CONNECT_MS);
  // Disconnecting at 200 of the 400 ms sets the state to `ending`, so `sessionStarted` never
  // follows.
  if (running === started && started.state === 'starting') {
    started.state = 'running';
    setState('connected');
    castEvents.emit('sessionStarted', session);
  }
};

/** Simulates whether any cast device can be found. */
export const setAvailable = (isAvailable: boolean): void => {
  if (!running) setState(isAvailable ? 'notConnected' : 'noDevicesAvailable');
};

/** Simulates a lost connection; the device continues to play. */
export const suspend = (): void => {
  if (running?.state === 'running') {
    running.state = 'suspended';
    setState('connecting');
  }
};

const end = async (ending: RunningSession): Promise<void> => {
  // Read before the state is overwritten: it decides between `sessionEnded` and
  // `sessionStartFailed`.
  const hasStarted = ending.state !== 'starting';
  ending.state = 'ending';
  if (hasStarted) castEvents.emit('sessionEnding', undefined);
  ending.turnOff();
  await wait(END_MS);
  // Cleared before the events, so that their listeners find no session or device name any more.
  running = null;
  setState('notConnected');
  castEvents.emit(hasStarted ? 'sessionEnded' : 'sessionStartFailed', undefined);
};

export const disconnect = (): Promise<void> => {
  // A session that is already ending isn't ended twice; further callers get the same promise.
  if (running && running.state !== 'ending') lastEnd = end(running);
  return lastEnd;
};
