import { handleError, inTurn } from '@radio/toolkit';
import { fetchDocumentByUUIDQuery } from '@/api/documents';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { cast } from '@/platform/cast';
import { getCastTrack } from '@/player/casting/castControl';
import { handleInitialCastSession, setInitialCastTrack } from '@/player/casting/castSession';
import { teaserItemToTrack } from '@/player/converters';
import { getResumePosition } from '@/player/playing/history';
import { setStream } from '@/player/playing/loadStream';
import { waitForRequests } from '@/player/playing/playRequest';
import { getLiveStreams, getSelectedStream } from '@/player/radio/streams';
import { CurrentTrackObservable } from '@/player/subjects';
import { audioIsValid } from '@/player/track';
import { cueTrack } from '@/player/playing/trackPlayer';
import { getOfflineAudio } from '@/store/slices/favoritesSlice';
import { getLastPlayedTrack } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';

/** Takes over the track that a cast device already plays; false if there is none. */
export const initiateGoogleCast = async (): Promise<boolean> => {
  const session = await cast.getCurrentSession();
  if (!session) return false;
  await handleInitialCastSession(session);
  const track = await getCastTrack(session);
  if (track) setInitialCastTrack(track);
  return Boolean(track);
};

/** Shows the selected stream as the current track without loading it. */
export const setInitialLiveStreamTrack = async (): Promise<void> => {
  if (CurrentTrackObservable.value) return;
  try {
    if ((await getLiveStreams()).length === 0) throw new Error('No livestreams');
    const stream = await getSelectedStream();
    if (!stream) throw new Error('No selectedLiveStream');
    if (!CurrentTrackObservable.value) await setStream(stream);
  } catch (error) {
    handleError(error, {
      topic: 'appStartHelper:setInitialLiveStreamTrack',
      skip: { snackBar: false },
      userMessage: getErrorMessageFromEbbo('noLivestreams'),
    });
  }
};

/** Whether the listener has started a track meanwhile. It must not be interrupted. */
const hasStarted = async (): Promise<boolean> => {
  await waitForRequests();
  return CurrentTrackObservable.value !== null;
};

/** Cues what the listener heard last, paused at its place; false when that can't be done. */
const cueLastAudio = async (uuid: string): Promise<boolean> => {
  // A downloaded audio plays without a connection.
  const download = getOfflineAudio(store.getState(), uuid)?.item;
  const document = download ?? (await fetchDocumentByUUIDQuery(uuid));
  // The play button could only say at each press that the audio is no longer available. A download
  // still plays.
  if (!download && !audioIsValid(document)) return false;
  // Checked before too, because the conversion would end the loading sign of the listener's track.
  if (await hasStarted()) return true;
  const track = await teaserItemToTrack(document, true);
  if (await hasStarted()) return true;
  if (!track) return false;
  await cueTrack(track, getResumePosition(uuid));
  return true;
};

const attempt = async (step: () => Promise<boolean>): Promise<boolean> => {
  try {
    return await step();
  } catch (error) {
    handleError(error, { topic: 'appStartHelper:setInitialTrack' });
    return false;
  }
};

/** Chooses the first track, unless there is one; if one source fails, the next one is tried. */
export const setInitialTrack = (): Promise<void> =>
  inTurn('initialTrack', async () => {
    if (CurrentTrackObservable.value) return;
    const lastUuid = getLastPlayedTrack(store.getState()).uuid;
    if (await attempt(initiateGoogleCast)) return;
    if (lastUuid && (await attempt(() => cueLastAudio(lastUuid)))) return;
    await setInitialLiveStreamTrack();
  });
