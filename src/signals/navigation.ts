import { createNavigationContainerRef, type Route } from '@react-navigation/native';
import { BehaviorSubject } from 'rxjs';
import { type RootStackParams } from './routes';

/** The one navigation container, for code outside the screens. */
export const navigationRef = createNavigationContainerRef<RootStackParams>();

type Navigate = (name: string, params: object | undefined, options: { pop: boolean }) => void;

/** Dropped while the container isn't ready: nobody wants to be taken somewhere later. */
export const navigate = <Name extends keyof RootStackParams>(
  name: Name,
  params?: RootStackParams[Name],
): void => {
  if (navigationRef.isReady()) {
    // From a covering page the app's frame is the one below, not a second one on top.
    (navigationRef.navigate as Navigate)(name, params, { pop: true });
  }
};

/** The innermost route on screen; null until the container is ready. */
export const RouteObservable = new BehaviorSubject<Route<string> | null>(null);

/** Names the first screen of a tab that was pressed while it was on screen already. */
export const TabPressTriggerObservable = new BehaviorSubject('');

/** How far the list on screen is scrolled; the header follows it. */
export const ScrollViewContentOffsetY$ = new BehaviorSubject(0);
