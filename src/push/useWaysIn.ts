import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { filter, firstValueFrom } from 'rxjs';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { type PushNotificationRecord } from '@/platform/push/types';
import { RouteObservable } from '@/signals/navigation';
import { type OpenWebPage } from './followLink';

/** Most starts have neither link nor notification: their code comes when there is one. */
const followLink = async (link: string, openWebPage: OpenWebPage): Promise<void> =>
  (await import('./followLink')).followLink(link, openWebPage);

/** A phone may hand over the tap that started the app a second time, as one in the running app. */
let openedId: string | undefined;

const handleNotification = async (notification: PushNotificationRecord): Promise<void> => {
  if (notification.userInteraction) {
    if (notification.id === openedId) return;
    openedId = notification.id;
  }
  await (await import('./notifications')).handlePushNotification(notification);
};

/** Follows what has started the app, once in its life: whoever returns stays where they were. */
const handleLaunch = async (openWebPage: OpenWebPage): Promise<void> => {
  // Before there are pages none can be opened.
  await firstValueFrom(RouteObservable.pipe(filter(Boolean)));
  const [link, notification] = await Promise.all([
    links.takeLaunchLink(),
    push.takeLaunchNotification(),
  ]);
  if (link) await followLink(link, openWebPage);
  else if (notification) await handleNotification(notification);
};

/** Follows the links and notifications that open the app, or reach it while it runs. */
export const useWaysIn = (openWebPage: OpenWebPage): void => {
  useEffect(() => {
    voidPromise(handleLaunch(openWebPage));
    const subscriptions = [
      links.subscribe((link) => voidPromise(followLink(link, openWebPage))),
      push.subscribe((notification) => voidPromise(handleNotification(notification))),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [openWebPage]);
};
