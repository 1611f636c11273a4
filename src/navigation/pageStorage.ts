import { type NavigationState, type PartialState } from '@react-navigation/native';
import { pageStack } from '@/platform/pageStack';
import { navigationRef } from '@/signals/navigation';

type Pages = PartialState<NavigationState>;
type Entry = { state: Pages };

/** The parameters that tell a route group which page to open. */
const FIRST_PAGE = ['screen', 'params', 'state', 'path', 'initial', 'pop'];

const withoutFirstPage = (params: object = {}): object =>
  Object.fromEntries(Object.entries(params).filter(([name]) => !FIRST_PAGE.includes(name)));

/**
 * Removes the navigators' keys, which change with a reload, and what would open the first page of a
 * route group again. The group's other parameters stay, such as the stream of the played tracks, but
 * not in a hidden tab: who opens that one again expects the station's own list.
 */
const makeLasting = (pages: Pages, isInOpenTab = true): Pages => ({
  ...pages,
  key: undefined,
  stale: true,
  routes: pages.routes.map((route, index) => {
    if (!route.state) return route;
    const isOpen = isInOpenTab && (pages.type !== 'tab' || index === pages.index);
    const params = isOpen ? withoutFirstPage(route.params) : undefined;
    return { ...route, params, state: makeLasting(route.state, isOpen) };
  }),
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
