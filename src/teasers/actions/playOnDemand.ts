import { type CDSDocument } from '@/api/model';
import { toggleTeaser } from '@/player/facade';
import { handleDisabledPlayer } from '@/player/messages';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  PlayerState$,
} from '@/player/subjects';
import { getHasInetConnection } from '@/signals/connectivity';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';

/** As it is now: what buttons show comes a moment later. */
export const isTrackPlaying = (trackId: string | undefined): boolean =>
  CurrentTrackObservable.value?.id === trackId && PlayerState$.value.isPlaying;

const isBlocked = async (): Promise<boolean> =>
  PlayerIsDisabledWifiObservable.value || !(await getHasInetConnection());

/**
 * Starts, resumes or pauses a document's audio; false when it didn't. What already plays can be
 * paused always, everything else only where the listener and the connection allow playback.
 */
export const playOnDemand = async (item: CDSDocument, onAllowed?: () => void): Promise<boolean> => {
  const needsConnection =
    !isTrackPlaying(item.uuid) && !isAudioDownloaded(store.getState(), item.uuid ?? '');
  if (needsConnection && (await isBlocked())) {
    await handleDisabledPlayer();
    return false;
  }
  onAllowed?.();
  return toggleTeaser(item);
};
