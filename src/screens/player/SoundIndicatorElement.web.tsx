/*
 * Turns the random moves of makeDance into keyframes that the Web Animations API repeats without
 * end.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { makeDance } from './barMoves';

type Props = { width: number; height: number; color: string };

const makeKeyframes = (height: number) => {
  const moves = makeDance(height);
  const total = moves.reduce((sum, { duration }) => sum + duration, 0);
  // The parameter offset is a shift in pixels, the keyframe's offset a share of the total time.
  // Math.min catches rounding, as animate throws above 1.
  const toFrame = (offset: number, time: number): Keyframe => ({
    transform: `translateY(${offset}px)`,
    offset: Math.min(time / total, 1),
    easing: 'ease-in-out',
  });
  let time = 0;
  // Each frame marks the end of its move: durations 400 and 480 give 400/880 = 0.45, then 1.
  const frames = moves.map(({ offset, duration }) => toFrame(offset, (time += duration)));
  return { total, frames: [toFrame(height, 0), ...frames] };
};

/** Animated by the browser itself, because a script would keep a slow phone busy. */
export const SoundIndicatorElement = ({ width, height, color }: Props) => {
  const bar = useRef<View>(null);
  useEffect(() => {
    const { total, frames } = makeKeyframes(height);
    const element = bar.current as unknown as HTMLElement;
    const dance = element.animate(frames, { duration: total, iterations: Infinity });
    return () => dance.cancel();
  }, [height]);
  return <View ref={bar} style={{ width, height, backgroundColor: color }} />;
};
