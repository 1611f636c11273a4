import * as Linking from 'expo-linking';
import {
  dismissBrowser,
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
  WebBrowserResultType,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import { appState } from '../appState';
import { followWindow } from '../shared/systemWindows';
import type { Links } from './types';

/** Android doesn't report when the page is closed, so this waits until the app is active again. */
const returnToApp = (): Promise<void> =>
  new Promise((resolve) => {
    let left = appState.getCurrent() !== 'active';
    const subscription = appState.subscribe((state) => {
      if (state !== 'active') {
        left = true;
      } else if (left) {
        subscription.remove();
        resolve();
      }
    });
  });

/** Only an iPhone can close the page. The library rejects if there is none. */
const closePage = async (): Promise<void> => {
  if (Platform.OS === 'ios') await dismissBrowser().catch(() => undefined);
};

/** Without a browser's name, Android would hand the station's own pages back to this app. */
const getBrowser = async (): Promise<string | undefined> =>
  Platform.OS === 'android'
    ? (await getCustomTabsSupportingBrowsersAsync()).preferredBrowserPackage
    : undefined;

const DOUBLE_TAP_MS = 700;
let lastPage = { url: '', at: 0 };

/** A second tap, while the page is still opening: it can't be closed yet, only opened twice. */
const isOpening = (url: string): boolean => {
  const isAgain = url === lastPage.url && Math.abs(Date.now() - lastPage.at) < DOUBLE_TAP_MS;
  if (!isAgain) lastPage = { url, at: Date.now() };
  return isAgain;
};

export const links: Links = {
  // Android hides most other apps from this check, so only `open` can find out.
  canOpen: async () => true,
  open: async (url) => {
    await Linking.openURL(url);
  },
  isInAppBrowserAvailable: async () => true,
  openInApp: async (url, options) => {
    if (isOpening(url)) return { type: 'dismiss' };
    // The library forgets an open page as soon as the next one opens, and never reports its end.
    await closePage();
    // An iPhone's library refuses "HTTPS://".
    const address = url.replace(/^https?:/i, (scheme) => scheme.toLowerCase());
    const page = openBrowserAsync(address, {
      ...options,
      browserPackage: await getBrowser(),
      enableDefaultShareMenuItem: true,
      showInRecents: true,
      // The library's own window would show the last page again, if the listener hasn't closed it.
      useProxyActivity: false,
      dismissButtonStyle: 'done',
      presentationStyle: WebBrowserPresentationStyle.OVER_FULL_SCREEN,
    });
    const { type } = await followWindow(page);
    if (type === WebBrowserResultType.OPENED) {
      await returnToApp();
    }
    return { type: type === WebBrowserResultType.DISMISS ? 'dismiss' : 'cancel' };
  },
  closeInApp: () => void closePage(),
  openSettings: () => Linking.openSettings(),
  // Android can close the app's window and open a new one for the next link while the code keeps
  // running. So each link is removed once it is used.
  takeLaunchLink: async () => {
    const link = Linking.getLinkingURL();
    Linking.clearInitialURL();
    return link;
  },
  subscribe: (listener) =>
    Linking.addEventListener('url', ({ url }) => {
      Linking.clearInitialURL();
      listener(url);
    }),
};
