import { getActionFromState, getStateFromPath } from '@react-navigation/native';
import { navigationRef } from '@/signals/navigation';
import { LINK_PREFIX, linkingConfig } from './linking';
import { closeSideMenu, getTabState } from './tabState';

/** Shows the page that a link of the app names; false when it names none. */
export const openLink = (link: string): boolean => {
  if (!link.startsWith(LINK_PREFIX) || !navigationRef.isReady()) return false;
  // The page's address is made of it: without the stroke a browser adds it to the present one.
  const path = `/${link.slice(LINK_PREFIX.length)}`;
  const state = getStateFromPath(path, linkingConfig as never);
  const action = state && getActionFromState(state, linkingConfig as never);
  if (!action) return false;
  navigationRef.dispatch(action);
  return true;
};

/** Closes the page on top; false when only a tab's first page is left, which nothing covers. */
export const closeTopPage = (): boolean => {
  if (!navigationRef.isReady()) return false;
  const tabs = getTabState();
  const tab = tabs?.routes[tabs.index];
  const isCovered = (navigationRef.getRootState()?.index ?? 0) > 0 || (tab?.state?.index ?? 0) > 0;
  if (isCovered) {
    navigationRef.goBack();
  } else if (tab?.name === 'SideMenuTab') {
    closeSideMenu();
  } else {
    return false;
  }
  return true;
};
