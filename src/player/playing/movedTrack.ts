import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { getHTTPS } from '@/api/https';
import { streamToTrack, teaserItemToTrack } from '@/player/converters';
import { trackIsEndless } from '@/player/predicates';
import {
  fetchCurrentStreams,
  fetchStationStreamsQuery,
  getSelectedStream,
} from '@/player/radio/streams';
import { CurrentTrackObservable, isCasting, isWanted, publishTrack } from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';
import { hasConnection } from '@/signals/connectivity';
import { isExpectedBack } from './lostStream';
import { command } from './playerCommands';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

/** The track as the station has it now; after the end of an event, the listener's own stream. */
const findAnew = async (track: PlayerTrack): Promise<PlayerTrack | null> => {
  const { audioTeaser, isGeneric, uuid } = track;
  if (audioTeaser?.uuid) {
    return teaserItemToTrack(await fetchDocumentByUUIDQuery(audioTeaser.uuid), false);
  }
  if (!trackIsEndless(track)) return null;
  const isBroken = isExpectedBack();
  // Sound breaks off for all listeners at once, who must not all ask for the list. But in a dead spot,
  // the last known one would make each event seem over.
  const streams = await (isBroken ? fetchStationStreamsQuery() : fetchCurrentStreams());
  const listed = streams.find((stream) => stream.uuid === uuid);
  // Other broadcasters' streams are never in the station's list.
  const stream = listed ?? (isGeneric || isBroken ? null : await getSelectedStream());
  return stream ? streamToTrack(stream, isGeneric) : null;
};

/**
 * Call this when a track has failed, because the station may have moved or closed a stream, or
 * corrected an audio, while the app was open. No start waits for the answer; the next one uses it.
 */
export const followMovedTrack = async (): Promise<void> => {
  const failed = CurrentTrackObservable.value;
  if (!failed || isCasting() || !hasConnection()) return;
  const found = await findAnew(failed);
  const isMoved = found?.url && getHTTPS(found.url) !== getHTTPS(failed.url);
  const isShown = CurrentTrackObservable.value === failed && !isWanted(failed.id);
  if (!isMoved || !isShown) return;
  // Otherwise analytics would count the radio as the rest of the event.
  if (found.id !== failed.id) reportPlayerEvent(AVTrackState.Stopped);
  publishTrack(found);
  // An iPhone's player still holds the old one.
  await command('reset');
};
