import { Emitter } from '../shared/emitter';
import { createReceiver } from './receiver';
import type { CastDevice, CastEvents, CastSession, CastState } from './types';

/** Real devices need some time to connect, so the simulation does too. */
const CONNECT_MS = 400;
const END_MS = 100;

export const TEST_DEVICE: CastDevice = { deviceId: 'test', friendlyName: 'Testgerät' };

export const castEvents = new Emitter<CastEvents>();

interface RunningSession {
  session: CastSession;
  device: CastDevice;
  turnOff: () => void;
  state: 'starting' | 'running' | 'suspended' | 'ending';
}

let running: RunningSession | null = null;
let state: CastState = 'notConnected';
let sessions = 0;

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

const setState = (next: CastState): void => {
  if (next !== state) {
    state = next;
    castEvents.emit('castState', next);
  }
};

export const currentState = (): CastState => state;

export const currentSession = (): CastSession | null =>
  running?.state === 'running' ? running.session : null;

/** The device that is connected or connecting. */
export const getDevice = (): CastDevice | undefined => running?.device;

const resume = async (known: RunningSession): Promise<void> => {
  castEvents.emit('sessionResuming', known.session);
  await wait(CONNECT_MS);
  if (running === known && known.state === 'suspended') {
    known.state = 'running';
    setState('connected');
    castEvents.emit('sessionResumed', known.session);
  }
};

/** Resolves when the session runs. Resumes a suspended session. */
export const connect = async (name = TEST_DEVICE.friendlyName): Promise<void> => {
  if (running?.state === 'suspended') {
    return resume(running);
  }
  if (running) {
    return;
  }
  const { client, turnOff } = createReceiver();
  sessions += 1;
  const device = { ...TEST_DEVICE, friendlyName: name };
  const session: CastSession = {
    id: `session-${sessions}`,
    client,
    getCastDevice: async () => device,
  };
  const started: RunningSession = { session, device, turnOff, state: 'starting' };
  running = started;
  setState('connecting');
  castEvents.emit('sessionStarting', session);
  await wait(CONNECT_MS);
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
    castEvents.emit('sessionSuspended', running.session);
  }
};

export const disconnect = async (): Promise<void> => {
  const ending = running;
  if (!ending || ending.state === 'ending') {
    return;
  }
  const hasStarted = ending.state !== 'starting';
  ending.state = 'ending';
  if (hasStarted) {
    castEvents.emit('sessionEnding', ending.session);
  }
  ending.turnOff();
  await wait(END_MS);
  running = null;
  setState('notConnected');
  if (hasStarted) {
    castEvents.emit('sessionEnded', { session: ending.session });
  } else {
    castEvents.emit('sessionStartFailed', { session: ending.session, error: 'cancelled' });
  }
};
