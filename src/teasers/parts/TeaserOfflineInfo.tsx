import { useNavigation } from '@react-navigation/native';
import { lazily } from '@/components/lazily';
import { type OfflineInfoProps } from './OfflineButton';

const LazyOfflineButton = lazily<OfflineInfoProps>(
  async () => (await import('./OfflineButton')).OfflineButton,
  () => null,
);

/**
 * Downloads an audio, and shows its size. Only drawn where the listener manages downloads: in the
 * stack with the saved audios.
 */
export const TeaserOfflineInfo = (props: OfflineInfoProps) => {
  const routes: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return routes.includes('AudioFav') ? <LazyOfflineButton {...props} /> : null;
};
