import { useNavigation } from '@react-navigation/native';
import { OfflineButton, type OfflineInfoProps } from './OfflineButton';

/**
 * Downloads an audio, and shows its size. Only drawn where the listener manages downloads: in the
 * stack with the saved audios.
 */
export const TeaserOfflineInfo = (props: OfflineInfoProps) => {
  const routes: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return routes.includes('AudioFav') ? <OfflineButton {...props} /> : null;
};
