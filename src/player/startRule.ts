import { hasConnection } from '@/signals/connectivity';
import { noInetConnectionMessage, playbackOnlyInWifiMessage } from './messages';
import { isWanted, PlayerIsDisabledWifiObservable, PlayerIsLoadingObservable } from './subjects';
import type { PlayerTrack } from './types';

type Startable = Partial<Pick<PlayerTrack, 'id' | 'availableOffline'>>;

/** "Only on Wi-Fi" keeps this track silent now. */
export const isBlocked = (track?: Startable | null): boolean =>
  PlayerIsDisabledWifiObservable.value && !track?.availableOffline;

/**
 * Every play button asks this first, naming the track that it toggles. True when the press would
 * start what may not play now; the listener is told why. A press that ends something always
 * passes, and so does what the phone holds itself.
 */
export const refuseStart = (track?: Startable): boolean => {
  if (track?.availableOffline || isWanted(track?.id)) return false;
  if (!hasConnection()) noInetConnectionMessage();
  else if (isBlocked(track)) playbackOnlyInWifiMessage();
  else return false;
  return true;
};

/**
 * The same for the player's own steps: the connection may change while a start is under way. An
 * audio may have been buffered before the connection was lost, so only "only on Wi-Fi" counts.
 */
export const refuseBlocked = (track: PlayerTrack | null): boolean => {
  if (!isBlocked(track)) return false;
  playbackOnlyInWifiMessage();
  PlayerIsLoadingObservable.next(false);
  return true;
};
