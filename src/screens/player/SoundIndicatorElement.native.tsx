import { useEffect } from 'react';
import {
  Animated,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { makeRise, makeSink, type BarMove } from './barMoves';

type Props = { width: number; height: number; color: string };

export const SoundIndicatorElement = ({ width, height, color }: Props) => {
  const offset = useSharedValue(height);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const move = ({ offset: target, duration }: BarMove, next: () => void): void => {
      offset.set(withTiming(target, { duration }));
      timer = setTimeout(next, duration);
    };
    const rise = (): void => move(makeRise(height), sink);
    const sink = (): void => move(makeSink(height), rise);
    rise();
    return () => {
      clearTimeout(timer);
      cancelAnimation(offset);
    };
  }, [height, offset]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return <Animated.View style={[{ width, height, backgroundColor: color }, style]} />;
};
