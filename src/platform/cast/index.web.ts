import { dialogs } from '../dialogs';
import {
  castEvents,
  connect,
  currentSession,
  currentState,
  disconnect,
  getDevice,
  TEST_DEVICE,
} from './simulated';
import type { Cast, CastState } from './types';

const titles: Record<CastState, string> = {
  noDevicesAvailable: 'Streamen auf',
  notConnected: 'Streamen auf',
  connecting: 'Verbindung wird hergestellt',
  connected: 'Verbunden',
};

const showCastDialog = async (): Promise<boolean> => {
  const device = getDevice();
  dialogs.alert(
    titles[currentState()],
    device?.friendlyName,
    [
      device
        ? { text: 'Verbindung trennen', onPress: () => void disconnect() }
        : { text: TEST_DEVICE.friendlyName ?? '', onPress: () => void connect() },
      { text: 'Abbrechen', style: 'cancel' },
    ],
    { cancelable: true },
  );
  return true;
};

export const cast: Cast = {
  supported: true,
  getCastState: async () => currentState(),
  getCurrentSession: async () => currentSession(),
  startDiscovery: async () => undefined,
  getDevices: async () => [TEST_DEVICE],
  showCastDialog,
  startSession: async (deviceId) => {
    if (deviceId !== TEST_DEVICE.deviceId) {
      return false;
    }
    await connect();
    return true;
  },
  endCurrentSession: disconnect,
  on: (name, listener) => castEvents.on(name, listener),
};
