/*
 * Opens links in the browser build and simulates what only a phone has, such as the settings page.
 * The protocol decides first: `openInApp` accepts only web pages and shows them in the panel,
 * while `open` also accepts addresses for mail, phone and maps, and clicks a temporary link. Links
 * for the running app arrive as the simulation's `open` event.
 */
import { dialogs } from '../dialogs';
import { readLaunchParameter } from '../shared/launchParameter';
import { log, setPermission, simulated, simulation } from '../shared/simulation';
import { closeBrowserPanel, showBrowserPanel } from './browserPanel';
import { refuseDrops } from './drops';
import type { Links } from './types';

const PAGE = ['http:', 'https:'];
const SYSTEM = ['mailto:', 'tel:', 'sms:', 'geo:', 'maps:'];

const protocolOf = (url: string): string | null => {
  // `new URL` throws for relative or malformed addresses. Null then matches neither list, so they
  // are refused like an unknown protocol.
  try {
    return new URL(url).protocol;
  } catch {
    return null;
  }
};

const isPage = (url: string): boolean => PAGE.includes(protocolOf(url) ?? '');

/** Excludes `javascript:` and `data:` addresses, because they would run inside the app. */
const isOpenable = (url: string): boolean => [...PAGE, ...SYSTEM].includes(protocolOf(url) ?? '');

const open = async (url: string): Promise<void> => {
  if (!isOpenable(url)) {
    throw new Error('Nothing opens this address');
  }
  log('opened', url);
  const anchor = document.createElement('a');
  anchor.href = url;
  anchor.rel = 'noopener noreferrer';
  // Addresses such as `mailto:` go to another app, so a new tab could stay behind empty.
  anchor.target = isPage(url) ? '_blank' : '_self';
  anchor.click();
};

/** Simulates the system's settings page, which listeners mostly open to allow notifications. */
const openSettings = async (): Promise<void> => {
  const allowed = simulated.permission('notifications') === 'granted';
  // The app counts as in the background until `leave` runs, so each way out of the dialog calls
  // it.
  simulation.emit('appState', 'background');
  const leave = (): void => simulation.emit('appState', 'active');
  dialogs.alert(
    'Einstellungen des Geräts',
    `Mitteilungen sind ${allowed ? 'erlaubt' : 'gesperrt'}.`,
    [
      { text: 'Zurück zur App', style: 'cancel', onPress: leave },
      {
        text: allowed ? 'Mitteilungen sperren' : 'Mitteilungen erlauben',
        onPress: () => {
          // Comes before `leave`, so that code which checks the permission on return finds the new
          // one.
          setPermission('notifications', allowed ? 'blocked' : 'granted');
          leave();
        },
      },
    ],
    { cancelable: true, onDismiss: leave },
  );
};

/** `?link=…` in the page's address simulates a link that starts the app. */
const takeLaunchLink = readLaunchParameter('link');

refuseDrops();

export const links: Links = {
  canOpen: async (url) => isOpenable(url),
  open,
  isInAppBrowserAvailable: async () => true,
  openInApp: async (url, options = {}) => {
    if (!isPage(url)) {
      throw new Error('Not the address of a page');
    }
    log('opened', url);
    return showBrowserPanel(url, options);
  },
  closeInApp: closeBrowserPanel,
  openSettings,
  takeLaunchLink: async () => takeLaunchLink(),
  subscribe: (listener) => simulation.on('open', listener),
};
