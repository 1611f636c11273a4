/*
 * Keeps the AirPlay state in one shared object, which native events update and the app can read
 * without waiting. Route changes set `connected` from the moment the module loads. `available`
 * changes only through `watch`: by its events, and by one last fetch when the watch is removed.
 */
import {
  AirplayConnectivityContext,
  ExternalPlaybackAvailabilityContext,
  onAvAudioSessionRoutesChanged,
  onExternalPlaybackAvailabilityChanged,
  showRoutePicker,
} from 'react-airplay';
import { Emitter } from '../shared/emitter';
import type { AirPlay } from './types';

// The native part exists on iOS only.
const supported = AirplayConnectivityContext != null;

const changes = new Emitter<{ change: { connected: boolean; available: boolean } }>();
const state = { connected: false, available: false };

const update = (next: Partial<typeof state>): void => {
  Object.assign(state, next);
  // Listeners get a copy, so they can't alter the shared state. They are also called when the
  // values are the same as before.
  changes.emit('change', { ...state });
};

const hasAirPlay = (routes: { portType: string }[]): boolean =>
  routes.some(({ portType }) => portType === 'AirPlay');

if (supported) {
  onAvAudioSessionRoutesChanged((routes) => update({ connected: hasAirPlay(routes) }));
  // If this fails, `connected` stays false until the next event.
  AirplayConnectivityContext?.fetchAvAudioSessionRoutes().then(
    (routes) => update({ connected: hasAirPlay(routes) }),
    () => undefined,
  );
}

/**
 * A missing context or result counts as not available. If the fetch fails, `update` is not reached
 * and the earlier value stays.
 */
const noteAvailable = async (): Promise<void> => {
  const available = await ExternalPlaybackAvailabilityContext?.fetchExternalPlaybackAvailability();
  update({ available: available ?? false });
};

export const airplay: AirPlay = {
  isConnected: () => state.connected,
  isAvailable: () => state.available,
  watch: () => {
    if (!supported) return { remove: () => undefined };
    const search = onExternalPlaybackAvailabilityChanged((available) => update({ available }));
    return {
      remove: () => {
        // Stores the last result before the search ends; it is used until the next search.
        noteAvailable()
          .catch(() => undefined)
          .finally(() => search.remove());
      },
    };
  },
  onChange: (listener) => changes.on('change', listener),
  showPicker: async () => {
    if (supported) await showRoutePicker({ prioritizesVideoDevices: false });
  },
};
