import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  scheduleOnRN,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { PICTURE_MS } from './slideDuration';

type StoryTimerOptions = {
  /** Of the slide on screen. */
  index: number;
  duration: number;
  isRunning: boolean;
  /** The slides wait for the listener, each as if its time were over. */
  isManual: boolean;
  onEnd: () => void;
};

/**
 * Where the story is: 1.4 when 40 % of the second slide's time have passed. The value moves by
 * itself while the timer runs, and stands still otherwise.
 */
export const useStoryTimer = (options: StoryTimerOptions): SharedValue<number> => {
  const { index, duration, isRunning, isManual, onEnd } = options;
  const position = useSharedValue(0);
  const lastDuration = useRef(PICTURE_MS);
  const handleEnd = useEffectEvent((ended: number) => {
    // The listener may have moved on in this very moment.
    if (ended === index) onEnd();
  });

  useLayoutEffect(() => {
    position.set(isManual ? index + 1 : index);
  }, [index, isManual, position]);

  useEffect(() => {
    if (!isRunning || isManual) return undefined;
    if (duration > 0) lastDuration.current = duration;
    const end = index + 1;
    const finish = (): void => handleEnd(index);
    position.set(
      withTiming(
        end,
        {
          duration: lastDuration.current * (end - position.get()),
          easing: Easing.linear,
          // It is a clock, no movement.
          reduceMotion: ReduceMotion.Never,
        },
        (isFinished) => {
          if (isFinished) scheduleOnRN(finish);
        },
      ),
    );
    return () => cancelAnimation(position);
  }, [index, duration, isRunning, isManual, position]);

  return position;
};
