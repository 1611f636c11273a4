import { voidPromise } from '@radio/toolkit';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { onlineManager } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { DiscoverPublisherEventWrapper } from '@/rows/DiscoverPublisherEventWrapper';
import { afterwards, settle } from '@/components/lazily';
import { ModalContextProvider } from '@/components/player/ModalContext';
import { linkingConfig, LINK_PREFIX } from '@/navigation/linking';
import { MainModalNavigator } from '@/navigation/MainModalNavigator';
import { ScreenTableProvider } from '@/navigation/screenTable';
import { deviceFacts } from '@/platform/deviceFacts';
import { noInetConnectionMessage } from '@/player/messages';
import { TrackEnded$ } from '@/player/subjects';
import { isOnline, useHasInetConnection } from '@/signals/connectivity';
import {
  useAppStateEffect,
  useConnectionLostEffect,
  useNetInfoEffect,
} from '@/signals/deviceEvents';
import { navigationRef } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { useSubject } from '@/signals/useSubject';
import { useAppDispatch } from '@/store/hooks';
import { setHeadlessPlayerItem } from '@/store/slices/videoPlayerRegistrySlice';
import { useTheme } from '@/theme/theme';
import { handleAppStateChange } from './appState';
import { updateAudioPlayback } from '@/player/connectivity';
import { useInAppReview } from './inAppReview';
import { setInitialTrack } from './initialTrack';
import { screens } from './screens';
import { useDeviceNavigation } from './useDeviceNavigation';
import { useNavigationTracking } from './useNavigationTracking';

/** By then the splash has gone and the first screen can be seen. */
const SETTLED_AFTER_MS = 500;

const Overlays = afterwards(async () => (await import('./later')).Overlays);

const linking = { prefixes: [LINK_PREFIX], config: linkingConfig };

/** Names the page in the browser's tab and in its list of visited pages. */
const documentTitle = {
  formatter: (options: { title?: string } | undefined) =>
    [options?.title, deviceFacts.appName].filter(Boolean).join(' – '),
};

const navigationTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: 'transparent' },
};

const useAppEffects = (): void => {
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
    const timer = setTimeout(() => voidPromise(settle()), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [dispatch]);
};

/**
 * A coloured strip behind the clock says that there is no connection. Android has it drawn too:
 * its status bar has no colour of its own any more.
 */
const OfflineIndicator = () => {
  const hasConnection = useHasInetConnection();
  const { top } = useSafeAreaInsets();
  const { error } = useTheme().colors;
  if (hasConnection) return null;
  const height = Platform.OS === 'ios' && top > 20 ? top - 7 : top;
  return (
    <View
      style={{ position: 'absolute', top: 0, left: 0, right: 0, height, backgroundColor: error }}
    />
  );
};

/** Pages, header and bars. The introduction covers them all, for a screen reader as well. */
const Pages = ({ children }: { children: ReactNode }) => {
  const isScreenReaderOn = useScreenReader();
  const isCovered = useSubject(OnboardingObservable);
  return (
    <View {...getA11yHiddenProps(isScreenReaderOn && isCovered)} style={styles.pages}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ pages: { flex: 1 } });

/** The app's frame: all pages, and what can lie over each of them. */
export const MainAppContainerContent = () => {
  useAppEffects();
  useDeviceNavigation();
  const { onReady, onStateChange } = useNavigationTracking();
  return (
    <>
      <ModalContextProvider>
        <NavigationContainer
          ref={navigationRef}
          theme={navigationTheme}
          linking={linking}
          documentTitle={documentTitle}
          onReady={onReady}
          onStateChange={onStateChange}
        >
          <ScreenTableProvider screens={screens}>
            <Pages>
              <MainModalNavigator />
            </Pages>
          </ScreenTableProvider>
        </NavigationContainer>
        <Overlays />
      </ModalContextProvider>
      <DiscoverPublisherEventWrapper />
      <OfflineIndicator />
    </>
  );
};
