import { isWanted, PlayerIsDisabledWifiObservable } from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { hasConnection } from '@/signals/connectivity';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import { noInetConnectionMessage, playbackOnlyInWifiMessage } from './messages';

type Startable = Partial<Pick<PlayerTrack, 'id' | 'availableOffline'>>;

/** The audio may have been downloaded after its track was built. */
const isOnDevice = (track?: Startable | null): boolean =>
  track?.availableOffline || isAudioDownloaded(store.getState(), track?.id ?? '');

/** True if "only on Wi-Fi" currently prevents this track from playing. */
export const isBlocked = (track?: Startable | null): boolean =>
  PlayerIsDisabledWifiObservable.value && !isOnDevice(track);

/**
 * Every play button calls this first, with the track that it toggles. Returns true, and shows the
 * reason, if the track may not start now. Pausing and downloaded audio are always allowed.
 */
export const refuseStart = (track?: Startable): boolean => {
  if (isOnDevice(track) || isWanted(track?.id)) return false;
  if (!hasConnection()) noInetConnectionMessage();
  else if (isBlocked(track)) playbackOnlyInWifiMessage();
  else return false;
  return true;
};

/**
 * Checks again during a start, because the connection may have changed. Only "only on Wi-Fi" counts
 * here: without a connection an audio that is already buffered can still play.
 */
export const refuseBlocked = (track: PlayerTrack | null): boolean => {
  if (!isBlocked(track)) return false;
  playbackOnlyInWifiMessage();
  return true;
};
