import { useNavigation } from '@react-navigation/native';
import { lazily } from '@/components/lazily';
import { type OfflineInfoProps } from './OfflineButton';

const LazyOfflineButton = lazily<OfflineInfoProps>(
  async () => (await import('./OfflineButton')).OfflineButton,
  () => null,
);

/**
 * Keeps an audio on the device, and tells how much room it takes. Only where the listener looks
 * after what is saved: on the pages of the stack that holds the remembered audios.
 */
export const TeaserOfflineInfo = (props: OfflineInfoProps) => {
  const routes: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return routes.includes('AudioFav') ? <LazyOfflineButton {...props} /> : null;
};
