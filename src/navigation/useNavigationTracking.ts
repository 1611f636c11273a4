import { type Route } from '@react-navigation/native';
import { useRef } from 'react';
import { filter, pairwise } from 'rxjs';
import { useListedStream } from '@/player/radio/streams';
import { navigationRef, RouteObservable } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { whenArrived } from '@/signals/pages';
import { useObservableEffect } from '@/signals/useObservable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedPlaylist, setSelectedPlaylistDayDiff } from '@/store/slices/tempSlice';
import { trackNavigationChange } from '@/tracking/navigation';

/** A day of the played tracks, such as "Playlist-0". The page around the days isn't counted. */
const PLAYLIST_DAY = /^Playlist(-\d+)$/;

type CurrentRoute = Route<string>;

/** Once the days are drawn, a copy replaces the app's first route, which may lack a key so far. */
const isSameDay = (route: CurrentRoute, previous?: CurrentRoute): boolean =>
  route.name === previous?.name && (!previous.key || route.key === previous.key);

const getCurrentRoute = (): CurrentRoute | undefined => navigationRef.current?.getCurrentRoute();

/** The introduction has closed. */
const uncovered$ = OnboardingObservable.pipe(
  pairwise(),
  filter(([wasCovered, isCovered]) => wasCovered && !isCovered),
);

/** The name of the stream whose played tracks are shown. */
const usePlaylistStation = (): string =>
  useListedStream(useAppSelector(selectSelectedPlaylist))?.name ?? '';

/** The returned function publishes the current page, and reports it if it is new. */
export const useNavigationTracking = (): (() => void) => {
  const dispatch = useAppDispatch();
  const playlistStation = usePlaylistStation();
  const remembered = useRef<CurrentRoute | undefined>(undefined);
  const cancel = useRef<(() => void) | undefined>(undefined);

  const report = (route: CurrentRoute, previous?: CurrentRoute): void => {
    const dayDiff = PLAYLIST_DAY.exec(route.name)?.[1];
    if (dayDiff) {
      if (!isSameDay(route, previous)) {
        trackNavigationChange(route, { playlistStation, dayDiff });
      }
      dispatch(setSelectedPlaylistDayDiff(dayDiff));
    } else if (route.key !== previous?.key && !route.name.startsWith('Playlist')) {
      trackNavigationChange(route, undefined, previous);
    }
  };

  const handleRoute = (): void => {
    const route = getCurrentRoute();
    RouteObservable.next(route ?? null);
    cancel.current?.();
    cancel.current = whenArrived(() => {
      const previous = remembered.current;
      remembered.current = route;
      if (route) report(route, previous);
    });
  };

  useObservableEffect(uncovered$, () => {
    const route = getCurrentRoute();
    if (route) report(route);
  });

  return handleRoute;
};
