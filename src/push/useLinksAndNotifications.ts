import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { filter, firstValueFrom } from 'rxjs';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { type PushNotificationRecord } from '@/platform/push/types';
import { RouteObservable } from '@/signals/navigation';
import { type OpenWebPage } from './navigateToLinkedURL';

/** Most app starts have no link and no notification, so this code is loaded only if needed. */
const navigateToLinkedURL = async (link: string, openWebPage: OpenWebPage): Promise<void> =>
  (await import('./navigateToLinkedURL')).navigateToLinkedURL(link, openWebPage);

/** Some phones report the notification that started the app twice; the second one is ignored. */
let openedId: string | undefined;

const handleNotification = async (notification: PushNotificationRecord): Promise<void> => {
  if (notification.userInteraction) {
    if (notification.id === openedId) return;
    openedId = notification.id;
  }
  await (await import('./notifications')).handlePushNotification(notification);
};

/** Opens the link or notification that started the app. */
const handleInitialURL = async (openWebPage: OpenWebPage): Promise<void> => {
  // No page can open before the navigation is ready.
  await firstValueFrom(RouteObservable.pipe(filter(Boolean)));
  const [link, notification] = await Promise.all([
    links.takeLaunchLink(),
    push.takeLaunchNotification(),
  ]);
  if (link) await navigateToLinkedURL(link, openWebPage);
  else if (notification) await handleNotification(notification);
};

/** Handles links and notifications that start the app or arrive while it runs. */
export const useLinksAndNotifications = (openWebPage: OpenWebPage): void => {
  useEffect(() => {
    voidPromise(handleInitialURL(openWebPage));
    const subscriptions = [
      links.subscribe((link) => voidPromise(navigateToLinkedURL(link, openWebPage))),
      push.subscribe((notification) => voidPromise(handleNotification(notification))),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [openWebPage]);
};
