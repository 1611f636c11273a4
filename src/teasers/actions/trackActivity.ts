import { debounceTime, defer, distinctUntilChanged, map, merge, of, share } from 'rxjs';
import { CurrentTrackObservable, PlayerIsLoadingObservable, PlayerState$ } from '@/player/subjects';
import { useLatest } from '@/signals/useObservable';

type TrackActivity = { isLoading: boolean; isPlaying: boolean };

/** During a start the player's state changes quickly; states shorter than this are not shown. */
const QUIET_MS = 300;

const isSame = (a: TrackActivity, b: TrackActivity): boolean =>
  a.isLoading === b.isLoading && a.isPlaying === b.isPlaying;

const read = (trackId: string): TrackActivity => {
  const isCurrent = CurrentTrackObservable.value?.id === trackId;
  const { isLoading, isPlaying } = PlayerState$.value;
  return {
    isLoading: isCurrent && (PlayerIsLoadingObservable.value || isLoading),
    isPlaying: isCurrent && isPlaying,
  };
};

/** One subscription for all cards, because long pages mount many of them during scrolling. */
const changes$ = merge(CurrentTrackObservable, PlayerIsLoadingObservable, PlayerState$).pipe(
  share(),
);

const activity$ = (trackId: string) =>
  merge(
    defer(() => of(read(trackId))),
    changes$.pipe(
      map(() => read(trackId)),
      distinctUntilChanged(isSame),
      debounceTime(QUIET_MS),
    ),
  );

/**
 * Whether a track in a long list is playing or loading. `useTrackState` also includes the delay, so
 * it would re-render every card as time passes.
 */
export const useTrackActivity = (trackId: string): TrackActivity => {
  // Reads the state at once, so that a card is right from its first frame.
  return useLatest(() => activity$(trackId), read(trackId), trackId);
};
