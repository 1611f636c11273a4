/*
 * Reports the press to the list first, then pushes a new page even if another video's page is
 * already open, so going back returns there.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** Opens a video's page from its card. */
export const useOpenVideo = ({ item, onPressTeaser }: MediaTypeProviderProps): (() => void) => {
  const navigation = useNavigation();
  return () => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.dispatch(StackActions.push('VideoDetail', { itemUUID: item.uuid }));
  };
};
