import { handleError } from '@radio/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  BehaviorSubject,
  combineLatest,
  debounceTime,
  distinctUntilChanged,
  filter,
  map,
  NEVER,
  type Observable,
  switchMap,
} from 'rxjs';
import { SeekbarProgressObservable } from './seekbarProgress';
import { deviceFacts } from '@/platform/deviceFacts';
import { seekToTime, togglePlay } from '@/player/playing/facade';
import { useCurrentTrack, usePlayerProgress, useTrackState } from '@/player/hooks';
import { getPlace } from '@/player/playing/history';
import {
  CurrentTrackObservable,
  PlayerDelay$,
  PlayerProgress$,
  PlayerState$,
} from '@/player/subjects';
import { clock } from '@/signals/clock';
import { useObservableEffect, useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectLastPlayedTrackHistory } from '@/store/slices/playerHistorySlice';
import { getClockLabel, isUsable, toFraction } from './seekFraction';

/** True from the first touch until the player has followed. Its reports are ignored until then. */
const isSliding$ = new BehaviorSubject(false);

/** Where the thumb was released. It stays there until the player's second report. */
let released: number | null = null;

/** For a jump that follows a drag, so that the thumb goes on with the player. */
export const forgetDrag = (): void => {
  released = null;
};

const QUIET_MS = 200;

const playerFraction$: Observable<number> = combineLatest({
  track: CurrentTrackObservable,
  progress: PlayerProgress$,
  delay: PlayerDelay$,
  state: PlayerState$,
}).pipe(
  map(({ progress, ...report }) => ({ ...report, ...progress })),
  filter(isUsable),
  map(toFraction),
  distinctUntilChanged(),
  debounceTime(QUIET_MS),
);

/** Begins anew after each drag, so that a short one is followed by a report as well. */
const fraction$ = isSliding$.pipe(switchMap((isSliding) => (isSliding ? NEVER : playerFraction$)));

/** Seeks to the position where the thumb was released. */
const seekTo = async (value: number, isStream: boolean, isLiveStream: boolean): Promise<void> => {
  const track = CurrentTrackObservable.value;
  const freshStart = { forceStart: true, resetTrack: true };
  if (value === 1 && isStream && track) {
    await togglePlay(track, freshStart);
    return;
  }
  const { duration } = PlayerProgress$.value;
  const position = Math.floor(duration * value);
  // Shows the new position everywhere at once, because the player reports it later.
  PlayerProgress$.next({ ...PlayerProgress$.value, position });
  if (deviceFacts.os === 'ios' && isLiveStream) {
    // Without a position the stream would start at live.
    await togglePlay(track, { ...freshStart, position: Math.max(position, 1) });
    PlayerDelay$.next(duration - position);
  } else {
    await seekToTime(position);
  }
};

export const useSeekBar = () => {
  const { isStream, isLiveStream, isSeekable } = useCurrentTrack();
  const { isPlaying } = useTrackState();
  const { duration } = usePlayerProgress();
  const place = getPlace(useAppSelector(selectLastPlayedTrackHistory));
  const heard = place.duration > 0 ? place.position / place.duration : 0;
  const [value, setValue] = useState(heard);
  const [isHeld, setHeld] = useState(false);
  /** The latest drag, and where the thumb was before it. */
  const drag = useRef({ from: heard });
  const isShown = isSeekable && duration >= 1;
  // In a delayed stream the position stays the same, but its time of day changes.
  const streamTime = useObservableValue(clock, (now) =>
    isStream ? getClockLabel(value, duration, now) : '',
  );

  useEffect(() => SeekbarProgressObservable.next(value), [value]);

  useObservableEffect(fraction$, (fraction) => {
    // An audio that was dragged to its end is at its beginning again by now.
    const next = fraction === 0 ? 0 : (released ?? fraction);
    forgetDrag();
    setValue(next);
  });
  useEffect(
    () => () => {
      forgetDrag();
      // If the bar disappears during a drag, all other seek bars would stop updating.
      isSliding$.next(false);
    },
    [],
  );

  const takeHistory = useEffectEvent((progress: number) => {
    if (!isSliding$.value && progress !== 0 && !isStream) setValue(progress);
  });
  useEffect(() => takeHistory(heard), [heard]);

  const handleSlidingComplete = (target: number): void => {
    const own = drag.current;
    setHeld(false);
    seekTo(target, isStream, isLiveStream)
      .catch((error: unknown) => handleError(error, { topic: 'SeekBar:onSlidingComplete' }))
      .finally(() => {
        // On a slow connection the listener may already be dragging the thumb again.
        if (own === drag.current) isSliding$.next(false);
      });
  };

  const handleSlidingCancel = (): void => {
    setHeld(false);
    forgetDrag();
    setValue(drag.current.from);
    isSliding$.next(false);
  };

  // The bar disappears when the audio ends. A phone then no longer reports the finger on it.
  const endLostDrag = useEffectEvent(() => {
    if (isHeld) handleSlidingCancel();
  });
  useEffect(() => {
    if (!isShown) endLostDrag();
  }, [isShown]);

  return {
    value,
    duration,
    isStream,
    isBubbleVisible: isHeld && !isStream,
    isShown,
    isDisabled: isLiveStream && !isPlaying,
    streamTime,
    handleSlidingStart: () => {
      drag.current = { from: value };
      isSliding$.next(true);
      setHeld(true);
    },
    handleValueChange: (next: number) => {
      released = next;
      setValue(next);
    },
    handleSlidingComplete,
    handleSlidingCancel,
  };
};
