import { getHTTPS } from '@/api/https';
import { streamToTrack } from '@/player/converters';
import { trackStopsOnPause } from '@/player/predicates';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable, isCasting, isWanted, publishTrack } from '@/player/subjects';
import { hasConnection } from '@/signals/connectivity';

/**
 * Call this when a stream has failed, because the station may have moved it while the app was open.
 * No start waits for the answer; the next one uses the new address.
 */
export const followMovedStream = async (): Promise<void> => {
  const failed = CurrentTrackObservable.value;
  if (!failed || !trackStopsOnPause(failed) || isCasting() || !hasConnection()) return;
  const stream = (await fetchStationStreamsQuery()).find(({ uuid }) => uuid === failed.uuid);
  if (!stream) return;
  const found = await streamToTrack(stream, failed.isGeneric);
  const isMoved = found.url !== '' && getHTTPS(found.url) !== getHTTPS(failed.url);
  const isShown = CurrentTrackObservable.value === failed && !isWanted(failed.id);
  if (isMoved && isShown) publishTrack(found);
};
