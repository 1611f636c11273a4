import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { MaxiPlayerModalOpenObservable } from './maxiPlayer';
import { useObservable } from './useObservable';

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

/** The route around the tabs, to which the player belongs. */
const FRAME = 'Home';

/** True while nobody sees this page, because another one or the full player covers it. */
export const useIsPageHidden = (): boolean => {
  const isCovered = useIsPageCovered();
  const isPlayerOpen = useObservable(MaxiPlayerModalOpenObservable);
  const route = use(NavigationRouteContext);
  return isCovered || (isPlayerOpen && route !== undefined && route.name !== FRAME);
};
