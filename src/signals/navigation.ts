import { createNavigationContainerRef, type Route } from '@react-navigation/native';
import { BehaviorSubject } from 'rxjs';
import { type RootStackParams } from './routes';

/** The one navigation container, for code outside the screens. */
export const navigationRef = createNavigationContainerRef<RootStackParams>();

type Navigate = (name: string, params: object | undefined, options: { pop: boolean }) => void;

/** Does nothing until the container is ready, because a delayed page change would be a surprise. */
export const navigate = <Name extends keyof RootStackParams>(
  name: Name,
  params?: RootStackParams[Name],
): void => {
  if (navigationRef.isReady()) {
    // With `pop`, a page above the tabs returns to the existing tabs instead of opening new ones.
    (navigationRef.navigate as Navigate)(name, params, { pop: true });
  }
};

/** Leaves the top page, unless it is the only one. */
export const goBack = (): void => {
  if (navigationRef.canGoBack()) navigationRef.goBack();
};

/** The innermost route on screen; null until the container is ready. */
export const RouteObservable = new BehaviorSubject<Route<string> | null>(null);

/**
 * For what opens only after loading: the returned function tells whether the listener is still on
 * the same page.
 */
export const watchPage = (): (() => boolean) => {
  const page = RouteObservable.value?.key;
  return () => RouteObservable.value?.key === page;
};

/** The first screen of a tab that was pressed while it was already open. */
export const TabPressTriggerObservable = new BehaviorSubject('');

/** The scroll position of the visible list; the header moves with it. */
export const ScrollViewContentOffsetY$ = new BehaviorSubject(0);
