import { bubbleError, handleError, voidPromise } from '@radio/toolkit';
import { fetchDiscoverQuery, prefetchDiscover } from '@/api/discover';
import { dropEarlyAnswers } from '@/api/earlyAnswers';
import { checkAppUpdate } from '@/config/appUpdate';
import { initSentryWithEbboKonfig, initSentryWithLocalConfig } from '@/config/crashReports';
import { getEbboConfig } from '@/config/getters';
import { loadEbboConfig } from '@/config/loader';
import { toDay } from '@/config/stationTime';
import { type EbboConfig } from '@/config/types';
import { launchScreen } from '@/platform/launchScreen';
import { fetchStationStreamsQuery, getSelectedStream } from '@/player/radio/streams';
import { initTrackPlayer } from '@/player/playing/trackPlayer';
import { setHasRegionalStream, setSelectedStreamUuid } from '@/store/slices/stationStreamsSlice';
import { persistor, store } from '@/store/store';
import { prepareTeasers } from '@/teasers/Teaser';
import { loadFonts } from '@/theme/fonts';
import { followPlayerEvents } from '@/tracking/avEvents';
import { prepareAnalytics } from '@/tracking/gates';
import { initializeNetInfo } from './netInfo';

const topic = 'appStart';

/** A station without regions always plays its first stream; elsewhere the listener's choice stays. */
export const initiateStationStreams = async (): Promise<void> => {
  const hasRegions = Boolean(
    getEbboConfig().settingsConfiguration.settingsElements.REGIONALLIVESTREAMS,
  );
  store.dispatch(setHasRegionalStream(hasRegions));
  try {
    const streams = await fetchStationStreamsQuery();
    if (streams.length > 0 && !hasRegions) {
      store.dispatch(setSelectedStreamUuid((await getSelectedStream())?.uuid ?? null));
    }
  } catch (error) {
    handleError(error, { topic: 'appStartHelper:initiateStationStreams' });
  }
};

const loadConfiguration = async (): Promise<Partial<EbboConfig> | undefined> => {
  // Restoring overwrites the current state, so it has to finish before new data is fetched.
  await persistor.whenRestored();
  try {
    const loading = loadEbboConfig();
    prefetchDiscover();
    // The first use of a time zone is slow on some phones, so it happens before the page is drawn.
    toDay(Date.now());
    return await loading;
  } catch (error) {
    handleError(error, {
      topic,
      message: 'Could not load online Ebbo config. Using the local one',
    });
    return undefined;
  }
};

const loadRequiredData = async (): Promise<void> => {
  try {
    await Promise.all([
      initiateStationStreams(),
      fetchDiscoverQuery(),
      checkAppUpdate(true),
      prepareTeasers(),
    ]);
  } catch (error) {
    handleError(error, {
      topic,
      message: 'Could not load all required data. App experience might be limited.',
    });
  }
};

const describe = (cause: unknown): string =>
  typeof cause === 'object' && cause !== null && 'message' in cause
    ? String(cause.message)
    : String(cause);

/** Initialises every service; rejects if a service fails that the app can't do without. */
export const appStart = async (): Promise<true> => {
  // The station's own splash needs the restored store; the phone's launch picture stays until then.
  voidPromise(persistor.whenRestored().then(launchScreen.hide));
  initSentryWithLocalConfig();
  const fonts = loadFonts();
  try {
    const player = initTrackPlayer();
    initializeNetInfo();
    await player;
    prepareAnalytics(await loadConfiguration());
    followPlayerEvents();
    await loadRequiredData();
    dropEarlyAnswers();
    initSentryWithEbboKonfig();
    await fonts;
    return true;
  } catch (cause) {
    const error = cause instanceof Error ? cause : new Error(describe(cause));
    return bubbleError(error, { message: `Fehler beim App start: \n${describe(cause)}` });
  }
};
