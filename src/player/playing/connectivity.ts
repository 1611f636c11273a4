import { handleError, voidPromise } from '@radio/toolkit';
import { isDownloaded } from '@/api/offlineAudio';
import { connectivity } from '@/platform/connectivity';
import type { ConnectionType } from '@/platform/connectivity/types';
import {
  CurrentTrackObservable,
  getLocalTrack,
  getWantedTrack,
  PlayerIsDisabledWifiObservable,
} from '@/player/subjects';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { pause } from './facade';
import { handleDisabledPlayer } from './messages';
import { command } from './playerCommands';
import { isLastWish, runRequest } from './playRequest';
import { playTrackPlayer } from './playSteps';
import { resetTrackPlayer } from './trackPlayer';

const isWifiOnly = (): boolean =>
  selectSettings(store.getState()).DISABLEWIFIPLAYBACK?.active ?? false;

type PlaybackRule = {
  /** The setting "only on Wi-Fi"; if absent, the stored value is used. */
  active?: boolean;
  type?: ConnectionType;
};

/**
 * Applies "only on Wi-Fi": on a mobile connection a track stops, or stops loading, unless it is
 * downloaded. A start that still waits for its address is refused later, by `refuseBlocked`.
 */
export const updateAudioPlayback = async ({ active, type }: PlaybackRule = {}): Promise<void> => {
  try {
    const connection = type ?? (await connectivity.fetch()).type;
    const blocked = (active ?? isWifiOnly()) && connection === 'cellular';
    PlayerIsDisabledWifiObservable.next(blocked);
    if (CurrentTrackObservable.value?.availableOffline) return;
    if ((blocked || connection === 'none') && isDownloaded(getLocalTrack()?.audioTeaser)) {
      // The download was finished while the audio played, so it goes on from the file.
      await runRequest(playTrackPlayer);
      return;
    }
    if (!blocked) return;
    if (getWantedTrack()) {
      // A cast device out of reach answers late or never; by then the listener may start something.
      if (!(await isLastWish(pause()))) return;
      await resetTrackPlayer();
      await handleDisabledPlayer();
    } else {
      // A paused audio would continue to load. Its position is in the history for the next start.
      await command('reset');
    }
  } catch (error) {
    handleError(error, { topic: 'netInfoHelper:updateAudioPlayback' });
  }
};

/** Applies the setting also when it was changed in another browser tab. */
export const followWifiOnly = (): (() => void) => {
  let last = isWifiOnly();
  return store.subscribe(() => {
    if (isWifiOnly() === last) return;
    last = isWifiOnly();
    voidPromise(updateAudioPlayback());
  });
};
