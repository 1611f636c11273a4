import { handleError } from '@radio/toolkit';
import { getOnlineTeaserImageUrl } from '@/api/images';
import { cast } from '@/platform/cast';
import type {
  CastClient,
  CastLoadRequest,
  CastPlayerState,
  CastSession,
} from '@/platform/cast/types';
import { getOnlineAudioUrl } from '@/player/media/audioData';
import { getResumePosition, keepJump, keepLastPlayed } from '@/player/playing/history';
import { playbackFailedMessage } from '@/player/playing/messages';
import type { PlayRequest } from '@/player/playing/playRequest';
import { playAndResumeTrackPLayer } from '@/player/playing/playSteps';
import { getArtworkForTrack, trackIsLiveStream } from '@/player/predicates';
import {
  CurrentTrackObservable,
  GoogleCastMediaState$,
  GoogleCastState$,
  isCasting,
  isCastSounding,
  PlayerDelay$,
  publishTrack,
} from '@/player/subjects';
import type { CastMediaState, PlayerTrack, TogglePlayOptions } from '@/player/types';
import { castSleep } from './castSleep';

/** Sent to the cast device, which returns it in its status. */
interface CastCustomData {
  trackId?: string;
  track?: PlayerTrack;
}

export const isCastConnected = async (): Promise<boolean> =>
  (await cast.getCastState()) === 'connected';

export const getCastClient = async (): Promise<CastClient | undefined> =>
  (await isCastConnected()) ? (await cast.getCurrentSession())?.client : undefined;

export const getGoogleCastPlayerState = async (): Promise<CastPlayerState | undefined> => {
  const client = await getCastClient();
  return client && ((await client.getMediaStatus())?.playerState ?? 'idle');
};

export const readCustomData = (customData: unknown): CastCustomData =>
  typeof customData === 'object' && customData !== null ? customData : {};

export const getCastTrack = async (
  session?: CastSession | null,
): Promise<PlayerTrack | null | undefined> => {
  if (!session) return undefined;
  const status = await session.client.getMediaStatus();
  return readCustomData(status?.mediaInfo?.customData).track ?? null;
};

export const generateMediaRequest = (track: PlayerTrack): CastLoadRequest => {
  const isLive = trackIsLiveStream(track);
  return {
    autoplay: true,
    queueType: isLive ? 'radioStation' : 'album',
    mediaInfo: {
      contentId: track.id,
      contentType: track.type === 'hls' ? 'audio/aac' : 'audio/mp3',
      contentUrl: track.url,
      ...(isLive ? { streamType: 'live' } : {}),
      ...(track.duration ? { streamDuration: track.duration } : {}),
      customData: { trackId: track.id, track },
      metadata: {
        type: 'musicTrack',
        title: track.title,
        artist: track.artist,
        images: [{ url: getArtworkForTrack(track) }],
      },
    },
  };
};

/**
 * A cast device can't read the phone's files, so a downloaded audio gets its online addresses. If
 * the app restarts, the device gives this track back, and the phone has to find the file again.
 */
const getReachableTrack = async (track: PlayerTrack): Promise<PlayerTrack> => {
  if (!track.url.startsWith('file:')) return track;
  const url = await getOnlineAudioUrl(track.audioTeaser);
  if (!url) throw new Error('No online address for a downloaded audio');
  const artwork = getOnlineTeaserImageUrl(track.audioTeaser);
  return { ...track, url, artwork, availableOffline: false };
};

/** The last pause or stop, until the device reports its effect: reports from before don't count. */
let openHalt: Promise<void> | null = null;

/** The last jump, until the device answers: the places that it reports before then are old. */
let openJump: { position: number } | null = null;

export const isJumping = (): boolean => openJump !== null;

/** For a device that leaves, whose answers may never come. True if it still had to end a track. */
export const forgetCommands = (): boolean => {
  const hadToEnd = openHalt !== null;
  openHalt = null;
  openJump = null;
  return hadToEnd;
};

export const noteCastReport = (state: CastPlayerState): void => {
  if (state === 'idle' || state === 'paused') openHalt = null;
};

/** False if the answer is late: the device has reported since, or was asked for something else. */
const endOnDevice = async (command: Promise<void>): Promise<boolean> => {
  openHalt = command;
  await command;
  return openHalt === command;
};

export const setMedia = (change: Partial<CastMediaState>): void =>
  GoogleCastMediaState$.next({ ...GoogleCastMediaState$.value, ...change });

/** False for a device that has stopped or still loads: it doesn't know where the track goes on. */
export const hasPosition = (state: CastPlayerState): boolean =>
  state !== 'idle' && state !== 'loading';

