import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { navigate, navigationRef } from '@/signals/navigation';
import { getTabState } from '@/signals/pages';
import { selectLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

type State = NavigationState | PartialState<NavigationState>;

/** Restores the tabs, with the open page of each. */
const restoreTabState = (state: State): void =>
  navigationRef.dispatch({ ...CommonActions.reset(state), target: getTabState()?.key });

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
