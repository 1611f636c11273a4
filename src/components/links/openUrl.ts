/*
 * Opens a web address inside the app, or with the system if there is no in-app browser. `openUrl`
 * makes that choice and `openInApp` does the work around the browser: status bar, tracking and
 * return. The look comes from the current theme and is read anew for each opening. Errors end in
 * `handleError` and are not passed on to the caller.
 */
import { handleError } from '@radio/toolkit';
import { getIsInternalLink } from './linkTarget';
import { links } from '@/platform/links';
import { type InAppBrowserOptions } from '@/platform/links/types';
import { statusBar } from '@/platform/statusBar';
import { getTheme, themeSubject } from '@/theme/currentTheme';
import { coverPage, trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';

/**
 * Both halves belong together: the status bar has to suit the toolbar that lies below it.
 */
export type BrowserConfig = {
  browser: InAppBrowserOptions;
  statusBar: { animated: boolean; style: 'dark' | 'light' };
};

/** How the current station's in-app browser looks. */
export const getBrowserConfig = (): BrowserConfig => {
  // The theme may not be there yet. The default branch then falls back to white and black, while
  // the two named stations pass on an undefined toolbar colour.
  const colors = themeSubject.value?.colors;
  const make = (
    toolbarColor: string | undefined,
    controlsColor: string,
    style: 'dark' | 'light' = 'dark',
  ): BrowserConfig => ({
    browser: {
      toolbarColor,
      controlsColor,
      secondaryToolbarColor: 'black',
      showTitle: false,
      readerMode: false,
      enableBarCollapsing: getTheme() !== 'vivanto',
    },
    statusBar: { animated: true, style },
  });
  switch (getTheme()) {
    case 'vivanto':
      return make(colors?.background, '#FFF', 'light');
    case 'orbela':
      return make(colors?.darkGray, '#FFF', 'light');
    default:
      return make(colors?.appBackground ?? '#FFF', colors?.marineBlue ?? '#000');
  }
};

/**
 * A failure of the browser is handled here, so `openUrl` does not try the system afterwards.
 */
const openInApp = async (url: string): Promise<void> => {
  const { browser, statusBar: bar } = getBrowserConfig();
  // Pushed before the `try`, because `finally` needs the entry to take exactly this style away
  // again.
  const entry = statusBar.push(bar);
  const reportReturn = coverPage();
  try {
    trackPageDisplay(TRACKING_SCREEN_NAMES.INAPP_BROWSER, {
      inapp_isInternal: getIsInternalLink(url),
    });
    const { type } = await links.openInApp(url, browser);
    // The return is reported only for the result "cancel"; with another result or an error
    // `reportReturn` is not called.
    if (type === 'cancel') reportReturn();
  } catch (error) {
    handleError(error, {
      topic: 'linking:openUrl',
      extra: { file: 'linking', location: 'openUrl', url },
    });
  } finally {
    // Runs after success and failure alike; without it the browser's status bar style would stay
    // on the page.
    entry.pop();
  }
};

/** Opens a web address in the in-app browser, or with the system where there is none. */
export const openUrl = async (url: string): Promise<void> => {
  try {
    // If neither way is available, nothing happens and no error is raised.
    if (await links.isInAppBrowserAvailable()) await openInApp(url);
    else if (await links.canOpen(url)) await links.open(url);
  } catch (error) {
    // Reached by errors of the availability checks, of the system's own opening and of the steps
    // before the `try` in `openInApp`.
    handleError(error, { topic: 'linking:main', skip: { capture: true } });
  }
};
