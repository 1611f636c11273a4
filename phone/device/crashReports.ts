/*
 * Takes the crash reporter's envelopes and keeps them in the phone's log, where they can be looked
 * at. Each one arrives as base64, is decoded into lines of JSON and is stored together with
 * whether the reporter was running at that moment. Starting and closing only switch that flag. The
 * other functions give fixed answers, apart from a few that depend on the system, the clock or the
 * logged requests.
 */
import { log, type PhoneState } from '../state';
import { listening, nothing } from './shared';

/** An iPhone notes each request itself, the query apart from the address. */
const noteRequests = (): object[] =>
  log.requests.map(({ url, at }) => {
    // "/list?page=2" gives the address "/list" and the query "page=2". Without a query nothing is
    // spread into data, so the key is absent rather than undefined.
    const [address, query] = url.split('?');
    return {
      type: 'http',
      category: 'http',
      level: 'info',
      timestamp: at.toISOString(),
      data: { url: address, ...(query && { 'http.query': query }) },
    };
  });

/** The crash reporter's native half: it sends what it is given, once it has been started. */
export const createCrashModule = (state: PhoneState): Record<string, unknown> => {
  // Copied into each report as it arrives; a later start doesn't change reports that are already
  // in the log.
  let isStarted = false;
  const isAndroid = state.os === 'android';
  return {
    ...listening,
    // Android's half of the bridge turns functions into null; an iPhone's hands them over.
    initNativeSdk: async (options: { dsn?: string }) => {
      // A missing or empty DSN rejects before the flag is touched.
      if (!options.dsn) throw new Error('DSN is required');
      isStarted = true;
      return true;
    },
    closeNativeSdk: async () => void (isStarted = false),
    captureEnvelope: async (bytes: string) => {
      // atob returns one letter for each byte, so UTF-8 has to be put together again afterwards:
      // "ü" arrives as the two letters 195 and 188, and only the decoder makes one of them.
      const text = new TextDecoder().decode(
        Uint8Array.from(atob(bytes), (letter) => letter.charCodeAt(0)),
      );
      // Every line that isn't empty must be JSON. One that can't be parsed rejects the call before
      // anything is pushed, so no half report is logged.
      log.reports.push({
        isSent: isStarted,
        items: text
          .split('\n')
          .filter(Boolean)
          .map((line) => JSON.parse(line)),
      });
      return true;
    },
    setTag: nothing,
    setExtra: nothing,
    setContext: nothing,
    setUser: nothing,
    setAttribute: nothing,
    setAttributes: nothing,
    addBreadcrumb: nothing,
    clearBreadcrumbs: nothing,
    fetchNativeRelease: async () => ({ id: 'example.radio', version: '1.0.0', build: '1' }),
    fetchNativeSdkInfo: async () => ({
      name: isAndroid ? 'sentry.java.android.react-native' : 'sentry.cocoa.react-native',
      version: '8.0.0',
    }),
    fetchNativeDeviceContexts: async () => ({
      contexts: { device: { family: 'Testgerät' } },
      breadcrumbs: isAndroid ? [] : noteRequests(),
    }),
    fetchNativeLogAttributes: async () => ({}),
    fetchModules: async () => (isAndroid ? '{}' : null),
    fetchNativeAppStart: async () => ({
      type: 'cold',
      has_fetched: false,
      app_start_timestamp_ms: Date.now(),
      spans: [],
    }),
    fetchNativeFrames: async () => ({ totalFrames: 0, slowFrames: 0, frozenFrames: 0 }),
    enableNativeFramesTracking: nothing,
    disableNativeFramesTracking: nothing,
    initNativeReactNavigationNewFrameTracking: async () => undefined,
    getNewScreenTimeToDisplay: async () => null,
    popTimeToDisplayFor: async () => null,
    setActiveSpanId: () => true,
    fetchNativePackageName: () => 'example.radio',
    fetchNativeStackFramesBy: () => null,
    captureScreenshot: async () => null,
    fetchViewHierarchy: async () => null,
    captureReplay: async () => null,
    getCurrentReplayId: () => null,
    crashedLastRun: async () => false,
    startProfiling: () => ({ error: 'unsupported' }),
    stopProfiling: () => ({ error: 'unsupported' }),
    // Each number must be a byte, as btoa throws for anything above 255. [72, 105] becomes "Hi"
    // and then "SGk=".
    encodeToBase64: async (data: number[]) => btoa(String.fromCharCode(...data)),
  };
};
