import { type InitialState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { pageStack } from '@/platform/pageStack';
import { navigationRef } from '@/signals/navigation';

/** The parameters that once opened a group of pages would lead to its first one again. */
const withoutWaysIn = (pages: InitialState): InitialState => ({
  ...pages,
  routes: pages.routes.map((route) =>
    route.state ? { ...route, params: undefined, state: withoutWaysIn(route.state) } : route,
  ),
});

const readPages = (): InitialState | undefined => {
  // An app that has failed isn't ready: its pages must not come back with it.
  const pages = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return pages && withoutWaysIn(pages);
};

/** The way that the listener came, also when the browser has loaded the app anew. */
export const usePageStack = (): InitialState | undefined => {
  const [pages] = useState(() => pageStack.restore() as InitialState | undefined);
  useEffect(() => {
    const subscription = pageStack.keep(readPages);
    return () => subscription.remove();
  }, []);
  return pages;
};
