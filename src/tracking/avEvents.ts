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
import { type Subscription } from 'rxjs';
import { appState } from '@/platform/appState';
import { getPlace } from '@/player/playing/history';
import {
  AVTrackState,
  type PlayerTrackerEvent,
  PlayerTrackerEvent$,
} from '@/player/playing/trackerEvents';
import { type PlayerProgressInfo, type PlayerTrack } from '@/player/types';
import { selectTrackFromHistory } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import {
  type AvEventRecord,
  describeContent,
  emptyAVEvent,
  getContent,
  ON_DEMAND,
} from './avRecord';
import { getUserParameters } from './gates';
import {
  getSourceScreenProperties,
  lastPageDisplayParams,
  type ScreenTrackingProps,
} from './screens';
import { TRACKING_SCREEN_NAMES } from './tables';

const eventNames: Record<AVTrackState, string> = {
  Stopped: 'av.stop',
  Started: 'av.start',
  Resumed: 'av.resume',
  Paused: 'av.pause',
  SeekStart: 'av.seek.start',
  SeekForward: 'av.forward',
  SeekBackward: 'av.backward',
};

/** A pause this close to the end counts as the end. */
const END_MS = 1000;
/** Right after a start, a jump shorter than this isn't reported. */
const SEEK_GUARD_MS = 500;

let last = emptyAVEvent;
/** The page on which the current track was started. */
let avPageDisplayParams: ScreenTrackingProps | undefined;

const toMs = (seconds: number | undefined): number => Math.round((seconds ?? 0) * 1000);

/** Uses the history and the track until the player knows duration and position. */
const getTimes = (track: PlayerTrack, progress: PlayerProgressInfo) => {
  const saved = getPlace(selectTrackFromHistory(store.getState(), track.id));
  return {
    duration: toMs(progress.duration) || Math.floor(saved.duration * 1000) || toMs(track.duration),
    cursor: toMs(progress.position) || Math.floor(saved.position * 1000),
  };
};

/** Starts a new media record if needed, and returns the state to report, if any. */
const settleState = (state: AVTrackState, track: PlayerTrack): AVTrackState | undefined => {
  const isOver = last.event === 'av.stop';
  if (isOver || last === emptyAVEvent) {
    if (state === AVTrackState.Stopped) return undefined;
    createAVMediaPiano({ av_content_id: track.trackerData?.trackerClipId });
    const isStart = track.streamType === 'live' || (isOver && state === AVTrackState.Resumed);
    return isStart ? AVTrackState.Started : state;
  }
  // While a lost stream is tried again, each new fault is reported.
  return last.event === 'av.pause' && state === AVTrackState.Paused ? undefined : state;
};

const getPageDisplayParams = (
  event: string,
  track: PlayerTrack,
): ScreenTrackingProps | undefined => {
  if (appState.getCurrent() !== 'active') {
    return getSourceScreenProperties(TRACKING_SCREEN_NAMES.BACKGROUND, {
      param1: track.streamType,
    });
  }
  if (event === 'av.start') avPageDisplayParams = lastPageDisplayParams();
  return avPageDisplayParams ?? lastPageDisplayParams();
};

/** How each event is reported, but for the end of a seek, which has two positions. */
const reports: Partial<Record<string, typeof trackPlaybackStart>> = {
  'av.start': trackPlaybackStart,
  'av.resume': trackPlaybackResumed,
  'av.pause': trackPlaybackPaused,
  'av.stop': trackPlaybackStop,
  'av.seek.start': trackPlaybackSeekStart,
};

const trackAVEvent = (record: AvEventRecord, track: PlayerTrack): void => {
  const { av_position: to, av_previous_position: from, cursor, event } = record;
  const properties = {
    ...buildAVPropertiesPiano(record),
    ...getPageDisplayParams(event, track),
    ...getUserParameters(),
  };
  const report = reports[event];
  if (report) report(cursor, properties);
  else if (from && to) trackPlaybackSeek(from, to, properties);
};

const createRecord = (
  state: AVTrackState,
  track: PlayerTrack,
  progress: PlayerProgressInfo,
): AvEventRecord => {
  const now = Date.now();
  const { duration, cursor } = getTimes(track, progress);
  const isEnd =
    state === AVTrackState.Paused &&
    cursor >= duration - END_MS &&
    last.av_broadcasting_type === ON_DEMAND;
  const isOver = isEnd || state === AVTrackState.Stopped;
  const isOnDemand = isEnd || track.streamType === ON_DEMAND;
  const position = isOnDemand ? cursor : Math.floor(now / 1000) + cursor;
  return {
    ...emptyAVEvent,
    ...(isOver ? getContent(last) : describeContent(track, duration)),
    av_position: position,
    av_previous_position: state === AVTrackState.Started ? position : last.av_position,
    av_duration: last.timestamp === undefined ? 0 : now - last.timestamp,
    av_previous_event: last.event,
    timestamp: now,
    cursor,
    event: isEnd ? 'av.stop' : eventNames[state],
  };
};

const isSeekOfStart = ({ event, ...record }: AvEventRecord): boolean =>
  (event === 'av.seek.start' || event === 'av.forward') &&
  last.event === 'av.start' &&
  Math.abs(record.av_position - record.av_previous_position) < SEEK_GUARD_MS;

/** Converts a player event into an event of the analytics service. */
export const trackPlayerEventPiano = ({ state, track, progress }: PlayerTrackerEvent): void => {
  if (!track?.trackerData?.trackerClipId) return;
  const settled = settleState(state, track);
  if (!settled) return;
  if (settled === AVTrackState.Started) last = emptyAVEvent;
  const record = createRecord(settled, track, progress);
  if (isSeekOfStart(record)) return;
  last = record;
  trackAVEvent(record, track);
};

/** The content of the last event, for reporting a click in its texts. */
export const getPrevoiusAVEvent = () => ({
  ...getContent(last),
  av_previous_position: last.av_previous_position,
  av_previous_event: last.event,
});

let following: Subscription | undefined;

/** Runs for the app's whole life, also when Android closes the app's window and opens a new one. */
export const followPlayerEvents = (): void => {
  following ??= PlayerTrackerEvent$.subscribe((event) => {
    try {
      trackPlayerEventPiano(event);
    } catch (error) {
      // An error in analytics must never interrupt playback.
      handleError(error, { topic: 'avEvents:trackPlayerEventPiano' });
    }
  });
};
