import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { isDownloaded } from '@/api/offlineAudio';
import { audioPlayer } from '@/platform/audio';
import { streamToTrack, teaserItemToTrack } from '@/player/converters';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { CurrentTrackObservable } from '@/player/subjects';
import type { PlayerTrack } from '@/player/types';

/** The address that failed last. The station may have moved its file or stream meanwhile. */
let failedUrl: string | undefined;
audioPlayer.on('error', () => {
  failedUrl = CurrentTrackObservable.value?.url;
});

/** Asks the services for the track again; what they no longer know stays as it is. */
const findAgain = async (track: PlayerTrack): Promise<PlayerTrack> => {
  const { audioTeaser, isGeneric, uuid = '' } = track;
  try {
    if (audioTeaser) {
      return (await teaserItemToTrack(await fetchDocumentByUUIDQuery(uuid), false)) ?? track;
    }
    const stream = (await fetchStationStreamsQuery()).find((one) => one.uuid === uuid);
    const found = await streamToTrack(stream, isGeneric);
    return found.url ? found : track;
  } catch {
    return track;
  }
};

/** A slow service must not hold up what may still play from the known address. */
const PATIENCE_MS = 3000;

const patience = (track: PlayerTrack): Promise<PlayerTrack> =>
  new Promise((resolve) => setTimeout(resolve, PATIENCE_MS, track));

/**
 * The track with its current address, which has changed if a download was finished or deleted since
 * the track was loaded, and may have changed if it could not be played.
 */
export const freshen = async (track: PlayerTrack): Promise<PlayerTrack> => {
  const { audioTeaser, availableOffline = false, url } = track;
  if (url === failedUrl) {
    // Only once for each failure, because the address may still be the same.
    failedUrl = undefined;
    return Promise.race([findAgain(track), patience(track)]);
  }
  if (!audioTeaser || isDownloaded(audioTeaser) === availableOffline) return track;
  return (await teaserItemToTrack(audioTeaser, false)) ?? track;
};
