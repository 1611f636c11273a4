import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/**
 * True while another page covers this one. Whatever moves on it would go on and keep the device
 * busy.
 */
export const useIsPageCovered = (): boolean => {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscriptions = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() === false);
};

/** The same, but only on phones: they freeze a covered page, so its sheets can't finish closing. */
export const useIsPageLeft = (): boolean => useIsPageCovered() && Platform.OS !== 'web';
