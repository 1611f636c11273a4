import {
  buildAVPropertiesPiano,
  createAVMediaPiano,
  handleError,
  trackPlaybackPaused,
  trackPlaybackResumed,
  trackPlaybackSeek,
  trackPlaybackSeekStart,
  trackPlaybackStart,
  trackPlaybackStop,
} from '@radio/toolkit';
import { appState } from '@/platform/appState';
import { getPlace } from '@/player/history';
import { AVTrackState, type PlayerTrackerEvent, PlayerTrackerEvent$ } from '@/player/trackerEvents';
import { type PlayerProgressInfo, type PlayerTrack } from '@/player/types';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { getUserParameters } from './gates';
import {
  getSourceScreenProperties,
  lastPageDisplayParams,
  type ScreenTrackingProps,
} from './screens';
import { TRACKING_SCREEN_NAMES } from './tables';

type AvContent = {
  av_content_id: string;
  av_content: string;
  av_show: string;
  av_content_type: string;
  av_broadcasting_type: string;
  av_content_duration: number;
};

type AvEventRecord = AvContent & {
  av_position: number;
  av_previous_position: number;
  av_duration: number;
  av_previous_event: string;
  av_player: '';
  av_content_url: '';
  /** Milliseconds since 1970. */
  timestamp?: number;
  /** The player's position. */
  cursor?: number;
  event: string;
};

const emptyAVEvent: AvEventRecord = {
  av_content_id: '',
  av_content: '',
  av_show: '',
  av_content_type: '',
  av_broadcasting_type: '',
  av_content_duration: 0,
  av_position: 0,
  av_previous_position: 0,
  av_duration: 0,
  av_previous_event: '',
  av_player: '',
  av_content_url: '',
  event: '',
};

const eventNames: Record<AVTrackState, string> = {
  Stopped: 'av.stop',
  Started: 'av.start',
  Resumed: 'av.resume',
  Paused: 'av.pause',
  SeekStart: 'av.seek.start',
  SeekForward: 'av.forward',
  SeekBackward: 'av.backward',
};

const ON_DEMAND = 'ondemand';
/** A pause this close to the end counts as the end. */
const END_MS = 1000;
/** Right after a start, a jump shorter than this isn't reported. */
const SEEK_GUARD_MS = 500;

let last = emptyAVEvent;
let isNewMedia = true;
/** The page on which the current track was started. */
let startPage: ScreenTrackingProps | undefined;

const toMs = (seconds: number | undefined): number => Math.round((seconds ?? 0) * 1000);

/** Uses the history and the track until the player knows duration and position. */
const getTimes = (track: PlayerTrack, progress: PlayerProgressInfo) => {
  const saved = getPlace(selectTrackFromHistory(store.getState(), track.id));
  return {
    duration: toMs(progress.duration) || toMs(saved.duration) || toMs(track.duration),
    cursor: toMs(progress.position) || toMs(saved.position),
  };
};

const describeContent = (track: PlayerTrack, duration: number): AvContent => {
  const isOnDemand = track.streamType === ON_DEMAND;
  return {
    av_content_id: track.trackerData?.trackerClipId ?? '',
    av_content: track.title ?? '',
    av_show: isOnDemand ? (track.programme?.title ?? '') : 'Ohne Sendereihe',
    av_content_type: 'Audio',
    av_broadcasting_type: track.streamType ?? '',
    av_content_duration: isOnDemand ? duration : 0,
  };
};

const getContent = ({
  av_content_id,
  av_content,
  av_show,
  av_content_type,
  av_broadcasting_type,
  av_content_duration,
}: AvEventRecord): AvContent => ({
  av_content_id,
  av_content,
  av_show,
  av_content_type,
  av_broadcasting_type,
  av_content_duration,
});

