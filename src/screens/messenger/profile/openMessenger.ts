import { StackActions } from '@react-navigation/native';
import { navigate } from '@/signals/navigation';
import { openInTab } from '@/signals/pages';

type Pages = {
  getState: () => { routeNames: string[] } | undefined;
  dispatch: (action: ReturnType<typeof StackActions.replace>) => void;
};

const CHAT = 'QuasslMessenger';

/** Leads back to the page that has opened the profile, or else to the conversation. */
export const openMessenger = (navigation: Pages, backTo = CHAT, backToParams = {}): void => {
  if (navigation.getState()?.routeNames.includes(backTo))
    navigation.dispatch(StackActions.replace(backTo, backToParams));
  else openInTab('MessengerTab', () => navigate('Home', { screen: 'MessengerTab' }));
};
