import { Subscription } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import type { AudioEvents } from '@/platform/audio/types';
import { deviceFacts } from '@/platform/deviceFacts';
import { pause, playAndResume, seekByTime, seekToTime, stop, togglePlay } from './facade';
import { feedHistory, keepPosition } from './history';
import { followPlayer } from './playerEvents';
import { getCurrentTrackIndex } from './playerCommands';
import { runRequest } from './playRequest';
import { playTrackPlayer } from './playSteps';
import { trackStopsOnPause } from './predicates';
import { refuseBlocked } from './startRule';
import { CurrentTrackObservable, getWantedTrack, GoogleCastState$ } from './subjects';
import { AVTrackState, reportPlayerEvent } from './trackerEvents';

const JUMP_SECONDS = 15;

const isIos = deviceFacts.os === 'ios';

const remoteStopPlayer = async (): Promise<void> => {
  await stop();
  reportPlayerEvent(AVTrackState.Stopped);
};

const remotePausePlayer = async (): Promise<void> => {
  await pause();
  reportPlayerEvent(AVTrackState.Paused);
};

/** What is live is loaded afresh; everything else goes on where it stopped. */
const remotePlay = async (): Promise<void> => {
  if (getWantedTrack()) return;
  const track = CurrentTrackObservable.value;
  const isCasting = GoogleCastState$.value.connected;
  if (!isCasting && refuseBlocked(track)) return;
  if (track && (isCasting || (trackStopsOnPause(track) && !isIos))) {
    const isFresh = trackStopsOnPause(track);
    await togglePlay(track, { stopOnPause: isFresh, resetTrack: isFresh, forceStart: isFresh });
    return;
  }
  // A player emptied by a failure has forgotten the track and its position.
  if (track && (await getCurrentTrackIndex()) === null) await playAndResume(track);
  else await runRequest(playTrackPlayer);
  reportPlayerEvent(AVTrackState.Resumed);
};

/** Pausing a live stream would bring back the past. */
const remotePause = (): Promise<void> =>
  trackStopsOnPause(CurrentTrackObservable.value) ? remoteStopPlayer() : remotePausePlayer();

/** A phone's player moves by itself, also while it is paused: only the place has to be kept. */
const keepPlace = async (): Promise<void> =>
  keepPosition(CurrentTrackObservable.value, await audioPlayer.getProgress());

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

/** Nobody waits for an answer on the lock screen. */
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

/** Runs at each start of the player's service; the handlers of an earlier start go first. */
export const PlaybackService = async (): Promise<void> => {
  installed.unsubscribe();
  installed = new Subscription();
  installed.add(followPlayer());
  installed.add(followRemotes());
  installed.add(feedHistory());
};
