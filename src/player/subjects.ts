import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  map,
  merge,
  type Observable,
  Subject,
} from 'rxjs';
import type { AudioProgress, AudioState } from '@/platform/audio/types';
import type { CastPlayerState } from '@/platform/cast/types';
import { trackIsLiveStream } from './predicates';
import { PLAYER_IS_DELAYED_THRESHOLD } from './track';
import type {
  CastConnectionState,
  CastMediaState,
  PlayerProgressInfo,
  PlayerStateFlags,
  PlayerTrack,
  TrackActivity,
} from './types';

/** The track that the screens show and the play buttons control. */
export const CurrentTrackObservable = new BehaviorSubject<PlayerTrack | null>(null);
export const TrackPlayerState$ = new BehaviorSubject<{ state: AudioState }>({ state: 'none' });
export const NO_PROGRESS: AudioProgress = { buffered: 0, duration: 0, position: 0 };
export const TrackPlayerProgress$ = new BehaviorSubject(NO_PROGRESS);
/** A start of playback is under way. */
export const PlayerIsLoadingObservable = new BehaviorSubject(false);
/** A start waits for its address: until then the screens show another track. */
export const NextTrackIsAwaited$ = new BehaviorSubject(false);
/** "Only on Wi-Fi" is on and the phone is mobile: only downloaded audio may play. */
export const PlayerIsDisabledWifiObservable = new BehaviorSubject(false);
/** Seconds behind live; always 0 except on iOS. */
export const PlayerDelay$ = new BehaviorSubject(0);
/** An audio was heard to its end. */
export const TrackEnded$ = new Subject<PlayerTrack>();
/** The listener records a voice message: what they haven't started themselves must stay silent. */
export const IsRecording$ = new BehaviorSubject(false);
export const StreamCastModal$ = new BehaviorSubject(false);
export const SleeptimerModal$ = new BehaviorSubject(false);
/**
 * Emits when the sleep timer is over, for what the player itself can't pause. The value is the time
 * at which it should have ended, because a sleeping phone delays it.
 */
export const FellAsleep$ = new Subject<number>();
export const A11yActiveObservable = new BehaviorSubject(false);

export const GoogleCastState$ = new BehaviorSubject<CastConnectionState>({
  connected: false,
  deviceName: 'Dieses Gerät',
  connectionState: 'notConnected',
  track: null,
});
export const GoogleCastMediaState$ = new BehaviorSubject<CastMediaState>({
  streamDuration: 0,
  streamPosition: 0,
  playerState: 'idle',
});

/** Keeps the latest value of `source`; callers can also set a value with `next`. */
export const toValueSubject = <T>(source: Observable<T>, initial: T): BehaviorSubject<T> => {
  const subject = new BehaviorSubject(initial);
  source.subscribe(subject);
  return subject;
};

/** Doesn't emit at each progress, unlike the whole media state. */
export const GoogleCastPlayerState$ = toValueSubject<CastPlayerState>(
  GoogleCastMediaState$.pipe(
    map(({ playerState }) => playerState),
    distinctUntilChanged(),
  ),
  'idle',
);

const toFlags = (name?: keyof PlayerStateFlags): PlayerStateFlags => ({
  isLoading: name === 'isLoading',
  isPlaying: name === 'isPlaying',
  isPaused: name === 'isPaused',
  isStopped: name === 'isStopped',
});

const LOCAL_FLAGS: Record<AudioState, keyof PlayerStateFlags> = {
  buffering: 'isLoading',
  loading: 'isLoading',
  playing: 'isPlaying',
  paused: 'isPaused',
  stopped: 'isStopped',
  none: 'isStopped',
  ready: 'isStopped',
  ended: 'isStopped',
  error: 'isStopped',
};

const CAST_FLAGS: Record<CastPlayerState, keyof PlayerStateFlags> = {
  buffering: 'isLoading',
  loading: 'isLoading',
  playing: 'isPlaying',
  paused: 'isPaused',
  idle: 'isStopped',
};

