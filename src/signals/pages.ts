import { type NavigationState, StackActions } from '@react-navigation/native';
import { BehaviorSubject, first } from 'rxjs';
import { deviceFacts } from '@/platform/deviceFacts';
import { links } from '@/platform/links';
import { pageStack } from '@/platform/pageStack';
import { PageWantedObservable } from './layers';
import { MaxiPlayerWantedObservable, ModalForceCloseObservable } from './maxiPlayer';
import { goBack, navigate, navigationRef } from './navigation';
import { type DetailParams, type TabParams } from './routes';

type TabName = keyof TabParams;
type TabWithPages = 'DiscoverTab' | 'SearchTab' | 'SideMenuTab';

const tabsWithPages: readonly TabWithPages[] = ['DiscoverTab', 'SearchTab', 'SideMenuTab'];

/** The state of the tabs and their pages; `undefined` until the tabs have been drawn. */
export const getTabState = (): NavigationState | undefined => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const home = root?.routes.find(({ name }) => name === 'Home');
  return home?.state?.stale === false ? home.state : undefined;
};

export const getCurrentTab = (): string | undefined => {
  const tabs = getTabState();
  return tabs?.routes[tabs.index]?.name;
};

/** Whether a page above the tabs is open. */
export const isCovered = (): boolean => (navigationRef.getRootState()?.index ?? 0) > 0;

/** True while a browser shows a page only on the way to another one. */
const OnTheWay$ = new BehaviorSubject(false);

/** Enough for the last page to replace the one before, also on a slow device. */
const ARRIVAL_MS = 500;
let arrival: ReturnType<typeof setTimeout> | undefined;

/** Waits for the current change, so that the browser's history gets an entry for each change. */
const thenGoOn = (goOn: () => void): void => {
  clearTimeout(arrival);
  OnTheWay$.next(true);
  const stop = navigationRef.addListener('state', () => {
    stop();
    setTimeout(() =>
      pageStack.whenStepped(() => {
        arrival = setTimeout(() => OnTheWay$.next(false), ARRIVAL_MS);
        goOn();
      }),
    );
  });
};

/**
 * Calls back once the listener has reached the page: at once, unless the page is only on the way.
 * Whoever calls this cancels it when the page is left.
 */
export const whenArrived = (callBack: () => void): (() => void) => {
  const waiting = OnTheWay$.pipe(first((isOnTheWay) => !isOnTheWay)).subscribe(callBack);
  return () => waiting.unsubscribe();
};

/**
 * Closes the pages above the tabs before it continues. Otherwise a browser would go back to its
 * last visit of the new tab, and the way back to the previous page would be lost.
 */
export const uncoverTabs = (goOn: () => void): void => {
  if (!deviceFacts.isBrowser || !getTabState() || !isCovered()) {
    goOn();
    return;
  }
  thenGoOn(goOn);
  navigationRef.dispatch(StackActions.popToTop());
};

/** Closes a story or a legal page on iPhones, which open other pages below it and no sheet above it. */
export const leaveModalPage = (): void => {
  if (deviceFacts.os !== 'ios' || !navigationRef.isReady()) return;
  const options = navigationRef.getCurrentOptions() as { presentation?: string } | undefined;
  if (/modal$/i.test(options?.presentation ?? '')) goBack();
};

let latestOpen: (() => void) | undefined;

/**
 * Opens a page in a tab. In a browser, a tab with pages changes first, as a separate history entry,
 * because the back button would otherwise skip the previous tab. The other tabs need no such step:
 * with the day that its list showed last, it would lead the way back astray.
 */
export const openInTab = (tab: TabName, open: () => void): void => {
  latestOpen = open;
  // A page that was wanted earlier must not cover one that is wanted now.
  const openIfLatest = (): void => {
    if (latestOpen === open) open();
  };
  uncoverTabs(() => {
    const hasPages = tabsWithPages.some((name) => name === tab);
    if (!deviceFacts.isBrowser || !getTabState() || !hasPages || getCurrentTab() === tab) {
      openIfLatest();
      return;
    }
    thenGoOn(openIfLatest);
    navigate('Home', { screen: tab });
  });
};

/** Call this when opening a page from the full player, which would otherwise cover the page. */
export const closePlayer = (): void => {
  if (MaxiPlayerWantedObservable.value) ModalForceCloseObservable.next();
};

/** Closes everything above the page (player, sheets, web pages) for a notification or a link. */
export const uncoverPage = (): void => {
  closePlayer();
  PageWantedObservable.next();
  links.closeInApp();
};

/** The id or address of a detail page's content; pages with the same one are the same page. */
const getSubject = (params?: object): unknown => {
  const { itemUUID, apiUrl } = (params ?? {}) as { itemUUID?: string; apiUrl?: string };
  return itemUUID ?? apiUrl;
};

/**
 * Pushes a new page, because navigation would otherwise go back to an open page of the same kind,
 * replace it, and close the pages above it.
 */
export const keepPageBelow = (tab: TabName, screen: string, params?: object): void => {
  const pages = getTabState()?.routes.find(({ name }) => name === tab)?.state;
  // A link to the tab's first page does go back to it.
  const isOpen = pages?.routes.slice(1).some(({ name }) => name === screen);
  if (!pages?.key || !isOpen) return;
  const top = pages.routes.at(-1);
  if (top?.name === screen && getSubject(top.params) === getSubject(params)) return;
  navigationRef.dispatch({ ...StackActions.push(screen, params), target: pages.key });
};

/** Opens a page on top of a tab's current page, and closes everything above the tabs. */
export const openPageIn = <Name extends keyof DetailParams>(
  tab: TabWithPages,
  screen: Name,
  params: DetailParams[Name],
): void => {
  const page = { screen, params, initial: false } as TabParams['DiscoverTab'];
  openInTab(tab, () => {
    keepPageBelow(tab, screen, params);
    navigate('Home', { screen: tab as 'DiscoverTab', params: page });
  });
  uncoverPage();
};

/**
 * Opens a page from outside the tabs, for example from the player. It opens in the current tab, or
 * in the discover tab if the current one can't show it.
 */
export const openPage = <Name extends keyof DetailParams>(
  screen: Name,
  params: DetailParams[Name],
): void => {
  const current = getCurrentTab();
  openPageIn(tabsWithPages.find((name) => name === current) ?? 'DiscoverTab', screen, params);
};
