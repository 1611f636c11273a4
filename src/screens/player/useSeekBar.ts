import { handleError } from '@radio/toolkit';
import { useEffect } from 'react';
import { deviceFacts } from '@/platform/deviceFacts';
import { seekToTime, togglePlay } from '@/player/playing/facade';
import { useCurrentTrack, usePlayerProgress, useTrackState } from '@/player/hooks';
import { CurrentTrackObservable, PlayerDelay$, PlayerProgress$ } from '@/player/subjects';
import { clock } from '@/signals/clock';
import { useObservable, useObservableValue } from '@/signals/useObservable';
import { getClockLabel } from './seekFraction';
import {
  beginDrag,
  cancelDrag,
  Drag$,
  moveThumb,
  releaseThumb,
  SeekbarProgressObservable,
} from './seekbarProgress';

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
  const value = useObservable(SeekbarProgressObservable);
  const isHeld = useObservableValue(Drag$, (drag) => drag?.isHeld === true);
  const isShown = isSeekable && duration >= 1;
  // In a delayed stream the position stays the same, but its time of day changes.
  const streamTime = useObservableValue(clock, (now) =>
    isStream ? getClockLabel(value, duration, now) : '',
  );

  // The bar disappears when the audio ends. A phone then no longer reports the finger on it.
  useEffect(() => (isShown ? cancelDrag : undefined), [isShown]);

  return {
    value,
    duration,
    isStream,
    isBubbleVisible: isHeld && !isStream,
    isShown,
    isDisabled: isLiveStream && !isPlaying,
    streamTime,
    handleSlidingStart: beginDrag,
    handleValueChange: moveThumb,
    handleSlidingComplete: (target: number): void => {
      releaseThumb(seekTo(target, isStream, isLiveStream)).catch((error: unknown) =>
        handleError(error, { topic: 'SeekBar:onSlidingComplete' }),
      );
    },
    handleSlidingCancel: cancelDrag,
  };
};
