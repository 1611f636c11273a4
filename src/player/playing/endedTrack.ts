import { trackStopsOnPause } from '@/player/predicates';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable } from '@/player/subjects';
import { audioIsValid } from '@/player/track';
import type { PlayerTrack } from '@/player/types';
import { showSelectedStream } from './loadStream';
import { getNewestRequest } from './playRequest';
import { resetTrackPlayer } from './trackPlayer';

/**
 * True for an expired audio, and for a stream that the station no longer lists. Guest streams were
 * never listed.
 */
const hasEnded = async (track: PlayerTrack): Promise<boolean> => {
  if (track.audioTeaser) return !audioIsValid(track.audioTeaser);
  if (!trackStopsOnPause(track) || track.isGeneric) return false;
  const streams = await fetchStationStreamsQuery();
  return streams.length > 0 && streams.every(({ uuid }) => uuid !== track.uuid);
};

/**
 * Call this when the current track has failed. If it has ended for good, the live stream takes its
 * place, because the play button would fail at each press.
 */
export const replaceEndedTrack = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const request = getNewestRequest();
  if (!track || !(await hasEnded(track)) || !request.isCurrent()) return;
  // A new request also ends the attempts to bring back a lost stream.
  await resetTrackPlayer();
  await showSelectedStream();
};
