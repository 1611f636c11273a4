import { useEffect } from 'react';
import { backButton } from '@/platform/backButton';
import { deviceFacts } from '@/platform/deviceFacts';
import { navigationRef } from '@/signals/navigation';
import { getTabState, isCovered } from '@/signals/pages';
import { closeSideMenu } from './tabState';

/** Closes the top page; false if only a tab's first page is left. */
const closeTopPage = (): boolean => {
  if (!navigationRef.isReady()) return false;
  const tabs = getTabState();
  const tab = tabs?.routes[tabs.index];
  if (isCovered() || (tab?.state?.index ?? 0) > 0) {
    navigationRef.goBack();
  } else if (tab?.name === 'SideMenuTab') {
    closeSideMenu();
  } else {
    return false;
  }
  return true;
};

/**
 * On phones the navigation handles the back button itself; in browsers this hook handles Escape.
 */
export const useBackButton = (): void => {
  useEffect(() => {
    if (!deviceFacts.isBrowser) return undefined;
    const subscription = backButton.subscribe(closeTopPage);
    return () => subscription.remove();
  }, []);
};
