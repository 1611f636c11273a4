import { handleError, voidPromise } from '@radio/toolkit';
import { focusManager } from '@tanstack/react-query';
import { outdateFutureAnswers } from '@/api/queryClient';
import { checkAppUpdate } from '@/config/appUpdate';
import { loadEbboConfig } from '@/config/loader';
import { handleUserMessage, handleUserMessageAsAlert } from '@/config/userMessages';
import { type AppStateStatus } from '@/platform/appState/types';
import { audioPlayer } from '@/platform/audio';
import { cast } from '@/platform/cast';
import { launchScreen } from '@/platform/launchScreen';
import { isCastConnected } from '@/player/casting/castControl';
import { unregisterMediaUpdateListeners } from '@/player/casting/castMedia';
import { handleInitialCastSession } from '@/player/casting/castSession';
import { getArtworkForTrack, trackIsLiveStream } from '@/player/predicates';
import { CurrentTrackObservable, isCasting, PlayerState$ } from '@/player/subjects';
import { getCurrentTrackIndex } from '@/player/playing/playerCommands';

/**
 * The app removes the cast listeners in the background; a running session needs them again. Android
 * also names a session whose connection is lost, while the phone itself may play.
 */
const resumeCastSession = async (): Promise<void> => {
  const session = await cast.getCurrentSession();
  if (session && (await isCastConnected())) await handleInitialCastSession(session);
};

/** The listener may have just answered the system's question about notifications. */
const settlePushSettings = async (): Promise<void> =>
  (await import('@/push/registration')).savePushSettings();

const handleActive = async (): Promise<void> => {
  voidPromise(resumeCastSession());
  voidPromise(settlePushSettings());
  await loadEbboConfig();
  await checkAppUpdate(false);
};

/** While the app is in the background, the lock screen shows the station's picture for the radio. */
const handleBackground = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  if (!track || !PlayerState$.value.isPlaying) return;
  // While a speaker plays, the phone itself may still hold the audio before.
  if (!trackIsLiveStream(track) && !isCasting()) return;
  if ((await getCurrentTrackIndex()) === null) return;
  await audioPlayer.updateMetadata({
    artwork: getArtworkForTrack(track),
    title: track.title ?? '',
    artist: track.artist ?? '',
    album: track.album ?? '',
  });
};

const handlers: Record<AppStateStatus, () => Promise<void> | void> = {
  active: handleActive,
  background: handleBackground,
  inactive: unregisterMediaUpdateListeners,
};

/** Reloads what is out of date on each return, also if the app counted as active all the time. */
const updateFocus = (isActive: boolean): void => {
  if (isActive) voidPromise(outdateFutureAnswers());
  if (isActive && focusManager.isFocused()) focusManager.onFocus();
  else focusManager.setFocused(isActive);
};

export const handleAppStateChange = async (state: AppStateStatus): Promise<void> => {
  voidPromise(launchScreen.hide());
  updateFocus(state === 'active');
  try {
    await handlers[state]();
  } catch (error) {
    handleUserMessage(error);
    handleUserMessageAsAlert(error);
    handleError(error, {
      topic: 'appStartHelper:handleAppStateChange',
      skip: { alert: true },
      extra: { location: 'handleAppStateChange' },
    });
  }
};
