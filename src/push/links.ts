import {
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { navigationRef } from '@/signals/navigation';
import {
  getCurrentTab,
  getTabState,
  keepPageBelow,
  leaveModalPage,
  openInTab,
  uncoverPage,
} from '@/signals/pages';
import { type TabParams } from '@/signals/routes';
import { saveLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { isAppLink, LINK_PREFIX, linkingConfig } from './pageAddresses';

type State = NavigationState | PartialState<NavigationState>;

const getShown = ({ routes, index = routes.length - 1 }: State) => routes[index];

/** The listener's places have no fixed routes, so the address contains the visible place. */
const namePlace = (state: State): State => {
  const route = getShown(state);
  if (route?.name !== 'WeatherDetail') return state;
  const { screen } = (route.params ?? {}) as { screen?: string };
  const place = (route.state && getShown(route.state)?.name) ?? screen;
  return { routes: [{ name: route.name, params: { screen: place } }] };
};

/**
 * A browser takes an address that starts with two slashes for one of another host. The values of a
 * parameter that occurs twice would become a list, which the navigation doesn't check.
 */
const readPath = (path: string): string =>
  path.replace(/^\/*/, '/').replace(/\?.*/s, (query) => {
    const params = Object.fromEntries(new URLSearchParams(query));
    return `?${new URLSearchParams(params).toString()}`;
  });

/**
 * The pages' addresses, for the navigation. The app follows links itself, in
 * `useLinksAndNotifications`.
 */
export const linking = {
  prefixes: [LINK_PREFIX],
  config: linkingConfig,
  getPathFromState: (state: State, options?: Parameters<typeof getPathFromState>[1]) =>
    getPathFromState(namePlace(state), options),
  getStateFromPath: (path: string, options?: Parameters<typeof getStateFromPath>[1]) =>
    getStateFromPath(readPath(path), options),
  subscribe: () => undefined,
  // The app also follows the link that started it.
  getInitialURL: () => null,
};

type Action = NonNullable<ReturnType<typeof getActionFromState>>;
type Target = { screen?: string; params?: Target };

/** The tab and page that a link opens; undefined if the page is in no tab. */
const getTarget = (action: Action) => {
  if (action.type !== 'NAVIGATE') return undefined;
  const { name, params } = action.payload as { name: string; params?: Target };
  if (name !== 'Home' || !params?.screen) return undefined;
  return { tab: params.screen as keyof TabParams, page: params.params };
};

/** Opens the page of an app link; returns false if there is no such page. */
export const openLink = (link: string): boolean => {
  if (!isAppLink(link) || !navigationRef.isReady()) return false;
  // A page's address has no "#" part.
  const path = readPath(link.slice(LINK_PREFIX.length).replace(/#.*/s, ''));
  const state = getStateFromPath(path, linkingConfig as never);
  const action = state && getActionFromState(state, linkingConfig);
  if (!action) return false;
  const open = (): void => navigationRef.dispatch(action);
  const target = getTarget(action);
  if (target) {
    const { tab, page } = target;
    // The menu's close button leads back here, from the menu's pages too.
    if (tab === 'SideMenuTab' && getCurrentTab() !== tab) {
      store.dispatch(saveLastStateBeforeSideMenu(getTabState()));
    }
    openInTab(tab, () => {
      if (page?.screen) keepPageBelow(tab, page.screen, page.params);
      open();
    });
  } else {
    leaveModalPage();
    open();
  }
  uncoverPage();
  return true;
};
