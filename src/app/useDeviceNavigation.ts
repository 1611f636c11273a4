import { useEffect } from 'react';
import { closeTopPage, openLink } from '@/navigation/deviceNavigation';
import { backButton } from '@/platform/backButton';
import { deviceFacts } from '@/platform/deviceFacts';
import { links } from '@/platform/links';

/** Phones tell the navigation of their back button and of links by themselves, browsers don't. */
export const useDeviceNavigation = (): void => {
  useEffect(() => {
    if (!deviceFacts.isBrowser) return undefined;
    const subscriptions = [backButton.subscribe(closeTopPage), links.subscribe(openLink)];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
};
