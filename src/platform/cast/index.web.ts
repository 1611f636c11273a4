import { addButtons, addText, createPanel } from '../shared/panel';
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
  const title = titles[currentState()];
  // Like a phone's own dialog, it closes when a device connects or leaves meanwhile.
  const change = castEvents.on('castState', () => panel.close());
  const panel = createPanel({ label: title, cancelable: true, onClose: () => change.remove() });
  addText(panel, 'h2', title);
  addText(panel, 'p', device?.friendlyName);
  const [text, run] = device
    ? ['Verbindung trennen', disconnect]
    : [TEST_DEVICE.friendlyName ?? '', connect];
  const choose = (): void => {
    panel.close();
    void run();
  };
  addButtons(panel, [
    { text, onPress: choose },
    { text: 'Abbrechen', style: 'cancel', onPress: panel.close },
  ]);
  panel.open();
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
