import { handleError, voidPromise } from '@radio/toolkit';
import { filter, from, map, of, pairwise, Subject, Subscription, switchMap, timer } from 'rxjs';
import { CDSStreamTypeEnum } from '@/api/model';
import { audioPlayer } from '@/platform/audio';
import type { AudioEvents, AudioProgress, AudioState } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { updateLastPlayedTrack } from '@/store/slices/playerHistorySlice';
import { store } from '@/store/store';
import { keepEnd } from './history';
import { playbackFailedMessage } from './messages';
import { command, getCurrentTrackIndex } from './playerCommands';
import { getNewestRequest } from './playRequest';
import { setTrack } from './playSteps';
import { trackHasPlace, trackIsLiveStream, trackIsStream } from './predicates';
import {
  CurrentTrackObservable,
  NO_PROGRESS,
  PlayerIsLoadingObservable,
  publishTrack,
  TrackEnded$,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from './subjects';
import { constructTrack } from './track';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';
import { stopTrackPlayer } from './trackPlayer';
import type { PlayerTrack } from './types';

const isIos = deviceFacts.os === 'ios';

/** How a track that has played to its end reports itself. */
const END_STATE: AudioState = isIos ? 'paused' : 'stopped';

/** Seconds: so near to its end a track counts as finished. */
const NEARLY_OVER = 5;
const OVER = 1;

const BUFFERING_LIMIT_MS = 20_000;

const isNearlyOver = ({ position, duration }: AudioProgress): boolean =>
  duration > 0 && position > 0 && duration - position < NEARLY_OVER;

/** Android's player can't play again from its end: the track is cued anew, unless others are due. */
const cueAgain = async (track: PlayerTrack | null): Promise<void> => {
  const request = getNewestRequest();
  try {
    await request.after(command('reset'));
    if (track) await setTrack(track, request);
  } catch (error) {
    if (request.isCurrent()) throw error;
  }
};

const handleHalt = (state: AudioState, progress: AudioProgress): void => {
  const track = CurrentTrackObservable.value;
  if (trackIsLiveStream(track) || !isNearlyOver(progress)) {
    TrackPlayerState$.next({ state });
    return;
  }
  reportPlayerEvent(AVTrackState.Stopped, track);
  if (track && progress.duration - progress.position < OVER) {
    keepEnd(track, progress.duration);
    TrackEnded$.next(track);
  }
  if (isIos) TrackPlayerState$.next({ state });
  else voidPromise(cueAgain(track));
};

/** A newer state overtakes the reading of the progress, never the other way round. */
const followStates = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      switchMap((state) =>
        state === END_STATE
          ? from(audioPlayer.getProgress()).pipe(map((progress) => ({ state, progress })))
          : of({ state, progress: null }),
      ),
    )
    .subscribe(({ state, progress }) => {
      if (progress) handleHalt(state, progress);
      else TrackPlayerState$.next({ state });
    });

/** Position and duration are fresh as soon as something sounds, not two seconds later. */
const refreshProgress = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      filter((state) => state === 'playing'),
      switchMap(() => audioPlayer.getProgress()),
    )
    .subscribe((progress) => TrackPlayerProgress$.next(progress));

/** A stream that is over has no place to go back to. */
const forgetStream = (states$: Subject<AudioState>): Subscription =>
  states$.pipe(filter((state) => ['none', 'stopped', 'error'].includes(state))).subscribe(() => {
    if (trackIsStream(CurrentTrackObservable.value)) TrackPlayerProgress$.next(NO_PROGRESS);
  });

const stopWithoutTrack = async (): Promise<void> => {
  if ((await getCurrentTrackIndex()) === null) await stopTrackPlayer();
};

/** On iOS a stream without data would buffer for ever. */
const watchBuffering = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      switchMap((state) => {
        if (state !== 'buffering') return [];
        voidPromise(stopWithoutTrack());
        return timer(BUFFERING_LIMIT_MS);
      }),
    )
    .subscribe(() => {
      voidPromise(stopTrackPlayer());
      voidPromise(playbackFailedMessage());
    });

const handleActiveTrack = ({ track }: AudioEvents['activeTrack']): void => {
  if (!track) return;
  // The player gives back the record that it got, as a copy on some devices.
  const current = constructTrack(track as PlayerTrack);
  if (current.uuid) {
    const isAudio = current.streamType === CDSStreamTypeEnum.Ondemand && trackHasPlace(current);
    store.dispatch(updateLastPlayedTrack({ uuid: isAudio ? current.uuid : null }));
  }
  publishTrack(current);
};

const isExpected = (before: AudioState): boolean =>
  before === 'playing' || before === 'buffering' || PlayerIsLoadingObservable.value;

/** Silence is never left unexplained; a cued track that nobody wanted to hear may fail quietly. */
const explainSilence = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      pairwise(),
      filter(([before, state]) => state === 'error' && isExpected(before)),
    )
    .subscribe(() => voidPromise(playbackFailedMessage()));

/** The next tap finds a player that works. */
const handlePlaybackError = (error: AudioEvents['error']): void => {
  TrackPlayerState$.next({ state: 'stopped' });
  PlayerIsLoadingObservable.next(false);
  if (!isIos) voidPromise(command('reset'));
  handleError(new Error(error.message), {
    topic: 'PlaybackService:playbackError',
    level: 'warning',
    tags: { code: error.code },
  });
};

/** Turns the player's events into the state that the app reads. */
export const followPlayer = (): Subscription => {
  const subscription = new Subscription();
  const states$ = new Subject<AudioState>();
  subscription.add(followStates(states$));
  subscription.add(explainSilence(states$));
  subscription.add(refreshProgress(states$));
  subscription.add(forgetStream(states$));
  if (isIos) subscription.add(watchBuffering(states$));
  const listeners = [
    audioPlayer.on('state', ({ state }) => states$.next(state)),
    audioPlayer.on('progress', (progress) => TrackPlayerProgress$.next(progress)),
    audioPlayer.on('activeTrack', handleActiveTrack),
    audioPlayer.on('error', handlePlaybackError),
  ];
  listeners.forEach((listener) => subscription.add(() => listener.remove()));
  return subscription;
};
