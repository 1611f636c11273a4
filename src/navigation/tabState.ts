import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { navigate, navigationRef } from '@/signals/navigation';
import { getTabState } from '@/signals/pages';
import { selectLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Restores the tabs, with the open page of each. Pages left open in an earlier visit of the menu
 * don't come back: the menu would miss that it is left, and later that it is opened again.
 */
const restoreTabState = (state: State): void => {
  const tabs = getTabState();
  const menu = tabs?.routes.find(({ name }) => name === 'SideMenuTab');
  const routes = state.routes.map((route) => (route.name === menu?.name ? menu : route));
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
