/*
 * Puts together the Expo modules of the simulated phone in one object, keyed by module name and
 * fitted to the system in state.os. Audio, files, fetch, media and video come from other
 * factories; most of the rest answers with fixed values. What would leave the app, such as opened
 * pages, intents and the request for a review, is written to the shared log. The open page and the
 * copied text live in closures, so they last as long as the object made here.
 */
import { openSystemWindow } from '../screen/presentation';
import { log, type PhoneState } from '../state';
import { createPlayerClass, players } from './audio';
import { SharedObject, SharedRef } from './expoModules';
import { createExpoFetch } from './fetch';
import { createFileSystem } from './files';
import { createMediaModules } from './media';
import { expoVideo } from './video';

const nothing = async (): Promise<void> => undefined;

const granted = async () => ({
  status: 'granted',
  granted: true,
  canAskAgain: true,
  expires: 'never',
});

/** Android only tells that the page is open; an iPhone tells its end, but not of a page below another one. */
const createBrowser = (isAndroid: boolean): Record<string, unknown> => {
  // Ends the page that was opened last and settles its promise. Opening another page overwrites
  // it, which is why the page below never hears of its end.
  let close: ((type: string) => void) | undefined;
  const openBrowserAsync = async (url: string): Promise<object> => {
    // On an iPhone an address such as "mailto:someone" rejects here, before it is logged or a
    // window opens.
    if (!isAndroid && !/^https?:/.test(url)) throw new Error('The provided URL is not allowed');
    log.opened.push(url);
    if (isAndroid) return { type: 'opened' };
    return new Promise((resolve) => {
      // close is looked up only when the window ends, because it gets its value after
      // openSystemWindow has returned.
      const leave = openSystemWindow(url, () => close?.('cancel'));
      // Both endings come through here: "cancel" when the window reports its end, "dismiss" when
      // the app asks for it. The type is what the waiting openBrowserAsync resolves with.
      close = (type) => {
        leave();
        resolve({ type });
      };
    });
  };
  const dismissBrowser = async (): Promise<void> => {
    if (!close) throw new Error('The web browser is not open');
    close('dismiss');
    // Forgotten, so that a second dismiss without a new page rejects as it does when nothing was
    // ever opened.
    close = undefined;
  };
  const getCustomTabsSupportingBrowsersAsync = async () => ({ preferredBrowserPackage: 'browser' });
  // Android gets no dismissBrowser at all, so code that calls it there has to check that it
  // exists.
  return isAndroid
    ? { openBrowserAsync, getCustomTabsSupportingBrowsersAsync }
    : { openBrowserAsync, dismissBrowser };
};

/** `?location=denied` in the address is a listener who refuses; `hangs` a phone that finds no position. */
const createLocation = (): Record<string, unknown> => {
  // Read once, when the modules are created; a later change of the address has no effect on them.
  const kind = new URLSearchParams(location.search).get('location');
  // Asking and merely checking give the same answer, so there is no state in which the listener
  // hasn't decided yet. With "hangs" the permission is granted, and only the position stays away.
  const answer = async () =>
    kind === 'denied'
      ? { status: 'denied', granted: false, canAskAgain: false, expires: 'never' }
      : granted();
  // Called inside async functions, so the error reaches the app as a rejected promise.
  const check = (): void => {
    if (kind === 'denied') throw new Error('Not authorized to use location services');
  };
  return {
    getForegroundPermissionsAsync: answer,
    requestForegroundPermissionsAsync: answer,
    hasServicesEnabledAsync: async () => true,
    getLastKnownPositionAsync: async () => {
      check();
      // There is never a remembered position, so the app has to go on to ask for the current one.
      return null;
    },
    getCurrentPositionAsync: async () => {
      check();
      // This promise never settles, so the caller waits until its own time limit ends it.
      if (kind === 'hangs') await new Promise(() => undefined);
      return { coords: { latitude: 50.94, longitude: 6.96, accuracy: 20 }, timestamp: Date.now() };
    },
  };
};

