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
  /** Index of the current slide. */
  index: number;
  duration: number;
  isRunning: boolean;
  /** True if slides only change when the listener asks; each then counts as finished. */
  isManual: boolean;
  onEnd: () => void;
};

/**
 * The position in the story: 1.4 means that 40 % of the second slide's time have passed. The value
 * is animated while the timer runs.
 */
export const useStoryTimer = (options: StoryTimerOptions): SharedValue<number> => {
  const { index, duration, isRunning, isManual, onEnd } = options;
  const position = useSharedValue(0);
  const durationValue = useRef(PICTURE_MS);
  /** Where the timer starts. Phones set an animated value later, so it can't be read right away. */
  const start = useRef(0);
  const handleEnd = useEffectEvent((ended: number) => {
    // The listener may have changed the slide at this very moment.
    if (ended === index) onEnd();
  });

  useLayoutEffect(() => {
    start.current = index;
    position.set(isManual ? index + 1 : index);
  }, [index, isManual, position]);

  useEffect(() => {
    if (!isRunning || isManual) return undefined;
    if (duration > 0) durationValue.current = duration;
    const end = index + 1;
    const finish = (): void => handleEnd(index);
    position.set(
      withTiming(
        end,
        {
          duration: durationValue.current * (end - start.current),
          easing: Easing.linear,
          // This is a timer, not a visible motion.
          reduceMotion: ReduceMotion.Never,
        },
        (isFinished) => {
          if (isFinished) scheduleOnRN(finish);
        },
      ),
    );
    return () => {
      // A paused slide goes on from here; another one has set its own start.
      if (Math.floor(start.current) === index) start.current = position.get();
      cancelAnimation(position);
    };
  }, [index, duration, isRunning, isManual, position]);

  return position;
};