export const isIdle = (): boolean => GoogleCastMediaState$.value.playerState === 'idle';

const setCastTrack = (track: PlayerTrack | null): void =>
  GoogleCastState$.next({ ...GoogleCastState$.value, track });

const reportFailure = async (error: unknown, { audioTeaser }: PlayerTrack): Promise<void> => {
  setCastTrack(null);
  handleError(error, { topic: 'castControl:playCastTrack', level: 'warning' });
  await playbackFailedMessage(audioTeaser);
};

const reportFailedLoad = async (
  error: unknown,
  track: PlayerTrack,
  client: CastClient,
): Promise<void> => {
  if (GoogleCastState$.value.track !== track) return;
  setMedia({ playerState: 'idle' });
  await reportFailure(error, track);
  // The device may go on with the track before, which must be on the screens to be paused.
  await client.requestStatus().catch(() => undefined);
};

export const playCastTrack = async (
  wanted: PlayerTrack,
  startPosition: number,
  request: PlayRequest,
): Promise<void> => {
  // Another start of the same audio ends this one with an error, which is then about an older copy.
  const track = { ...wanted };
  const client = await request.after(getCastClient());
  if (!client) return;
  castSleep.handleStart();
  // A stream starts there at live, however late it was on this phone.
  PlayerDelay$.next(0);
  setCastTrack(track);
  const media = generateMediaRequest(track);
  if (startPosition > 0) media.startTime = startPosition;
  forgetCommands();
  // Its first report can take a while. Until then the next press has to end this start.
  setMedia({ playerState: 'loading' });
  // Not awaited: the status of the cast device tells when the track plays.
  client.loadMedia(media).catch((error: unknown) => reportFailedLoad(error, track, client));
};

export const playAndResumeCast = async (
  track: PlayerTrack,
  request: PlayRequest,
): Promise<void> => {
  let reachable: PlayerTrack | undefined;
  try {
    // The device goes on with the track before, which stays on the screens, so that it can be paused.
    reachable = await request.afterFinding(getReachableTrack(track));
  } catch (error) {
    if (!request.isCurrent()) return;
    if (isCasting()) {
      await reportFailure(error, track);
      return;
    }
  }
  // The device may have left meanwhile, perhaps with the network. The phone has the file.
  if (!reachable || !isCasting()) {
    await playAndResumeTrackPLayer(track, 0, request);
    return;
  }
  const position = getResumePosition(track.id);
  publishTrack(track);
  keepLastPlayed(track);
  await playCastTrack(reachable, position, request);
};

export const pauseCastTrack = async (): Promise<void> => {
  const client = await getCastClient();
  if (!client) return;
  const isInTime = await endOnDevice(client.pause());
  castSleep.end();
  // Nothing plays there: as "paused" it would be asked to seek, which an idle cast device can't.
  if (isInTime && !isIdle()) setMedia({ playerState: 'paused' });
};

export const toggleCastTrack = async (
  track: PlayerTrack,
  { forceStart }: TogglePlayOptions,
  request: PlayRequest,
): Promise<void> => {
  const isOn = isCastSounding() && CurrentTrackObservable.value?.id === track.id;
  if (isOn && !forceStart) await pauseCastTrack();
  else await playAndResumeCast(track, request);
};

export const stopCast = async (): Promise<void> => {
  const client = await getCastClient();
  // A device without media refuses the command.
  if (client && !isIdle() && (await endOnDevice(client.stop()))) setMedia({ playerState: 'idle' });
};

/**
 * A paused audio resumes from the position in the history, so the new position is saved there, and
 * before the seek: its answer may never come.
 */
const seekTo = async (client: CastClient, position: number): Promise<void> => {
  keepJump(CurrentTrackObservable.value, {
    position,
    duration: GoogleCastMediaState$.value.streamDuration,
  });
  // Until the device is there, a further jump starts from here.
  setMedia({ streamPosition: position });
  // An idle cast device can't seek; the next start begins at the saved position.
  if (isIdle()) return;
  const jump = { position };
  openJump = jump;
  try {
    await client.seek(position);
  } finally {
    if (openJump === jump) openJump = null;
  }
};

export const seekCastToTime = async (position: number): Promise<void> => {
  const client = await getCastClient();
  if (client) await seekTo(client, position);
};

export const seekCastByTime = async (delta: number): Promise<void> => {
  const client = await getCastClient();
  if (!client) return;
  const { playerState, streamPosition } = GoogleCastMediaState$.value;
  const start = hasPosition(playerState) && !isJumping() ? await client.getStreamPosition() : null;
  const position = (start ?? streamPosition) + delta;
  if (position > 0) await seekTo(client, position);
};
