import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { navigationRef } from '@/signals/navigation';

type State = NavigationState | PartialState<NavigationState>;

/** The state of the tabs, with the pages inside each; nothing before they have been drawn. */
export const getTabState = (): NavigationState | undefined => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const home = root?.routes.find(({ name }) => name === 'Home');
  return home?.state?.stale === false ? (home.state as NavigationState) : undefined;
};

/** Puts the tabs back as they were, with the page that was open in each. */
export const restoreTabState = (state: State): void =>
  navigationRef.dispatch({ ...CommonActions.reset(state), target: getTabState()?.key });
