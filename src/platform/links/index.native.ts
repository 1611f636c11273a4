import * as Linking from 'expo-linking';
import {
  dismissBrowser,
  openBrowserAsync,
  WebBrowserPresentationStyle,
  WebBrowserResultType,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import { appState } from '../appState';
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

/** The system returns the launch link as long as the app runs, but it must only be used once. */
let isLaunchLinkTaken = false;

export const links: Links = {
  // Android hides most other apps from this check, so only `open` can find out.
  canOpen: async () => true,
  open: async (url) => {
    await Linking.openURL(url);
  },
  isInAppBrowserAvailable: async () => true,
  openInApp: async (url, options = {}) => {
    const { type } = await openBrowserAsync(url, {
      toolbarColor: options.toolbarColor,
      secondaryToolbarColor: options.secondaryToolbarColor,
      controlsColor: options.controlsColor,
      showTitle: options.showTitle,
      readerMode: options.readerMode,
      enableBarCollapsing: options.enableBarCollapsing,
      enableDefaultShareMenuItem: true,
      showInRecents: true,
      dismissButtonStyle: 'done',
      presentationStyle: WebBrowserPresentationStyle.OVER_FULL_SCREEN,
    });
    if (type === WebBrowserResultType.OPENED) {
      await returnToApp();
    }
    return { type: type === WebBrowserResultType.DISMISS ? 'dismiss' : 'cancel' };
  },
  closeInApp: () => {
    if (Platform.OS === 'ios') {
      void dismissBrowser();
    }
  },
  openSettings: () => Linking.openSettings(),
  takeLaunchLink: async () => {
    if (isLaunchLinkTaken) return null;
    isLaunchLinkTaken = true;
    return Linking.getInitialURL();
  },
  subscribe: (listener) => Linking.addEventListener('url', ({ url }) => listener(url)),
};
