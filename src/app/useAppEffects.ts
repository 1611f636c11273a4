import { voidPromise } from '@radio/toolkit';
import { onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { settle } from '@/components/lazily';
import { updateAudioPlayback } from '@/player/connectivity';
import { noInetConnectionMessage } from '@/player/messages';
import { TrackEnded$ } from '@/player/subjects';
import { isOnline } from '@/signals/connectivity';
import {
  useAppStateEffect,
  useConnectionLostEffect,
  useNetInfoEffect,
} from '@/signals/deviceEvents';
import { useAppDispatch } from '@/store/hooks';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { handleAppStateChange } from './appState';
import { useInAppReview } from './inAppReview';
import { setInitialTrack } from './initialTrack';

/** By then the splash has gone and the first screen can be seen. */
const SETTLED_AFTER_MS = 500;

/** Not before the first screen: its own data and code come first. */
const prefetchStormWarnings = async (): Promise<void> =>
  (await import('@/api/stormWarnings')).prefetchStormwarningsQuery();

const prepareSubmissions = async (): Promise<void> =>
  (await import('@/library/messenger/prepareSubmissions')).prepareSubmissions();

const registerForPush = async (): Promise<void> =>
  (await import('@/push/registration')).updatePushSubscriptions();

/** Loaded, the messenger's client has all it needs, and tidies up what a closed app has left. */
const prepareMessenger = (): Promise<unknown> => import('@/api/messenger');

const beginTheRest = (): void => {
  voidPromise(settle());
  voidPromise(prepareSubmissions());
  voidPromise(prefetchStormWarnings());
  voidPromise(prepareMessenger());
  voidPromise(registerForPush());
};

/** What the app does by itself while it runs. */
export const useAppEffects = (): void => {
  const dispatch = useAppDispatch();
  const { forceRequestInAppReview } = useInAppReview({ shouldInitReview: true });

  useEffect(() => {
    const subscription = TrackEnded$.subscribe(() => forceRequestInAppReview());
    return () => subscription.unsubscribe();
  }, [forceRequestInAppReview]);

  useAppStateEffect({
    onChange: (state) => voidPromise(handleAppStateChange(state)),
  });

  useNetInfoEffect((state) => {
    onlineManager.setOnline(isOnline(state));
    voidPromise(updateAudioPlayback({ type: state.type }));
  });

  useConnectionLostEffect(noInetConnectionMessage);

  useEffect(() => {
    dispatch(setHeadlessPlayerItem({}));
    voidPromise(setInitialTrack());
    const timer = setTimeout(beginTheRest, SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [dispatch]);
};
