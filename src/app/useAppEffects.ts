import { voidPromise } from '@radio/toolkit';
import { focusManager, onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { fetchAhead, settle } from '@/components/lazily';
import { stopDownloads } from '@/library/downloads';
import { appState } from '@/platform/appState';
import { audioPlayer } from '@/platform/audio';
import { connectivity } from '@/platform/connectivity';
import { followWifiOnly, updateAudioPlayback } from '@/player/playing/connectivity';
import { resumeLostStream } from '@/player/playing/lostStream';
import { noInetConnectionMessage, takeBackConnectionMessage } from '@/player/playing/messages';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { TrackEnded$ } from '@/player/subjects';
import type { StationStream } from '@/player/types';
import { isOnline } from '@/signals/connectivity';
import { Reconnected$, useAppStateEffect, useConnectionLostEffect } from '@/signals/deviceEvents';
import { useObservableEffect } from '@/signals/useObservable';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { store } from '@/store/store';
import { handleAppStateChange } from './appState';
import { useInAppReview } from './inAppReview';
import { setInitialTrack } from './initialTrack';

/** By then the splash is gone and the first screen is visible. */
const SETTLED_AFTER_MS = 500;

const prefetchStormWarnings = async (): Promise<void> =>
  (await import('@/api/stormWarnings')).prefetchStormwarningsQuery();

const prepareSubmissions = async (): Promise<void> =>
  (await import('@/library/messenger/prepareSubmissions')).prepareSubmissions();

const registerForPush = async (): Promise<void> =>
  (await import('@/push/registration')).updatePushSubscriptions();

const retryPush = async (): Promise<void> =>
  (await import('@/push/registration')).retryPushSubscriptions();

const catchUp = async (): Promise<void> => (await import('@/push/notifications')).catchUp();

/** Starts both messenger clients, and renews the push subscriptions. */
const prepareMessenger = (): void => {
  voidPromise(prepareSubmissions());
  voidPromise(catchUp());
  voidPromise(registerForPush());
};

/** Code that a press needs. A new version of the app may remove it while the page is open. */
fetchAhead(() => import('@/push/navigateToLinkedURL'));
fetchAhead(() => import('@/teasers/actions/formContext'));

/** The radio's code holds up the rest no longer than this. */
const RADIO_FIRST_MS = 4000;

/**
 * Starts what the first screen doesn't need, so that its own data and code come first. Then comes the
 * code that plays the radio, alone: on a slow connection, whoever presses play at once would otherwise
 * also wait for the code of the other pages.
 */
const startBackgroundTasks = async (): Promise<void> => {
  await Promise.race([
    audioPlayer.prepareStreams().catch(() => undefined),
    new Promise((resolve) => setTimeout(resolve, RADIO_FIRST_MS)),
  ]);
  voidPromise(settle());
  voidPromise(prefetchStormWarnings());
  prepareMessenger();
};

let isFollowing = false;

/**
 * Never ends, because on Android playback and downloads go on after the app's window has closed. They
 * must not use a mobile connection against the listener's settings, and a lost radio has to come back.
 */
const followConnection = (): void => {
  if (isFollowing) return;
  isFollowing = true;
  connectivity.subscribe((state) => {
    onlineManager.setOnline(isOnline(state));
    voidPromise(updateAudioPlayback({ type: state.type }));
    // Without any connection, downloads fail and say so themselves.
    if (state.type === 'cellular') voidPromise(stopDownloads());
  });
  Reconnected$.subscribe(() => {
    takeBackConnectionMessage();
    voidPromise(retryPush());
    voidPromise(resumeLostStream());
    // A start without a connection has found nothing for the player.
    voidPromise(setInitialTrack());
  });
};

const isFilled = (streams: StationStream[]): boolean => streams.length > 0;

/** Background tasks of the running app. */
export const useAppEffects = (): void => {
  const { forceRequestInAppReview } = useInAppReview({ shouldInitReview: true });
  const { data: hasStreams } = useStationStreamsQuery({ select: isFilled });

  useObservableEffect(TrackEnded$, forceRequestInAppReview);

  useAppStateEffect({
    onChange: (state) => voidPromise(handleAppStateChange(state)),
    onForeground: () => {
      voidPromise(retryPush());
      voidPromise(catchUp());
    },
  });

  // Android reports the return to the app before its next window listens. Without it, nothing on the
  // pages would refresh.
  useEffect(() => focusManager.setFocused(appState.getCurrent() === 'active'), []);

  useEffect(followConnection, []);
  useEffect(followWifiOnly, []);

  useConnectionLostEffect(noInetConnectionMessage);

  useEffect(() => {
    store.dispatch(setHeadlessPlayerItem({}));
    const timer = setTimeout(() => voidPromise(startBackgroundTasks()), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  // Again if the streams come late: a start without them has found nothing for the player.
  useEffect(() => voidPromise(setInitialTrack()), [hasStreams]);
};
