import { Onboarding } from '@/components/introduction/Onboarding';
import { afterwards } from '@/components/lazily';
import { OfflineIndicator } from '@/components/notices/OfflineIndicator';
import { ModalContextProvider } from '@/components/player/ModalContext';
import { Pages } from '@/navigation/Pages';
import { useLinksAndNotifications } from '@/push/useLinksAndNotifications';
import { DiscoverPublisherEventWrapper } from '@/rows/DiscoverPublisherEventWrapper';
import { screens } from './screens';
import { useAppEffects } from './useAppEffects';

const Overlays = afterwards(async () => (await import('./Overlays')).Overlays);

const openWebPage = async (url: string): Promise<void> =>
  (await import('@/components/links/openUrl')).openUrl(url);

/** The app's frame: all pages, and the overlays above them. */
export const MainAppContainerContent = () => {
  useAppEffects();
  useLinksAndNotifications(openWebPage);
  return (
    <>
      <ModalContextProvider>
        <Pages screens={screens} />
        {/* Comes with the first page: later it would interrupt who already reads or presses there. */}
        <Onboarding />
        <Overlays />
      </ModalContextProvider>
      <DiscoverPublisherEventWrapper />
      <OfflineIndicator />
    </>
  );
};
