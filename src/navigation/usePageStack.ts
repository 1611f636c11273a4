import { type InitialState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { pageStack } from '@/platform/pageStack';
import { navigationRef } from '@/signals/navigation';

/** Removes the parameters of route groups, which would open the group's first page again. */
const withoutWaysIn = (pages: InitialState): InitialState => ({
  ...pages,
  routes: pages.routes.map((route) =>
    route.state ? { ...route, params: undefined, state: withoutWaysIn(route.state) } : route,
  ),
});

const readPages = (): InitialState | undefined => {
  // After a crash the navigation isn't ready, so the broken pages are not restored.
  const pages = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return pages && withoutWaysIn(pages);
};

/** The page history, also after a reload in the browser. */
export const usePageStack = (): InitialState | undefined => {
  const [pages] = useState(() => pageStack.restore() as InitialState | undefined);
  useEffect(() => {
    const subscription = pageStack.keep(readPages);
    return () => subscription.remove();
  }, []);
  return pages;
};
