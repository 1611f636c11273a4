/*
 * Holds the app's pages in the navigation container and runs the work that follows a change of
 * page. Each change of the navigation state is tracked; unless it only altered parameters, the
 * opening is then noted, focus is returned and failures are retried. The table of screens goes
 * down by context, so the navigators below look up their components there instead of getting them
 * as props.
 */
import { voidPromise } from '@radio/toolkit';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { retryFailures } from '@/api/queryClient';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { noteOpening } from '@/components/controls/secondTap';
import { deviceFacts } from '@/platform/deviceFacts';
import { linking as pageAddresses } from '@/push/links';
import { navigationRef, watchPage } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectHeadlessState } from '@/store/slices/videoPlayerRegistrySlice';
import { returnFocus } from './keptFocus';
import { MainModalNavigator } from './MainModalNavigator';
import { pageStorage } from './pageStorage';
import { type ScreenTable, ScreenTableProvider } from './screenTable';
import { useBackButton } from './useBackButton';
import { useNavigationTracking } from './useNavigationTracking';

/** Sets the title of the browser's tab and history entry. */
const documentTitle = {
  // A missing or empty title is dropped before joining, so no dash is left over: the title
  // "Programm" and the app name "Radio" give "Programm – Radio", and no title gives just "Radio".
  formatter: (options: { title?: string } | undefined) =>
    [options?.title, deviceFacts.appName].filter(Boolean).join(' – '),
};

/** Only our patched version of the navigation uses the storage. */
const linking = { ...pageAddresses, storage: pageStorage };

/**
 * The default theme would paint its own opaque background; this one lets what lies behind the
 * pages show through.
 */
const navigationTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: 'transparent' },
};

/** Pages, header and bars. The introduction and a video cover them all, also for screen readers. */
export const Pages = ({ screens }: { screens: ScreenTable }) => {
  const isScreenReaderOn = useScreenReader();
  const isIntroductionOpen = useObservable(OnboardingObservable);
  // Reduced to a boolean, so that replacing one source with another doesn't count as a change
  // here.
  const isVideoOpen = useAppSelector((state) => selectHeadlessState(state).source !== undefined);
  // Also passed to onReady, because the container doesn't report its first state as a change.
  const trackPage = useNavigationTracking();
  useBackButton();
  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={trackPage}
      onStateChange={() => {
        // Called before trackPage, while the function it returns is asked only after trackPage has
        // run.
        const isSamePage = watchPage();
        trackPage();
        // Only its parameters have changed, such as the text of a search.
        if (isSamePage()) return;
        noteOpening();
        returnFocus();
        // Not awaited: the handler ends without waiting for the retries.
        voidPromise(retryFailures());
      }}
      theme={navigationTheme}
      linking={linking}
      documentTitle={documentTitle}
    >
      <ScreenTableProvider screens={screens}>
        <View
          {...getA11yHiddenProps(isScreenReaderOn && (isIntroductionOpen || isVideoOpen))}
          role="main"
          style={styles.pages}
        >
          <MainModalNavigator />
        </View>
      </ScreenTableProvider>
    </NavigationContainer>
  );
};

const styles = StyleSheet.create({ pages: { flex: 1 } });
