import { getWantedTrack } from '@/player/subjects';
import { pauseTrackPlayer } from '@/player/trackPlayer';

/** Whoever speaks or listens to a message doesn't want the radio in between. */
export const silenceApp = async (): Promise<void> => {
  if (getWantedTrack()) await pauseTrackPlayer();
};
