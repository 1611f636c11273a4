import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { navigate, navigationRef } from '@/signals/navigation';
import { getTabState } from '@/signals/pages';
import { selectLastStateBeforeSideMenu } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

type State = NavigationState | PartialState<NavigationState>;

/** Puts the tabs back as they were, with the page that was open in each. */
const restoreTabState = (state: State): void =>
  navigationRef.dispatch({ ...CommonActions.reset(state), target: getTabState()?.key });

/** Leads back to where the side menu was opened, whatever has been looked at inside it. */
export const closeSideMenu = (): void => {
  const stateBefore = selectLastStateBeforeSideMenu(store.getState());
  if (stateBefore) {
    restoreTabState(stateBefore);
  } else if (navigationRef.canGoBack()) {
    navigationRef.goBack();
  } else {
    // The app was opened in the menu itself: there is nothing to go back to.
    navigate('Home', { screen: 'DiscoverTab' });
  }
};
