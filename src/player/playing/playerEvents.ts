import { handleError, voidPromise } from '@radio/toolkit';
import { filter, from, map, of, pairwise, Subject, Subscription, switchMap, timer } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import type { AudioEvents, AudioProgress, AudioState } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { trackHasPlace, trackIsStream } from '@/player/predicates';
import {
  CurrentTrackObservable,
  isSounding,
  NO_PROGRESS,
  publishTrack,
  TrackEnded$,
  TrackPlayerProgress$,
  TrackPlayerState$,
} from '@/player/subjects';
import { constructTrack } from '@/player/track';
import type { PlayerTrack } from '@/player/types';
import { keepEnd, keepLastPlayed } from './history';
import { isTriedAgain } from './lostStream';
import { playbackFailedMessage } from './messages';
import { followMovedTrack } from './movedTrack';
import { command, getCurrentTrackIndex } from './playerCommands';
import { continueRequest, getNewestRequest } from './playRequest';
import { halt, setTrack } from './playSteps';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';
import { stopTrackPlayer } from './trackPlayer';

const isIos = deviceFacts.os === 'ios';

/** The state that the player reports at the end of a track. */
const END_STATE: AudioState = isIos ? 'paused' : 'stopped';

/** Seconds before its end from which a halted track counts as finished. */
const NEARLY_OVER = 5;
const OVER = 1;

const BUFFERING_LIMIT_MS = 20_000;

const isNearlyOver = ({ position, duration }: AudioProgress): boolean =>
  duration > 0 && position > 0 && duration - position < NEARLY_OVER;

/** Android's player can't replay a finished track, so the track is loaded again. */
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
  // A stream has no end, but at its live position it seems to be there.
  if (!trackHasPlace(track) || !isNearlyOver(progress)) {
    TrackPlayerState$.next({ state });
    return;
  }
  reportPlayerEvent(AVTrackState.Stopped, track);
  const isOver = progress.duration - progress.position < OVER;
  if (track && isOver) {
    keepEnd(track, progress.duration);
    TrackEnded$.next(track);
  }
  if (!isIos) {
    voidPromise(cueAgain(track));
    return;
  }
  TrackPlayerState$.next({ state });
  // An iPhone's player does nothing at the end, so the lock screen couldn't start the audio again.
  if (isOver) voidPromise(audioPlayer.seekTo(0));
};

/** A newer state replaces one whose progress is still being read, so states stay in order. */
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

/** The player's first regular progress report comes two seconds late, so it is requested here. */
const refreshProgress = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      filter((state) => state === 'playing'),
      switchMap(() => audioPlayer.getProgress()),
    )
    .subscribe((progress) => TrackPlayerProgress$.next(progress));

/** A stopped stream can't be resumed at its old position, so its progress is reset. */
const forgetStream = (states$: Subject<AudioState>): Subscription =>
  states$.pipe(filter((state) => ['none', 'stopped', 'error'].includes(state))).subscribe(() => {
    if (trackIsStream(CurrentTrackObservable.value)) TrackPlayerProgress$.next(NO_PROGRESS);
  });

const stopWithoutTrack = async (): Promise<void> => {
  if ((await getCurrentTrackIndex()) === null) await stopTrackPlayer();
};

const handleFailure = (): void => {
  // Otherwise analytics would count the silence as listening time. It is no stop, because a stream
  // that comes back by itself would then count as started twice.
  reportPlayerEvent(AVTrackState.Paused);
  if (!isTriedAgain()) voidPromise(playbackFailedMessage());
  voidPromise(followMovedTrack());
};

/**
 * On iOS a stream that receives no data would buffer forever. Stopping it is no new request: if it
 * was heard before, it may come back.
 */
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
      voidPromise(continueRequest((request) => halt('stop', request)));
      handleFailure();
    });

const handleActiveTrack = ({ track }: AudioEvents['activeTrack']): void => {
  if (!track) return;
  // The player returns the same track that it was given; on some devices it is a copy.
  const current = constructTrack(track as PlayerTrack);
  keepLastPlayed(current);
  publishTrack(current);
};

/** Shows a message if playback fails, but not if a track fails that was only loaded. */
const explainSilence = (states$: Subject<AudioState>): Subscription =>
  states$
    .pipe(
      pairwise(),
      filter(([before, state]) => state === 'error' && isSounding(before)),
    )
    .subscribe(handleFailure);

/** Resets the player after an error, so that the next start works. */
const handlePlaybackError = (error: AudioEvents['error']): void => {
  TrackPlayerState$.next({ state: 'stopped' });
  if (!isIos) voidPromise(command('reset'));
  handleError(new Error(error.message), {
    topic: 'PlaybackService:playbackError',
    level: 'warning',
    tags: { code: error.code },
  });
};

/** Updates the app's playback state from the player's events. */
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
