import { type NavigationState, StackActions } from '@react-navigation/native';
import { deviceFacts } from '@/platform/deviceFacts';
import { links } from '@/platform/links';
import { PageWantedObservable } from './layers';
import { MaxiPlayerWantedObservable, ModalForceCloseObservable } from './maxiPlayer';
import { navigate, navigationRef } from './navigation';
import { type DetailParams, type TabParams } from './routes';

type TabName = keyof TabParams;

/** The state of the tabs, with the pages inside each; nothing before they have been drawn. */
export const getTabState = (): NavigationState | undefined => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const home = root?.routes.find(({ name }) => name === 'Home');
  return home?.state?.stale === false ? (home.state as NavigationState) : undefined;
};

const getCurrentTab = (): string | undefined => {
  const tabs = getTabState();
  return tabs?.routes[tabs.index]?.name;
};

const isCovered = (): boolean => (navigationRef.getRootState()?.index ?? 0) > 0;

/** The browser writes down each change by itself, when the one before has been made. */
const thenGoOn = (goOn: () => void): void => {
  const stop = navigationRef.addListener('state', () => {
    stop();
    setTimeout(goOn);
  });
};

/**
 * Goes on once nothing covers the tabs: from a covering page, a browser would return to its last
 * visit of the wanted tab, and forget where the listener has come from.
 */
export const uncoverTabs = (goOn: () => void): void => {
  if (!deviceFacts.isBrowser || !getTabState() || !isCovered()) {
    goOn();
    return;
  }
  thenGoOn(goOn);
  navigationRef.dispatch(StackActions.popToTop());
};

/**
 * Opens a page of a tab. A browser keeps one entry for each change: where the tab changes too, it
 * does so first, or the way back would skip the tab that the listener has come from.
 */
export const openInTab = (tab: TabName, open: () => void): void =>
  uncoverTabs(() => {
    if (!deviceFacts.isBrowser || !getTabState() || getCurrentTab() === tab) {
      open();
      return;
    }
    thenGoOn(open);
    navigate('Home', { screen: tab });
  });

/** For whatever opens a page from the player, which would otherwise cover it. */
export const closePlayer = (): void => {
  if (MaxiPlayerWantedObservable.value) ModalForceCloseObservable.next();
};

/** For a notification or a link: besides the player, sheets and web pages may lie over the page. */
export const uncoverPage = (): void => {
  closePlayer();
  PageWantedObservable.next();
  links.closeInApp();
};

/** What a detail page is about: two with the same are one page. */
const getSubject = (params?: object): unknown => {
  const { itemUUID, apiUrl } = (params ?? {}) as { itemUUID?: string; apiUrl?: string };
  return itemUUID ?? apiUrl;
};

/** An open page of the same kind would be reused: pushed apart, it stays on the way back. */
export const keepPageBelow = (tab: TabName, screen: string, params?: object): void => {
  const pages = getTabState()?.routes.find(({ name }) => name === tab)?.state;
  const top = pages?.routes.at(-1);
  if (!pages?.key || top?.name !== screen || getSubject(top.params) === getSubject(params)) return;
  navigationRef.dispatch({ ...StackActions.push(screen, params), target: pages.key });
};

type TabWithPages = 'DiscoverTab' | 'SearchTab' | 'SideMenuTab';

/** Opens a page on top of what a tab shows; whatever covers the tabs gives way. */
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

const tabsWithPages: readonly TabWithPages[] = ['DiscoverTab', 'SearchTab', 'SideMenuTab'];

/**
 * The same from a place that belongs to no tab, such as the player: in the listener's present tab,
 * or among the discover pages where that one has no such page.
 */
export const openPage = <Name extends keyof DetailParams>(
  screen: Name,
  params: DetailParams[Name],
): void => {
  const current = getCurrentTab();
  openPageIn(tabsWithPages.find((name) => name === current) ?? 'DiscoverTab', screen, params);
};
