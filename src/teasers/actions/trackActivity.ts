import { debounceTime, defer, distinctUntilChanged, map, merge, of, share } from 'rxjs';
import { CurrentTrackObservable, PlayerIsLoadingObservable, PlayerState$ } from '@/player/subjects';
import { useLatest } from '@/signals/useSubject';

type TrackActivity = { isLoading: boolean; isPlaying: boolean };

/** A start passes through states that are gone before anybody could read them. */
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

/** Followed once for all cards: long pages mount them while they are scrolled. */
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
 * Whether one of a list's many tracks plays or loads. The player's own `useTrackState` also tells
 * the delay, and so would draw every card anew while the time passes.
 */
export const useTrackActivity = (trackId: string): TrackActivity => {
  // A card that scrolls into view is right from its first frame on.
  return useLatest(() => activity$(trackId), read(trackId), trackId);
};
