/*
 * Offers casting in the browser with a simulated device and a dialog drawn in the page. Session,
 * state and events come from the simulation; the dialog reads them once when it opens and doesn't
 * update, but closes on a state change.
 */
import { addButtons, addText, createPanel } from '../shared/panel';
import {
  castEvents,
  connect,
  currentSession,
  currentState,
  disconnect,
  getDeviceName,
  TEST_DEVICE_NAME,
} from './simulated';
import type { Cast, CastState } from './types';

const titles: Record<CastState, string> = {
  noDevicesAvailable: 'Streamen auf',
  notConnected: 'Streamen auf',
  connecting: 'Verbindung wird hergestellt',
  connected: 'Verbunden',
};

const showCastDialog = async (): Promise<void> => {
  const deviceName = getDeviceName();
  const title = titles[currentState()];
  // Like a phone's own dialog, it closes when a device connects or leaves meanwhile.
  const change = castEvents.on('castState', () => panel.close());
  // Closing also ends the subscription, which would otherwise outlive the panel.
  const panel = createPanel({ label: title, cancelable: true, onClose: () => change.remove() });
  addText(panel, 'h2', title);
  addText(panel, 'p', deviceName);
  // A device name means that there is something to disconnect; without one, the button offers the
  // test device.
  const [text, run] = deviceName ? ['Verbindung trennen', disconnect] : [TEST_DEVICE_NAME, connect];
  const choose = (): void => {
    panel.close();
    void run();
  };
  addButtons(panel, [
    { text, onPress: choose },
    { text: 'Abbrechen', style: 'cancel', onPress: panel.close },
  ]);
  panel.open();
};

export const cast: Cast = {
  supported: true,
  getCastState: async () => currentState(),
  getCurrentSession: async () => currentSession(),
  startDiscovery: async () => undefined,
  showCastDialog,
  on: (name, listener) => castEvents.on(name, listener),
};
