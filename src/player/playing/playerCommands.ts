import { handleError } from '@radio/toolkit';
import { audioPlayer } from '@/platform/audio';
import {
  isSounding,
  PlayerDelay$,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { keepPosition } from './history';

/** The player returns the record that `loadTrack` gave it. */
export const getCurrentTrackObj = async (): Promise<PlayerTrack | null> =>
  (await audioPlayer.getTrack()) as PlayerTrack | null;

/** The player holds one track, or none. */
export const getCurrentTrackIndex = async (): Promise<number | null> =>
  (await getCurrentTrackObj()) ? 0 : null;

export const getCurrentTrackId = async (): Promise<string | null> =>
  (await getCurrentTrackObj())?.id ?? null;

export const destroyPlayerAfterError = async (error: unknown, location: string): Promise<void> => {
  const file = 'playerHandler';
  handleError(error, {
    topic: 'playerHandler:destroyPlayerAfterError',
    extra: { file, location },
  });
  if (!error) return;
  try {
    await audioPlayer.reset();
  } catch (failure) {
    handleError(failure, {
      topic: 'playerHandler:destroy',
      extra: { file, location: 'destroyPlayerAfterError' },
    });
  }
};

export type Transport = 'pause' | 'stop' | 'reset';

/** Sends a command to the player without cancelling a start that is in progress. */
export const command = async (transport: Transport): Promise<void> => {
  try {
    if (transport === 'reset') PlayerDelay$.next(0);
    await audioPlayer[transport]();
  } catch (error) {
    await destroyPlayerAfterError(error, `${transport}TrackPlayer`);
  }
};

/** Saves the exact position of the current track; the player reports it only every two seconds. */
export const notePosition = async (): Promise<void> => {
  if (!isSounding(TrackPlayerState$.value.state)) return;
  try {
    const [track, progress] = await Promise.all([getCurrentTrackObj(), audioPlayer.getProgress()]);
    TrackPlayerProgress$.next(progress);
    keepPosition(track, progress);
  } catch (error) {
    handleError(error, { topic: 'playerHandler:notePosition' });
  }
};
