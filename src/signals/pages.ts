import { type NavigationState } from '@react-navigation/native';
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

/**
 * Opens a page of a tab. A browser keeps one entry for each change: where the tab changes too, it
 * does so first, or the way back would skip the tab that the listener has come from.
 */
export const openInTab = (tab: TabName, open: () => void): void => {
  if (!deviceFacts.isBrowser || !getTabState() || (getCurrentTab() === tab && !isCovered())) {
    open();
    return;
  }
  const stop = navigationRef.addListener('state', () => {
    stop();
    setTimeout(open);
  });
  navigate('Home', { screen: tab });
};

/** For whoever leads from the player to a page: nobody would see it below. */
export const closePlayer = (): void => {
  if (MaxiPlayerWantedObservable.value) ModalForceCloseObservable.next();
};

/** For a notification or a link: besides the player, sheets and web pages may lie over the page. */
export const uncoverPage = (): void => {
  closePlayer();
  PageWantedObservable.next();
  links.closeInApp();
};

/** Tabs that have pages on top of their first one. */
const tabsWithPages: readonly string[] = ['DiscoverTab', 'SearchTab', 'SideMenuTab'];

/**
 * Opens a page from a place that belongs to no tab, such as the player, which gives way: in the
 * listener's present tab, or among the discover pages where that one has no such page.
 */
export const openPage = <Name extends keyof DetailParams>(
  screen: Name,
  params: DetailParams[Name],
): void => {
  const current = getCurrentTab();
  const tab = (tabsWithPages.find((name) => name === current) ?? 'DiscoverTab') as 'DiscoverTab';
  const page = { screen, params, initial: false } as TabParams['DiscoverTab'];
  openInTab(tab, () => navigate('Home', { screen: tab, params: page }));
  uncoverPage();
};
