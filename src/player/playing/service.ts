import { voidPromise } from '@radio/toolkit';
import { Subscription } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import type { AudioEvents } from '@/platform/audio/types';
import { trackStopsOnPause } from '@/player/predicates';
import {
  CurrentTrackObservable,
  getWantedTrack,
  GoogleCastMediaState$,
  GoogleCastState$,
  isCasting,
  NextTrackIsAwaited$,
} from '@/player/subjects';
import { persistor } from '@/store/store';
import { playAndResume, runPause, runStop, seekByTime, seekToTime, togglePlay } from './facade';
import { feedHistory, followOtherTabs, keepJump } from './history';
import { followPlayer } from './playerEvents';
import { getCurrentTrackIndex } from './playerCommands';
import { type PlayRequest, runRequest } from './playRequest';
import { playTrackPlayer } from './playSteps';
import { refuseBlocked } from './startRule';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

/** How far the jump buttons on lock screen and headset go. */
const JUMP_SECONDS = 15;

/** The phone may have silenced the player already, so each command is reported. */
const remoteStopPlayer = async (): Promise<void> => {
  await runRequest(runStop);
  reportPlayerEvent(AVTrackState.Stopped);
};

const remotePausePlayer = async (): Promise<void> => {
  await runRequest(runPause);
  // A page in the background writes late. If another browser tab has silenced it, that would replace
  // the place which the listener has reached there by then.
  voidPromise(persistor.flush());
  reportPlayerEvent(AVTrackState.Paused);
};

const playAndWait = async (request: PlayRequest): Promise<void> => {
  await playTrackPlayer(request);
  await request.start;
};

/** Live and loop streams are reloaded; other tracks resume at their position. */
const remotePlay = async (): Promise<void> => {
  // A cast device that still loads may have missed the request, which is then repeated.
  const isLoadingThere = isCasting() && GoogleCastMediaState$.value.playerState === 'loading';
  if ((getWantedTrack() && !isLoadingThere) || NextTrackIsAwaited$.value) return;
  const track = CurrentTrackObservable.value;
  const isConnected = GoogleCastState$.value.connected;
  if (!isConnected && refuseBlocked(track)) return;
  if (track && (isConnected || trackStopsOnPause(track))) {
    const isFresh = trackStopsOnPause(track);
    await togglePlay(track, { stopOnPause: isFresh, resetTrack: isFresh, forceStart: true });
    return;
  }
  // After an error the player is empty, so the track must be loaded again.
  if (track && (await getCurrentTrackIndex()) === null) await playAndResume(track);
  else await runRequest(playAndWait);
  // It may have failed by now, which has already been reported.
  if (getWantedTrack()) reportPlayerEvent(AVTrackState.Resumed);
};

/** A live stream is stopped, because after a pause it would continue in the past. */
const remotePause = (): Promise<void> =>
  trackStopsOnPause(CurrentTrackObservable.value) ? remoteStopPlayer() : remotePausePlayer();

/** If the phone's player has already moved to the new position, it only has to be saved. */
const keepPlace = async (): Promise<void> =>
  keepJump(CurrentTrackObservable.value, await audioPlayer.getProgress());

const remoteJump = async (
  seconds: number,
  isDone: boolean | undefined,
  event: AVTrackState,
): Promise<void> => {
  await (isDone ? keepPlace() : seekByTime(seconds));
  reportPlayerEvent(event);
};

const remoteSeek = async ({ position, isDone }: AudioEvents['remoteSeek']): Promise<void> => {
  await (isDone ? keepPlace() : seekToTime(position));
  reportPlayerEvent(AVTrackState.SeekStart);
};

/** Ignores errors, because the lock screen can't show them. */
const quietly = (work: Promise<void>): void => void work.catch(() => undefined);

const followRemotes = (): Subscription => {
  const subscription = new Subscription();
  const { SeekForward, SeekBackward } = AVTrackState;
  const listeners = [
    audioPlayer.on('remotePlay', () => quietly(remotePlay())),
    audioPlayer.on('remotePause', () => quietly(remotePause())),
    audioPlayer.on('remoteStop', () => quietly(remoteStopPlayer())),
    audioPlayer.on('remoteJumpForward', ({ isDone }) =>
      quietly(remoteJump(JUMP_SECONDS, isDone, SeekForward)),
    ),
    audioPlayer.on('remoteJumpBackward', ({ isDone }) =>
      quietly(remoteJump(-JUMP_SECONDS, isDone, SeekBackward)),
    ),
    audioPlayer.on('remoteSeek', (seek) => quietly(remoteSeek(seek))),
  ];
  listeners.forEach((listener) => subscription.add(() => listener.remove()));
  return subscription;
};

let installed = new Subscription();

/** Runs at each start of the player's service, so it first removes the earlier handlers. */
export const PlaybackService = async (): Promise<void> => {
  installed.unsubscribe();
  installed = new Subscription();
  installed.add(followPlayer());
  installed.add(followRemotes());
  installed.add(feedHistory());
  installed.add(followOtherTabs());
};
