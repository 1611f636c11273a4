import { type NavigationState, type PartialState } from '@react-navigation/native';
import { pageStack } from '@/platform/pageStack';
import { navigationRef } from '@/signals/navigation';

type Pages = PartialState<NavigationState>;
type Entry = { state: Pages };

/**
 * Removes the navigators' keys, which change with a reload, and the parameters of route groups,
 * which would open the group's first page again.
 */
const makeLasting = (pages: Pages): Pages => ({
  ...pages,
  key: undefined,
  stale: true,
  routes: pages.routes.map((route) =>
    route.state ? { ...route, params: undefined, state: makeLasting(route.state) } : route,
  ),
});

/** Where the navigation keeps the pages of the browser's history entries during a reload. */
export const pageStorage = {
  restore: pageStack.restore,
  keep: (read: () => Entry[]): void =>
    pageStack.keep(() =>
      // After a crash the navigation isn't ready, so the broken pages are not restored.
      navigationRef.isReady()
        ? read().map((entry) => ({ ...entry, state: makeLasting(entry.state) }))
        : undefined,
    ),
};
