import { afterwards, lazily } from '@/components/lazily';
import { MiniPlayer } from '@/screens/player/MiniPlayer';
import { PlayerCurtain } from '@/screens/player/PlayerCurtain';
import { type ScreenTable } from '@/navigation/screenTable';
import { DiscoverStackNavigator } from '@/screens/discover/DiscoverStackNavigator';

/** What each route shows. */
export const screens: ScreenTable = {
  AudioDetail: lazily(
    async () => (await import('@/screens/programmes/AudioDetailScreen')).AudioDetailScreen,
  ),
  DiscoverTab: DiscoverStackNavigator,
  MiniPlayer,
  MaxiPlayerModal: afterwards(
    async () => (await import('@/screens/player/MaxiPlayerModal')).MaxiPlayerModal,
    PlayerCurtain,
  ),
  Overview: lazily(async () => (await import('@/screens/overview/OverviewScreen')).OverviewScreen),
  RelatedContent: lazily(async () => (await import('@/rows/RelatedContent')).RelatedContent),
};
