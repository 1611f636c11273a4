import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable, NextTrackIsAwaited$ } from '@/player/subjects';
import { loadStreamToPlayer } from './loadStream';
import { getNewestRequest } from './playRequest';
import { resetTrackPlayer } from './trackPlayer';

/** Reloads the current stream in the quality that the listener has just chosen. */
export const resetLivestream = async (playAfterLoading = false): Promise<void> => {
  // A start that waits for its address must not be cancelled; a stream gets the new quality then.
  if (NextTrackIsAwaited$.value) return;
  const request = getNewestRequest();
  const streams = await fetchStationStreamsQuery();
  // The listener may have started something else during the request; it must not be interrupted.
  if (!request.isCurrent()) return;
  const id = CurrentTrackObservable.value?.id;
  const stream = streams.find(({ streamType = '', uuid }) => `${streamType}-${uuid}` === id);
  // A stream from outside the station's list can't be reloaded, so it keeps its old quality.
  if (!stream) return;
  await resetTrackPlayer();
  await loadStreamToPlayer(stream, { playAfterLoading });
};
