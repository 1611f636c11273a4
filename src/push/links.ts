import {
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { navigationRef } from '@/signals/navigation';
import { keepPageBelow, openInTab, uncoverPage } from '@/signals/pages';
import { type TabParams } from '@/signals/routes';
import { LINK_PREFIX, linkingConfig } from './linking';

type State = NavigationState | PartialState<NavigationState>;

const getShown = ({ routes, index = routes.length - 1 }: State) => routes[index];

/** No list of pages can hold the listener's places: the address names the one on show. */
const namePlace = (state: State): State => {
  const route = getShown(state);
  if (route?.name !== 'WeatherDetail') return state;
  const { screen } = (route.params ?? {}) as { screen?: string };
  const place = (route.state && getShown(route.state)?.name) ?? screen;
  return { routes: [{ name: route.name, params: { screen: place } }] };
};

/** The pages' addresses, for the navigation. Links to the running app are followed here alone. */
export const linking = {
  prefixes: [LINK_PREFIX],
  config: linkingConfig,
  getPathFromState: (state: State, options?: Parameters<typeof getPathFromState>[1]) =>
    getPathFromState(namePlace(state), options),
  subscribe: () => undefined,
  // Nor is the link that has started the app the navigation's.
  getInitialURL: () => null,
};

type Action = NonNullable<ReturnType<typeof getActionFromState>>;
type Target = { screen?: string; params?: Target };

/** The page of a tab that a link leads to; undefined for one beside the tabs. */
const getTarget = (action: Action) => {
  if (action.type !== 'NAVIGATE') return undefined;
  const { name, params } = action.payload as { name: string; params?: Target };
  if (name !== 'Home' || !params?.screen) return undefined;
  return { tab: params.screen as keyof TabParams, page: params.params };
};

/** Shows the page that a link of the app names; false when it names none. */
export const openLink = (link: string): boolean => {
  if (!link.startsWith(LINK_PREFIX) || !navigationRef.isReady()) return false;
  // The page's address is made of it: it begins with one stroke, and has no place for a mark that
  // was meant for a web page.
  const path = link.slice(LINK_PREFIX.length).replace(/^\/*/, '/').replace(/#.*/s, '');
  const state = getStateFromPath(path, linkingConfig as never);
  const action = state && getActionFromState(state, linkingConfig as never);
  if (!action) return false;
  const open = (): void => navigationRef.dispatch(action);
  const target = getTarget(action);
  if (target) {
    const { tab, page } = target;
    openInTab(tab, () => {
      if (page?.screen) keepPageBelow(tab, page.screen, page.params);
      open();
    });
  } else open();
  uncoverPage();
  return true;
};
