import { voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { filter, take } from 'rxjs';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { RouteObservable } from '@/signals/navigation';
import { openLink } from './links';
import { followLaunchNotification, followNotification } from './notifications';

/** Follows the links and notifications that open the app, or reach it while it runs. */
export const useWaysIn = (): void => {
  useEffect(() => {
    // Before there are pages none can be opened.
    const launch = RouteObservable.pipe(filter(Boolean), take(1)).subscribe(() =>
      voidPromise(followLaunchNotification()),
    );
    const subscriptions = [links.subscribe(openLink), push.subscribe(followNotification)];
    return () => {
      launch.unsubscribe();
      subscriptions.forEach((subscription) => subscription.remove());
    };
  }, []);
};
