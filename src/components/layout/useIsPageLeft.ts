import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/**
 * True on phones while another page covers this one. A phone freezes such a page, but whatever
 * moves on it goes on, and its sheets can't finish closing.
 */
export const useIsPageLeft = (): boolean => {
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
  return useSyncExternalStore(
    subscribe,
    () => Platform.OS !== 'web' && navigation?.isFocused() === false,
  );
};
