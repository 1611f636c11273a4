import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { getHTTPS } from '@/api/https';
import { streamToTrack, teaserItemToTrack } from '@/player/converters';
import { trackStopsOnPause } from '@/player/predicates';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable, isCasting, isWanted, publishTrack } from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { hasConnection } from '@/signals/connectivity';
import { command } from './playerCommands';

/** The track as the station has it now. */
const findAnew = async (track: PlayerTrack): Promise<PlayerTrack | null> => {
  if (trackStopsOnPause(track)) {
    const stream = (await fetchStationStreamsQuery()).find(({ uuid }) => uuid === track.uuid);
    return stream ? streamToTrack(stream, track.isGeneric) : null;
  }
  const uuid = track.audioTeaser?.uuid;
  return uuid ? teaserItemToTrack(await fetchDocumentByUUIDQuery(uuid), false) : null;
};

/**
 * Call this when a track has failed, because the station may have moved a stream, or corrected an
 * audio, while the app was open. No start waits for the answer; the next one uses the new address.
 */
export const followMovedTrack = async (): Promise<void> => {
  const failed = CurrentTrackObservable.value;
  if (!failed || isCasting() || !hasConnection()) return;
  const found = await findAnew(failed);
  const isMoved = found?.url && getHTTPS(found.url) !== getHTTPS(failed.url);
  const isShown = CurrentTrackObservable.value === failed && !isWanted(failed.id);
  if (!isMoved || !isShown) return;
  publishTrack(found);
  // An iPhone's player still holds the old one.
  await command('reset');
};
