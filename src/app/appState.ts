import { handleError, voidPromise } from '@radio/toolkit';
import { focusManager } from '@tanstack/react-query';
import { getLockscreenDefaultImage, qrxImageParser } from '@/api/images';
import { checkAppUpdate } from '@/config/appUpdate';
import { loadEbboConfig } from '@/config/loader';
import { handleUserMessage, handleUserMessageAsAlert } from '@/config/userMessages';
import { type AppStateStatus } from '@/platform/appState/types';
import { audioPlayer } from '@/platform/audio';
import { cast } from '@/platform/cast';
import { deviceFacts } from '@/platform/deviceFacts';
import { launchScreen } from '@/platform/launchScreen';
import { push } from '@/platform/push';
import { handleInitialCastSession, unregisterMediaUpdateListeners } from '@/player/castSession';
import { trackIsLiveStream } from '@/player/predicates';
import { CurrentTrackObservable, PlayerState$ } from '@/player/subjects';
import { getCurrentTrackIndex } from '@/player/playerCommands';
import { navigate } from '@/signals/navigation';

/** Leaving the app took the cast listeners away; a running session needs them back. */
const resumeCastSession = async (): Promise<void> => {
  const session = await cast.getCurrentSession();
  if (session) await handleInitialCastSession(session);
};

const followLaunchNotification = async (): Promise<void> => {
  const notification = await push.takeLaunchNotification();
  if (notification?.userInteraction && notification.data.kategorie === 'quassl') {
    navigate('Home', { screen: 'MessengerTab', params: { screen: 'QuasslMessenger' } });
  }
};

const handleActive = async (): Promise<void> => {
  voidPromise(resumeCastSession());
  await loadEbboConfig();
  await checkAppUpdate(false);
  if (deviceFacts.os === 'ios') await followLaunchNotification();
};

/** While nobody looks at the app, the lock screen shows the station's picture. */
const handleBackground = async (): Promise<void> => {
  const track = CurrentTrackObservable.value;
  if (!track || !trackIsLiveStream(track) || !PlayerState$.value.isPlaying) return;
  const index = await getCurrentTrackIndex();
  if (index === null) return;
  await audioPlayer.updateMetadata(index, {
    artwork: qrxImageParser(getLockscreenDefaultImage(), 'square-m'),
    title: track.title ?? '',
    artist: track.artist ?? '',
  });
};

const handlers: Record<AppStateStatus, () => Promise<void> | void> = {
  active: handleActive,
  background: handleBackground,
  inactive: unregisterMediaUpdateListeners,
};

export const handleAppStateChange = async (state: AppStateStatus): Promise<void> => {
  voidPromise(launchScreen.hide());
  focusManager.setFocused(state === 'active');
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
