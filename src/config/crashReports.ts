import { sentryHelper } from '@radio/toolkit';
import { deviceFacts } from '@/platform/deviceFacts';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { getGlobalEnv } from './buildConstants';
import { CRASH_REPORT_DSN } from './buildSettings';
import { getEbboConfig } from './getters';
import { UseSentryObservable } from './userMessages';

const isLive = getGlobalEnv() === 'live';

/** Test builds also report what the station doesn't want to hear of. */
const openReporting = (dsn: string | undefined, sampleRate: number): void => {
  const { ignoredEventMessages = [], ignoredEventTopics = [] } = isLive
    ? getEbboConfig().sentryConfiguration
    : {};
  if (dsn) sentryHelper.initSentry(dsn, getGlobalEnv(), sampleRate);
  sentryHelper.setDebug(false);
  sentryHelper.setIgnoredEventMessages(ignoredEventMessages);
  sentryHelper.setIgnoredTopis(ignoredEventTopics);
};

/** The build's own address for crash reports; test builds use it from the start. */
export const getSentryDSN = (): string => CRASH_REPORT_DSN;

/** Whether the station wants crash reports for this app version. */
export const sentryActivated = (): boolean => {
  const { active, enabledAppReleases } = getEbboConfig().sentryConfiguration;
  return Boolean(active) && (enabledAppReleases ?? []).includes(deviceFacts.appVersion);
};

const isAllowedByListener = (): boolean => selectSettings(store.getState()).SENTRY?.active ?? false;

export const initSentryWithLocalConfig = (): void => {
  if (!isLive) openReporting(getSentryDSN(), 1);
};

/** The listener's choice that reporting follows; undefined during the start. */
let choice: boolean | undefined;

export const initSentryWithEbboKonfig = (): void => {
  const { dsn, tracesSampleRate } = getEbboConfig().sentryConfiguration;
  const isAllowed = isAllowedByListener();
  choice = isAllowed;
  if (!isLive) {
    UseSentryObservable.next(isAllowed);
    openReporting(dsn, tracesSampleRate ?? 1);
  } else if (sentryActivated() && isAllowed) {
    UseSentryObservable.next(true);
    openReporting(dsn, tracesSampleRate ?? 0.01);
  } else {
    sentryHelper.close();
  }
};

/** Starts or stops crash reports as soon as the listener changes the setting. */
const initSentryDSN = (isAllowed: boolean): void => {
  if (!isAllowed) {
    sentryHelper.close();
  } else if (sentryActivated()) {
    // A build without its own address uses the one from the station's configuration.
    openReporting(getSentryDSN() || getEbboConfig().sentryConfiguration.dsn, 0.1);
  }
};

// Not called by the switch, because the change can also come from another browser tab.
store.subscribe(() => {
  const isAllowed = isAllowedByListener();
  if (choice === undefined || choice === isAllowed) return;
  choice = isAllowed;
  UseSentryObservable.next(isAllowed);
  initSentryDSN(isAllowed);
});
