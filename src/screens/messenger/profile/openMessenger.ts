/*
 * Leaves the profile in one of two ways: a page that the current navigator knows by name replaces
 * it, otherwise the messenger tab is opened.
 */
import { StackActions } from '@react-navigation/native';
import { navigate } from '@/signals/navigation';
import { openInTab } from '@/signals/pages';

type Pages = {
  getState: () => { routeNames: string[] } | undefined;
  dispatch: (action: ReturnType<typeof StackActions.replace>) => void;
};

const CHAT = 'QuasslMessenger';

/** Returns to the page that opened the profile, or opens the chat. */
export const openMessenger = (navigation: Pages, backTo = CHAT, backToParams = {}): void => {
  // Without a navigation state the test fails too, so the tab is opened.
  if (navigation.getState()?.routeNames.includes(backTo))
    navigation.dispatch(StackActions.replace(backTo, backToParams));
  else openInTab('MessengerTab', () => navigate('Home', { screen: 'MessengerTab' }));
};
