import { debounceTime, defer, distinctUntilChanged, map, merge, of, share } from 'rxjs';
import { activityChanges$, getActivity } from '@/player/subjects';
import type { TrackActivity } from '@/player/types';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { useLatest } from '@/signals/useObservable';

/** During a start the player's state changes quickly; states shorter than this are not shown. */
const QUIET_MS = 300;

/** One subscription for all cards, because long pages mount many of them during scrolling. */
const changes$ = activityChanges$.pipe(share());

const activity$ = (trackId: string) =>
  merge(
    defer(() => of(getActivity(trackId))),
    changes$.pipe(
      map(() => getActivity(trackId)),
      distinctUntilChanged<TrackActivity>(deepCompareProps),
      debounceTime(QUIET_MS),
    ),
  );

/**
 * Whether a track in a long list is playing or loading. `useTrackState` also includes the delay, so
 * it would re-render every card as time passes.
 */
export const useTrackActivity = (trackId: string): TrackActivity => {
  // Reads the state at once, so that a card is right from its first frame.
  return useLatest(() => activity$(trackId), getActivity(trackId), trackId);
};
