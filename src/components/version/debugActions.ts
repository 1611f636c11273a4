/*
 * Builds the entries of a developers' action sheet. Entries that lead to a screen close the menu
 * before they navigate. The two asynchronous ones don't call closeMenu and hand their promise to
 * voidPromise under a common topic.
 */
import { voidPromise } from '@radio/toolkit';
import { type ActionSheetAction } from '@/components/sheets/ActionSheetGroup';
import { forceEbboUpdate } from '@/config/loader';
import { clipboard } from '@/platform/clipboard';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import { navigate } from '@/signals/navigation';
import { selectSubscriptions } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';

const topic = 'VersionInfo:debugMenu';

const reloadConfiguration = async (): Promise<void> => {
  // The restart waits until the update has finished; if the update rejects, the app isn't
  // restarted.
  await forceEbboUpdate();
  await restartApp();
};

const copyPushToken = async (): Promise<void> => {
  // Read at the moment of the press, not when the menu is built, so a token that reached the store
  // in between is found.
  const { token } = selectSubscriptions(store.getState()).pushToken;
  if (!token) {
    dialogs.alert('pushToken not copied', 'No token available');
    return;
  }
  await clipboard.setText(token);
  dialogs.alert('pushToken copied', `Push UUID:\n\n${token}\n\nhas been copied to clipboard`);
};

/** The actions of the developers' menu. */
export const getDebugActions = (closeMenu: () => void): ActionSheetAction[] => {
  const open = (route: 'Developer' | 'FeatureFlags' | 'MyDevice') => (): void => {
    closeMenu();
    navigate(route);
  };
  return [
    {
      id: 'first',
      label: 'Reload Ebbo Config',
      handle: () => voidPromise(reloadConfiguration(), { topic }),
    },
    { id: 'developerScreen', label: 'Developer Screen', handle: open('Developer') },
    { id: 'featureFlagScreen', label: 'Feature Flags', handle: open('FeatureFlags') },
    { id: 'myDeviceScreen', label: 'MyDevice Screen', handle: open('MyDevice') },
    {
      id: 'pushtoken',
      label: 'Copy push token',
      handle: () => voidPromise(copyPushToken(), { topic }),
    },
  ];
};
