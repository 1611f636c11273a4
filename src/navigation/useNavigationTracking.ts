import { type Route } from '@react-navigation/native';
import { useRef } from 'react';
import { filter, pairwise } from 'rxjs';
import { useListedStream } from '@/player/radio/streams';
import { navigationRef, RouteObservable } from '@/signals/navigation';
import { OnboardingObservable } from '@/signals/onboarding';
import { useEmissions } from '@/signals/useSubject';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedPlaylist, setSelectedPlaylistDayDiff } from '@/store/slices/tempSlice';
import { trackNavigationChange } from '@/tracking/navigation';

const PLAYLIST = 'Playlist';

type CurrentRoute = Route<string>;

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

  const report = (route: CurrentRoute, previous?: CurrentRoute): void => {
    if (route.name.startsWith(PLAYLIST)) {
      const dayDiff = route.name.slice(PLAYLIST.length) || '0';
      // The page's own route is current until its days are mounted, and has counted as today's.
      const hasCounted = dayDiff === '-0' && /^Playlist(?!-)/.test(previous?.name ?? '');
      if (route !== previous && !hasCounted) {
        trackNavigationChange(route, { playlistStation, dayDiff });
      }
      dispatch(setSelectedPlaylistDayDiff(dayDiff));
    } else if (route.key !== previous?.key) {
      trackNavigationChange(route, undefined, previous);
    }
  };

  const handleRoute = (): void => {
    const route = getCurrentRoute();
    const previous = remembered.current;
    remembered.current = route;
    RouteObservable.next(route ?? null);
    if (route) report(route, previous);
  };

  useEmissions(uncovered$, () => {
    const route = getCurrentRoute();
    if (route) report(route);
  });

  return handleRoute;
};
