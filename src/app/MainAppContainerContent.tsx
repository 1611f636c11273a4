import { Onboarding } from '@/components/introduction/Onboarding';
import { afterwards } from '@/components/lazily';
import { OfflineIndicator } from '@/components/notices/OfflineIndicator';
import { SnackBar } from '@/components/notices/SnackBar';
import { ModalContextProvider } from '@/components/player/ModalContext';
import { IsAppReadyObservable } from '@/components/splash/subjects';
import { Pages } from '@/navigation/Pages';
import { useLinksAndNotifications } from '@/push/useLinksAndNotifications';
import { DiscoverPublisherEventWrapper } from '@/rows/DiscoverPublisherEventWrapper';
import { useObservable } from '@/signals/useObservable';
import { screens } from './screens';
import { useAppEffects } from './useAppEffects';

const Overlays = afterwards(async () => (await import('./Overlays')).Overlays);

const openWebPage = async (url: string): Promise<void> =>
  (await import('@/components/links/openUrl')).openUrl(url);

/**
 * Comes with the first page, because later it would interrupt who already reads or presses there. It
 * is drawn while the splash fades out: together with the page it would delay the start.
 */
const Introduction = () => (useObservable(IsAppReadyObservable) ? <Onboarding /> : null);

/** The app's frame: all pages, and the overlays above them. */
export const MainAppContainerContent = () => {
  useAppEffects();
  useLinksAndNotifications(openWebPage);
  return (
    <>
      <ModalContextProvider>
        <Pages screens={screens} />
        <Introduction />
        {/* Not one of the overlays: their code may not come, and a press would stay without answer. */}
        <SnackBar duration={2000} isLowest />
        <Overlays />
      </ModalContextProvider>
      <DiscoverPublisherEventWrapper />
      <OfflineIndicator />
    </>
  );
};
