import { StackActions, useNavigation } from '@react-navigation/native';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** Leads from a video's card to its page. */
export const useOpenVideo = ({ item, onPressTeaser }: MediaTypeProviderProps): (() => void) => {
  const navigation = useNavigation();
  return () => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.dispatch(StackActions.push('VideoDetail', { itemUUID: item.uuid }));
  };
};
