import { BehaviorSubject, combineLatest, map, type Observable, Subject } from 'rxjs';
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
} from './types';

/** What the app treats as loaded: screens show it, the toggles act on it. */
export const CurrentTrackObservable = new BehaviorSubject<PlayerTrack | null>(null);
export const TrackPlayerState$ = new BehaviorSubject<{ state: AudioState }>({ state: 'none' });
export const NO_PROGRESS: AudioProgress = { buffered: 0, duration: 0, position: 0 };
export const TrackPlayerProgress$ = new BehaviorSubject(NO_PROGRESS);
/** A start of playback is under way. */
export const PlayerIsLoadingObservable = new BehaviorSubject(false);
/** "Only on Wi-Fi" is on and the phone is mobile: only downloaded audio may play. */
export const PlayerIsDisabledWifiObservable = new BehaviorSubject(false);
/** Seconds behind live; only iOS makes it anything but 0. */
export const PlayerDelay$ = new BehaviorSubject(0);
/** An audio was heard to its end. */
export const TrackEnded$ = new Subject<PlayerTrack>();
export const StreamCastModal$ = new BehaviorSubject(false);
export const SleeptimerModal$ = new BehaviorSubject(false);
export const A11yActiveObservable = new BehaviorSubject(false);

export const GoogleCastState$ = new BehaviorSubject<CastConnectionState>({
  connected: false,
  deviceName: 'Dieses Gerät',
  connectionState: 'notConnected',
  track: null,
});
export const GoogleCastPlayerState$ = new BehaviorSubject<CastPlayerState>('idle');
export const GoogleCastMediaState$ = new BehaviorSubject<CastMediaState>({
  streamDuration: 0,
  streamPosition: 0,
  playerState: 'idle',
});

/** Follows its source for the whole run, and may be pushed to as well. */
export const toValueSubject = <T>(source: Observable<T>, initial: T): BehaviorSubject<T> => {
  const subject = new BehaviorSubject(initial);
  source.subscribe(subject);
  return subject;
};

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

export const PlayerProgress$ = toValueSubject<PlayerProgressInfo>(
  combineLatest([
    TrackPlayerProgress$,
    GoogleCastState$,
    GoogleCastMediaState$,
    TrackPlayerState$,
    GoogleCastPlayerState$,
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

/**
 * What sounds here, or is about to. `PlayerState$` may follow a cast device by now, which plays
 * nothing yet.
 */
export const getLocalTrack = (): PlayerTrack | null => {
  const { state } = TrackPlayerState$.value;
  const isStarting = PlayerIsLoadingObservable.value && ['loading', 'ready'].includes(state);
  return isStarting || isSounding(state) ? CurrentTrackObservable.value : null;
};

/** What the listener hears, or has asked for and waits to hear, on whichever device. */
export const getWantedTrack = (): PlayerTrack | null => {
  if (!GoogleCastState$.value.connected) return getLocalTrack();
  const { isPlaying, isLoading } = PlayerState$.value;
  return isPlaying || isLoading ? CurrentTrackObservable.value : null;
};

/** The next press on this track's button ends it. */
export const isWanted = (trackId: string | undefined): boolean =>
  trackId !== undefined && getWantedTrack()?.id === trackId;

/**
 * Makes a track the current one. The progress is set back first: the play history pairs the two,
 * and would give the new track the old one's position.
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
