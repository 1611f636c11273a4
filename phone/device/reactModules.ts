/*
 * Answers React Native's calls to its native modules out of plain objects, so the app's JavaScript
 * runs without a real device. What the app asks is read from the phone's state, the screen's
 * insets or the renderer; what it does to the outside, such as opening links, sharing, announcing
 * or reporting errors, ends up in the log. Dialogs wait on the global phone object until someone
 * answers them. Many other calls give fixed answers or do nothing.
 */
import type { Renderer } from '../screen/renderer';
import { insets } from '../screen/base';
import { openSystemWindow } from '../screen/presentation';
import { log, type PhoneState } from '../state';
import { storage } from './disk';
import { createNetwork } from './network';
import { listening, nothing } from './shared';

type Module = Record<string, any>;

/** Like a phone, it answers only after the app's code has gone on. */
const tellNo = (done: (isOn: boolean) => void): void => void setTimeout(done, 5, false);

/**
 * Builds the table once, keyed by native module name. Most answers sit in functions and read the
 * state when called, but the network module and several of the renderer's measuring functions are
 * taken right here, so the renderer's manager must exist before this runs.
 */
export const createReactModules = (
  state: PhoneState,
  renderer: Renderer,
): Record<string, Module> => {
  // Read once: a later change of state.os leaves the modules as they were built.
  const isAndroid = state.os === 'android';
  // A function, so each call gives a new object with the size of that moment. At scale 1, which is
  // 160 dpi on Android, one layout unit is one pixel, and the same numbers serve as physical and
  // as window size.
  const metrics = () => ({
    width: state.width,
    height: state.height,
    scale: 1,
    fontScale: state.fontScale,
    densityDpi: 160,
  });
  // Shared by IntentAndroid and LinkingManager, the names for the two systems, so links behave
  // alike on both.
  const linking = {
    getInitialURL: async () => state.intent,
    // Nothing is opened; the address is only noted. The void drops the new length that push
    // returns, so the promise gives undefined.
    openURL: async (url: string) => void log.opened.push(url),
    canOpenURL: async () => true,
    openSettings: async () => void log.opened.push('settings'),
  };
  return {
    PlatformConstants: {
      getConstants: () =>
        isAndroid
          ? {
              isTesting: false,
              reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
              Version: 35,
              Release: '15',
              Serial: '',
              Fingerprint: '',
              Model: 'Pixel',
              uiMode: 'normal',
              Brand: 'google',
              Manufacturer: 'Google',
            }
          : {
              isTesting: false,
              reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
              forceTouchAvailable: false,
              osVersion: '18.5',
              systemName: 'iOS',
              interfaceIdiom: 'phone',
              isMacCatalyst: false,
            },
    },
    DeviceInfo: {
      // Android gets the physical sizes besides the plain ones, the iPhone just window and screen.
      // The window is as large as the screen on both.
      getConstants: () => ({
        Dimensions: isAndroid
          ? {
              windowPhysicalPixels: metrics(),
              screenPhysicalPixels: metrics(),
              window: metrics(),
              screen: metrics(),
            }
          : { window: metrics(), screen: metrics() },
        isEdgeToEdge: true,
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: state.assetRoot }) },
    AppState: {
      ...listening,
      // The state at the time the constants are read; later values come through
      // getCurrentAppState, which names the field app_state instead.
      getConstants: () => ({ initialAppState: state.appState }),
      getCurrentAppState: (done: (value: object) => void) => done({ app_state: state.appState }),
    },
    Appearance: { ...listening, getColorScheme: () => 'light', setColorScheme: nothing },
    I18nManager: {
      getConstants: () => ({
        isRTL: false,
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: 'de_DE',
      }),
      allowRTL: nothing,
    },
    StatusBarManager: {
      ...listening,
      // The bar is as high as the top inset, the same number that the safe area reports, so
      // layouts built on either one agree.
      getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      setColor: nothing,
      setTranslucent: nothing,
      // Only the last style is kept, unlike the log's lists, which grow with each call.
      setStyle: (style: string) => void (log.statusBar.style = style),
      setHidden: (isHidden: boolean) => void (log.statusBar.isHidden = isHidden),
      setNetworkActivityIndicatorVisible: nothing,
      getHeight: (done: (value: object) => void) => done({ height: insets.top }),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: tellNo,
      isTouchExplorationEnabled: tellNo,
      isAccessibilityServiceEnabled: tellNo,
      isInvertColorsEnabled: tellNo,
      isGrayscaleEnabled: tellNo,
      isHighTextContrastEnabled: tellNo,
      setAccessibilityFocus: nothing,
      announceForAccessibility: (text: string) => void log.announcements.push(text),
      // Hands the app's own timeout back unchanged and at once: 3000 in gives 3000 out.
      getRecommendedTimeoutMillis: (ms: number, done: (ms: number) => void) => done(ms),
    },
    AccessibilityManager: {
      ...Object.fromEntries(
        [
          'BoldText',
          'Grayscale',
          'InvertColors',
          'ReduceMotion',
          'ReduceTransparency',
          'VoiceOver',
        ].map((name) => [`getCurrent${name}State`, tellNo]),
      ),
      getCurrentPrefersCrossFadeTransitionsState: tellNo,
      getCurrentDarkerSystemColorsState: tellNo,
      setAccessibilityContentSizeMultipliers: nothing,
      setAccessibilityFocus: nothing,
      announceForAccessibility: (text: string) => void log.announcements.push(text),
      announceForAccessibilityWithOptions: (text: string) => void log.announcements.push(text),
    },
    ExceptionsManager: {
      // Turns the report into one text: a fatal "x is undefined" thrown in render at 12:5 becomes
      // "FATAL x is undefined" with "  render 12:5" on the next line. At most eight frames are
      // kept, and a report without a stack still ends its message with a line break.
      reportException: (data: any) =>
        void log.errors.push(
          `${data.isFatal ? 'FATAL ' : ''}${data.message}\n${(data.stack ?? [])
            .slice(0, 8)
            .map((frame: any) => `  ${frame.methodName} ${frame.lineNumber}:${frame.column}`)
            .join('\n')}`,
        ),
      // Uses the same FATAL prefix as reportException, so fatal errors can be found in the log
      // whichever way they came.
      reportFatalException: (message: string) => void log.errors.push(`FATAL ${message}`),
      reportSoftException: (message: string) => void log.errors.push(message),
      dismissRedbox: nothing,
    },
    Networking: createNetwork(state),
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
      addNetworkingHandler: nothing,
      addWebSocketHandler: nothing,
      removeWebSocketHandler: nothing,
      createFromParts: nothing,
      release: nothing,
      sendOverSocket: nothing,
    },
    FileReaderModule: { readAsDataURL: async () => '', readAsText: async () => '' },
    WebSocketModule: {
      ...listening,
      connect: nothing,
      send: nothing,
      sendBinary: nothing,
      ping: nothing,
      close: nothing,
    },
    SegmentFetcher: { fetchSegment: nothing },
    UIManager: {
      getConstants: () => ({}),
      getConstantsForViewManager: () => ({}),
      getDefaultEventTypes: () => [],
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void log.opened.push('home') },
    NativeMicrotasksCxx: { queueMicrotask: (job: () => void) => queueMicrotask(job) },
    NativeIdleCallbacksCxx: {
      // The job starts after 20 ms and is told that 10 ms remain. That number doesn't shrink while
      // the job works, so a job that checks it goes on until its work is done. The timer's id is
      // returned because cancelIdleCallback clears by it.
      requestIdleCallback: (job: (deadline: object) => void) =>
        setTimeout(() => job({ didTimeout: false, timeRemaining: () => 10 }), 20),
      cancelIdleCallback: (id: number) => clearTimeout(id),
    },
    NativeDOMCxx: {
      getBoundingClientRect: (node: any) => renderer.manager.getBoundingClientRect(node),
      measure: renderer.manager.measure,
      measureInWindow: renderer.manager.measureInWindow,
      measureLayout: renderer.manager.measureLayout,
      compareDocumentPosition: renderer.manager.compareDocumentPosition,
      setNativeProps: renderer.manager.setNativeProps,
      isConnected: () => true,
      // With no parent and no children, code that walks the tree from a node stops right where it
      // began.
      getParentNode: () => null,
      getChildNodes: () => [],
      getOffset: (node: any) => renderer.manager.getOffset(node),
      // These sizes and positions are fixed, so a scrolled view still reports 0, 0 here; real
      // geometry comes from the calls that go to the renderer.
      getScrollPosition: () => [0, 0],
      getScrollSize: () => [0, 0],
      getInnerSize: () => [0, 0],
      getBorderWidth: () => [0, 0, 0, 0],
      getTagName: () => 'RN:View',
      getTextContent: () => '',
      linkRootNode: () => null,
    },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: {
          insets,
          frame: { x: 0, y: 0, width: state.width, height: state.height },
        },
      }),
    },
    RNSModule: {},
    RNSVGSvgViewModule: {},
    RNSVGRenderableModule: {},
    RNCNetInfo: {
      ...listening,
      configure: nothing,
      // On Android, cellular gives isConnected and isInternetReachable true and
      // isConnectionExpensive true. With none, both flags are false and details is null.
      getCurrentState: async () => ({
        type: state.network,
        isConnected: state.network !== 'none',
        // An iPhone leaves it to the library to ask the station.
        ...(isAndroid ? { isInternetReachable: state.network !== 'none' } : {}),
        details:
          state.network === 'none'
            ? null
            : { isConnectionExpensive: state.network === 'cellular', cellularGeneration: '4g' },
      }),
    },
    RNCAsyncStorage: {
      // Values lie in the page's localStorage under "async:" plus the key, which keeps them apart
      // from other entries. A key that was never set comes back paired with null.
      multiGet: (keys: string[], done: (errors: unknown, values: unknown) => void) =>
        done(
          null,
          keys.map((key) => [key, localStorage.getItem(`async:${key}`)]),
        ),
      multiSet: (pairs: [string, string][], done: (errors: unknown) => void) => {
        // Checked before the first write, so a call refused for a full disk changes nothing. The
        // errors come as a list, while success is null.
        if (storage.isFull) return done([{ message: 'database or disk is full' }]);
        // Pairs are written in order, so the last one wins if a key comes twice.
        for (const [key, value] of pairs) localStorage.setItem(`async:${key}`, value);
        done(null);
      },
      // Works on a full disk too, and a key that isn't there is passed over without an error.
      multiRemove: (keys: string[], done: (errors: unknown) => void) => {
        for (const key of keys) localStorage.removeItem(`async:${key}`);
        done(null);
      },
      // The prefix has six characters, so "async:theme" is returned as "theme" and can go straight
      // back into multiGet.
      getAllKeys: (done: (errors: unknown, keys: string[]) => void) =>
        done(
          null,
          Object.keys(localStorage)
            .filter((key) => key.startsWith('async:'))
            .map((key) => key.slice(6)),
        ),
      clear: (done: (errors: unknown) => void) => {
        // Object.keys makes a list of its own first, so removing entries can't make the loop skip
        // any. Entries without the prefix stay.
        for (const key of Object.keys(localStorage))
          if (key.startsWith('async:')) localStorage.removeItem(key);
        done(null);
      },
    },
    IntentAndroid: linking,
    LinkingManager: { ...listening, ...linking },
    ShareModule: {
      // Tells the app that the user did share, whatever the content.
      share: async (content: unknown) => {
        log.shared.push(content);
        return { action: 'sharedAction' };
      },
    },
    Vibration: { vibrate: nothing, cancel: nothing },
    SoundManager: { playTouchSound: nothing },
    KeyboardObserver: { ...listening },
    DialogManagerAndroid: {
      // The app compares the answer with these numbers, so answering -1 means the positive button.
      getConstants: () => ({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert: (config: any, _fail: unknown, done: (action: string, button: number) => void) => {
        // React Native forgets a dialog that comes while its window isn't in front.
        if (state.appState !== 'active') return;
        // There is one place for a dialog: a new one replaces the one before, whose callback then
        // isn't reachable from here. The phone object must already be on the page's global.
        (globalThis as any).phone.dialog = {
          config,
          // Nothing reaches the app until one of these two is called; answer(-2) tells it of a
          // click on the negative button, dismiss() of a dialog closed without a choice.
          answer: (button: number) => done('buttonClicked', button),
          dismiss: () => done('dismissed', 0),
        };
      },
    },
    AlertManager: {
      alertWithArgs: (config: any, done: (button: number, text?: string) => void) => {
        // Takes the same place as an Android dialog but has no dismiss, so an alert ends only by a
        // button.
        (globalThis as any).phone.dialog = { config, answer: (button: number) => done(button) };
      },
    },
    ActionSheetManager: {
      showActionSheetWithOptions: (config: any, done: (button: number) => void) => {
        // The app's callback is the answer itself and gets the button's number unchanged.
        (globalThis as any).phone.dialog = { config, answer: done };
      },
      showShareActionSheetWithOptions: (
        options: unknown,
        _fail: unknown,
        done: (isDone: boolean, activity: string) => void,
      ) => {
        log.shared.push(options);
        // The first call returns a function that is called at once, so both have run before the
        // app hears that sharing is done.
        openSystemWindow()();
        done(true, '');
      },
      dismissActionSheet: nothing,
    },
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      // Grants whatever is asked: names a and b give { a: 'granted', b: 'granted' }.
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, 'granted'])),
    },
    ImageLoader: {
      // Each image counts as 640 by 360 without being loaded. This call answers with a pair, the
      // next one with an object.
      getSize: async () => [640, 360],
      getSizeWithHeaders: async () => ({ width: 640, height: 360 }),
      prefetchImage: async () => true,
      abortRequest: nothing,
      // Empty means that no address is in the cache.
      queryCache: async () => ({}),
    },
  };
};