/** Starts a new media record if needed, and returns the state to report, if any. */
const settleState = (reported: AVTrackState, track: PlayerTrack): AVTrackState | undefined => {
  let state = reported;
  if (isNewMedia) {
    if (state === AVTrackState.Stopped) return undefined;
    isNewMedia = false;
    if (track.streamType === 'live') state = AVTrackState.Started;
    createAVMediaPiano({ av_content_id: track.trackerData?.trackerClipId });
  }
  if (last.event === 'av.stop') {
    if (state === AVTrackState.Stopped) return undefined;
    if (state === AVTrackState.Resumed) return AVTrackState.Started;
  }
  return state;
};

const getPageParams = (event: string, track: PlayerTrack): ScreenTrackingProps | undefined => {
  if (appState.getCurrent() !== 'active') {
    return getSourceScreenProperties(TRACKING_SCREEN_NAMES.BACKGROUND, {
      param1: track.streamType,
    });
  }
  if (event === 'av.start') startPage = lastPageDisplayParams();
  return startPage ?? lastPageDisplayParams();
};

const sendRecord = (record: AvEventRecord, cursor: number, track: PlayerTrack): void => {
  const { av_position: to, av_previous_position: from, event } = record;
  const properties = {
    ...buildAVPropertiesPiano(record),
    ...getPageParams(event, track),
    ...getUserParameters(),
  };
  const calls: Record<string, () => void> = {
    'av.start': () => trackPlaybackStart(cursor, properties),
    'av.resume': () => trackPlaybackResumed(cursor, properties),
    'av.pause': () => trackPlaybackPaused(cursor, properties),
    'av.stop': () => trackPlaybackStop(cursor, properties),
    'av.seek.start': () => trackPlaybackSeekStart(cursor, properties),
  };
  const seek = (): void => {
    if (from && to) trackPlaybackSeek(from, to, properties);
  };
  (calls[event] ?? seek)();
};

/** Converts a player event into an event of the analytics service. */
export const trackPlayerEventPiano = ({ state, track, progress }: PlayerTrackerEvent): void => {
  if (!track?.trackerData?.trackerClipId) return;
  const settled = settleState(state, track);
  if (!settled) return;
  if (settled === AVTrackState.Started) last = emptyAVEvent;

  const now = Date.now();
  const { duration, cursor } = getTimes(track, progress);
  const isEnd =
    settled === AVTrackState.Paused &&
    cursor >= duration - END_MS &&
    last.av_broadcasting_type === ON_DEMAND;
  const position =
    isEnd || track.streamType === ON_DEMAND ? cursor : Math.floor(now / 1000) + cursor;
  const previousPosition = settled === AVTrackState.Started ? position : last.av_position;
  const isSeek = settled === AVTrackState.SeekStart || settled === AVTrackState.SeekForward;
  if (
    isSeek &&
    last.event === 'av.start' &&
    Math.abs(position - previousPosition) < SEEK_GUARD_MS
  ) {
    return;
  }

  const isOver = isEnd || settled === AVTrackState.Stopped;
  const record: AvEventRecord = {
    ...emptyAVEvent,
    ...(isOver ? getContent(last) : describeContent(track, duration)),
    av_position: position,
    av_previous_position: previousPosition,
    av_duration: last.timestamp === undefined ? 0 : now - last.timestamp,
    av_previous_event: last.event,
    timestamp: now,
    cursor,
    event: isEnd ? 'av.stop' : eventNames[settled],
  };
  last = record;
  isNewMedia = record.event === 'av.stop';
  sendRecord(record, cursor, track);
};

/** The content of the last event, for reporting a click in its texts. */
export const getPrevoiusAVEvent = () => ({
  ...getContent(last),
  av_previous_position: last.av_previous_position,
  av_previous_event: last.event,
});

/** Runs for the app's whole life. */
export const followPlayerEvents = (): void => {
  PlayerTrackerEvent$.subscribe((event) => {
    try {
      trackPlayerEventPiano(event);
    } catch (error) {
      // An error in analytics must never interrupt playback.
      handleError(error, { topic: 'avEvents:trackPlayerEventPiano' });
    }
  });
};
