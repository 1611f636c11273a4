import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { navigate, navigationRef } from '@/signals/navigation';
import { getTabState } from '@/signals/pages';
import { selectLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Restores the tabs, with the open page of each. Only the menu begins at its first page: with pages
 * of an earlier visit it would miss that it is left, and later that it is opened again.
 */
const restoreTabState = (state: State): void => {
  const tabs = getTabState();
  const menu = tabs?.routes.find(({ name }) => name === 'SideMenuTab');
  const pages = menu?.state;
  const closed = pages && { ...pages, index: 0, routes: pages.routes.slice(0, 1) };
  const routes = state.routes.map((route) =>
    route.name === menu?.name ? { ...menu, state: closed } : route,
  );
  navigationRef.dispatch({
    ...CommonActions.reset({ ...state, routes } as State),
    target: tabs?.key,
  });
};

/** Returns to the page where the side menu was opened. */
export const closeSideMenu = (): void => {
  const stateBefore = selectLastStateBeforeSideMenu(store.getState());
  if (stateBefore) {
    restoreTabState(stateBefore);
  } else if (navigationRef.canGoBack()) {
    navigationRef.goBack();
  } else {
    // If the app was opened in the menu, there is no page to return to.
    navigate('Home', { screen: 'DiscoverTab' });
  }
};