export const PlayerState$ = toValueSubject<PlayerStateFlags>(
  combineLatest([TrackPlayerState$, GoogleCastState$, GoogleCastPlayerState$]).pipe(
    map(([{ state }, { connected }, castState]) =>
      toFlags(connected ? CAST_FLAGS[castState] : LOCAL_FLAGS[state]),
    ),
  ),
  toFlags('isStopped'),
);

/** The seek bar sets the position it jumps to; the next change of any source replaces it. */
export const PlayerProgress$ = toValueSubject<PlayerProgressInfo>(
  combineLatest([
    TrackPlayerProgress$,
    GoogleCastState$,
    GoogleCastMediaState$,
    TrackPlayerState$,
  ]).pipe(
    map(([local, { connected }, media, { state }]) => {
      if (state === 'ended') return { position: 0, duration: local.duration };
      const [position, duration] = connected
        ? [media.streamPosition, media.streamDuration]
        : [local.position, local.duration];
      return { position: duration === 0 ? 0 : position, duration, connected };
    }),
  ),
  { position: 0, duration: 0 },
);

export const PlayerIsPlayingStreamAndLive = toValueSubject(
  combineLatest([CurrentTrackObservable, PlayerState$, PlayerDelay$]).pipe(
    map(
      ([track, { isPlaying }, delay]) =>
        trackIsLiveStream(track) && isPlaying && delay < PLAYER_IS_DELAYED_THRESHOLD,
    ),
  ),
  false,
);

export const isSounding = (state: AudioState): boolean =>
  state === 'playing' || state === 'buffering';

/** While a session starts or ends, the device counts as connected, but the phone plays. */
export const isCasting = (): boolean => {
  const { connected, connectionState } = GoogleCastState$.value;
  return connected && connectionState !== 'connecting';
};

/** The cast device plays, or will as soon as it has loaded the track. */
export const isCastSounding = (): boolean =>
  !['idle', 'paused'].includes(GoogleCastMediaState$.value.playerState);

/**
 * The track that plays or starts on this phone. `PlayerState$` can't tell: while a cast device is
 * connected, it holds the state of that device.
 */
export const getLocalTrack = (): PlayerTrack | null =>
  isSounding(TrackPlayerState$.value.state) ? CurrentTrackObservable.value : null;

/** The track that plays or starts, on the phone or on a cast device. */
export const getWantedTrack = (): PlayerTrack | null => {
  if (!isCasting()) return getLocalTrack();
  const { isPlaying, isLoading } = PlayerState$.value;
  return isPlaying || isLoading ? CurrentTrackObservable.value : null;
};

/** True if the track plays or starts, so that the next press on its button pauses or stops it. */
export const isWanted = (trackId: string | undefined): boolean =>
  trackId !== undefined && getWantedTrack()?.id === trackId;

/** Emits when the result of `getActivity` may have changed. */
export const activityChanges$ = merge(
  CurrentTrackObservable,
  NextTrackIsAwaited$,
  PlayerIsLoadingObservable,
  PlayerState$,
);

/** Whether the track is loading or playing; without an id, whether any track is. */
export const getActivity = (trackId?: string): TrackActivity => {
  const isMeant = trackId === undefined || CurrentTrackObservable.value?.id === trackId;
  const { isLoading, isPlaying } = PlayerState$.value;
  // A start on a cast device is no start of this phone's player, but also waits for its address.
  const isStarting = PlayerIsLoadingObservable.value || NextTrackIsAwaited$.value;
  return {
    isLoading: isMeant && (isStarting || isLoading),
    isPlaying: isMeant && isPlaying,
  };
};

/**
 * Makes a track the current one. The progress is reset first; otherwise the play history would
 * save the old track's position for the new track.
 */
export const publishTrack = (track: PlayerTrack): void => {
  if (track.id !== CurrentTrackObservable.value?.id) {
    if (GoogleCastState$.value.connected) {
      const media = GoogleCastMediaState$.value;
      GoogleCastMediaState$.next({ ...media, streamPosition: 0, streamDuration: 0 });
    }
    TrackPlayerProgress$.next(NO_PROGRESS);
  }
  CurrentTrackObservable.next(track);
};