export const createExpoDevice = (state: PhoneState): Record<string, Record<string, unknown>> => {
  const isAndroid = state.os === 'android';
  const media = createMediaModules(state);
  let copied = '';
  // The media modules come first, and their ExpoAudio is spread once more inside the entry below.
  // Without that second spread, the entry written here would replace theirs completely and its
  // members would be lost.
  return {
    ...media,
    ExpoAudio: {
      AudioPlayer: createPlayerClass(!isAndroid),
      AudioPlaylist: SharedObject,
      AudioStream: SharedObject,
      setAudioModeAsync: nothing,
      setIsAudioActiveAsync: nothing,
      // Reaches the players that exist at this moment; one created later isn't told the time by
      // this call.
      setSleepTime: (time: number) => players.forEach(({ fake }) => fake.setSleepTime(time)),
      requestNotificationPermissionsAsync: granted,
      ...media.ExpoAudio,
    },
    FileSystem: createFileSystem(state),
    ExpoFetchModule: createExpoFetch(state),
    ExpoImage: {
      Image: SharedRef,
      prefetch: async () => true,
      clearMemoryCache: async () => true,
      clearDiskCache: async () => true,
    },
    ExpoVideo: expoVideo,
    ExpoAsset: { downloadAsync: async (url: string) => url },
    ExpoFontLoader: {
      // A browser may put a family name in quotes. Without them, "Open Sans" equals the name under
      // which loadAsync registered it.
      getLoadedFonts: () => [...document.fonts].map(({ family }) => family.replaceAll('"', '')),
      loadAsync: async (name: string, address: string) => {
        const face = new FontFace(name, `url("${address}")`);
        // The font is added only after it has loaded; a failed download rejects and leaves the
        // page's fonts as they were.
        document.fonts.add(await face.load());
      },
    },
    ExpoApplication: {
      applicationName: 'Radio',
      applicationId: 'example.radio',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'abcdef',
      getAndroidId: () => 'abcdef',
      getIosIdForVendorAsync: async () => 'vendor',
      getInstallationTimeAsync: async () => Date.now(),
      getInstallReferrerAsync: async () => '',
      getIosApplicationReleaseTypeAsync: async () => 3,
      getPushNotificationServiceEnvironmentAsync: async () => 'production',
    },
    ExpoDevice: {
      isDevice: true,
      brand: isAndroid ? 'google' : 'Apple',
      manufacturer: isAndroid ? 'Google' : 'Apple',
      modelName: isAndroid ? 'Pixel 9' : 'iPhone 16',
      modelId: 'iPhone17,3',
      osName: isAndroid ? 'Android' : 'iOS',
      osVersion: isAndroid ? '15' : '18.5',
      platformApiLevel: 35,
      deviceType: Math.min(state.width, state.height) >= 600 ? 2 : 1,
      deviceName: 'Testgerät',
      totalMemory: 8e9,
      getDeviceTypeAsync: async () => 1,
    },
    ExpoBattery: {
      getPowerStateAsync: nothing,
      isBatteryOptimizationEnabledAsync: async () => false,
      getBatteryLevelAsync: async () => 1,
      getBatteryStateAsync: async () => 2,
      isLowPowerModeEnabledAsync: async () => false,
    },
    ExponentConstants: {
      ExponentConstants: undefined,
      getWebViewUserAgentAsync: async () => 'Simulated',
      name: 'Radio',
      executionEnvironment: 'bare',
      sessionId: 'x',
      statusBarHeight: 24,
      deviceName: 'Testgerät',
      isHeadless: false,
      manifest: undefined,
      appOwnership: null,
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: async () => true,
      hideAsync: nothing,
      hide: () => undefined,
      setOptions: () => undefined,
      internalPreventAutoHideAsync: async () => true,
      internalMaybeHideAsync: nothing,
    },
    ExpoScreenOrientation: {
      lockAsync: async (lock: number) => {
        // An iPhone without a home button refuses every choice that includes upside down.
        if (!isAndroid && [1, 2, 4].includes(lock)) throw new Error('Not supported by this device');
        // Not reached when the choice is refused, so the former lock stays noted. The controls set
        // it back to 0 when the listener leaves the window.
        log.orientationLock = lock;
      },
      lockPlatformAsync: nothing,
      getOrientationAsync: async () => 1,
      getOrientationLockAsync: async () => 1,
      supportsOrientationLockAsync: async () => true,
    },
    ExpoHaptics: {
      impactAsync: nothing,
      notificationAsync: nothing,
      selectionAsync: nothing,
      performHapticsAsync: nothing,
    },
    ExpoClipboard: {
      // The text stays in this closure and never touches the browser's own clipboard. It starts
      // out empty, so hasStringAsync says false until something is copied, and also after empty
      // text was.
      setStringAsync: async (text: string) => {
        copied = text;
        return true;
      },
      getStringAsync: async () => copied,
      hasStringAsync: async () => copied !== '',
    },
    ExpoStoreReview: {
      isAvailableAsync: async () => true,
      // Goes into the same list as the opened addresses, so the order between them can be seen.
      requestReview: async () => void log.opened.push('review'),
    },
    ExpoLinking: {
      // Read at each call, because openLink and enter in the controls change the link while the
      // phone runs.
      getLinkingURL: () => state.link,
      // Clears only the link; state.intent keeps its value.
      clearInitialURL: () => void (state.link = null),
    },
    ExpoWebBrowser: createBrowser(isAndroid),
    ExpoLocation: createLocation(),
    ExpoIntentLauncher: {
      startActivity: async (action: string, options: { data?: string }) => {
        // Without data the entry is the action followed by a space, which a comparison with the
        // log has to expect.
        log.opened.push(`${action} ${options.data ?? ''}`);
        return { resultCode: 0 };
      },
    },
  };
};
