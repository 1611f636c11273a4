/*
 * Starts the app and draws its root. The start-up sequence runs beside the rendering: its outcome
 * is kept in App and handed to the content, which shows the pages after a success or the error
 * screen after a failure. Content comes only once the stored state is restored, so its components
 * never read the store before that. The error boundary encloses the providers and the content, but
 * not the hooks of App itself, which run above it.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { queryClient } from '@/api/queryClient';
import { SetupScreenReaderComponent } from '@/components/a11y/screenReader';
import { Background } from '@/components/layout/Background';
import { SetupInsetsComponent } from '@/components/layout/layout';
import { A11yWelcomeAnnouncement } from '@/components/splash/A11yWelcomeAnnouncement';
import { SplashScreen } from '@/components/splash/SplashScreen';
import { audioPlayer } from '@/platform/audio';
import { deviceFacts } from '@/platform/deviceFacts';
import { DialogHost } from '@/platform/dialogs';
import { orientation } from '@/platform/orientation';
import { useGoogleCastSession } from '@/player/casting/castSession';
import { useObservable } from '@/signals/useObservable';
import { persistor, store } from '@/store/store';
import { useLook } from '@/theme/look';
import { appStart } from './appStart';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorScreen } from './ErrorScreen';
import { MainAppContainerContent } from './MainAppContainerContent';

/**
 * Neither started nor failed while the sequence runs, then either started or failed with the
 * error.
 */
type Outcome = { isStarted: boolean; failure?: Error };

/** Runs the start-up sequence, on Android again for each new window of the running app. */
const useAppStart = (): Outcome => {
  const [outcome, setOutcome] = useState<Outcome>({ isStarted: false });
  useEffect(() => {
    appStart().then(
      () => setOutcome({ isStarted: true }),
      (failure: Error) => {
        handleError(failure, { topic: 'appStart' });
        setOutcome({ isStarted: false, failure });
      },
    );
  }, []);
  return outcome;
};

/** The size that systems give the texts of their dialogs. */
const DIALOG_TEXT = 16;

const Dialogs = () => <DialogHost textSize={useLook().calcFS(DIALOG_TEXT)} />;

/**
 * The start runs once per mount, so its error screen offers no retry. The splash gets true after a
 * failure too; with isStarted alone it would not be told that the start has ended.
 */
const Content = ({ isStarted, failure }: Outcome) => (
  <>
    <SetupInsetsComponent />
    <SetupScreenReaderComponent />
    <Background />
    {isStarted ? <MainAppContainerContent /> : null}
    {failure ? <ErrorScreen error={failure} noRetry /> : null}
    <SplashScreen appStartSuccessFull={isStarted || failure !== undefined} />
    <A11yWelcomeAnnouncement />
    <Dialogs />
  </>
);

export const App = () => {
  useGoogleCastSession();
  useEffect(() => {
    // Android locks only the current window, and opens a new one if the app is left and comes back.
    if (!deviceFacts.isTablet()) voidPromise(orientation.lockPortrait());
    // Runs when App unmounts, since the empty dependency list keeps the effect from running again
    // in between.
    return () => audioPlayer.leave();
  }, []);
  const outcome = useAppStart();
  const isRestored = useObservable(persistor.isRestored$);
  return (
    <SafeAreaProvider>
      <ErrorBoundary>
        <QueryClientProvider client={queryClient}>
          <Provider store={store}>{isRestored ? <Content {...outcome} /> : null}</Provider>
        </QueryClientProvider>
      </ErrorBoundary>
    </SafeAreaProvider>
  );
};
