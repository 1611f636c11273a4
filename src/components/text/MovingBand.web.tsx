import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { type MovingBandProps, REST_MS } from './movingBandProps';

/**
 * Animated by the browser itself, because a script would keep a slow phone busy. Not by style rules:
 * each song title needs its own, and they would stay until the app is closed.
 */
export const MovingBand = ({ step, duration, state, style, children }: MovingBandProps) => {
  const band = useRef<View>(null);
  const motion = useRef<Animation>(undefined);
  const isResting = state === 'resting';
  useEffect(() => {
    if (isResting) return undefined;
    const element = band.current as unknown as HTMLElement | null;
    const total = REST_MS + duration;
    const toFrame = (points: number, offset: number): Keyframe => ({
      transform: `translateX(${-points}px)`,
      offset,
      easing: 'ease-in-out',
    });
    const frames = [toFrame(step, 0), toFrame(step, REST_MS / total), toFrame(2 * step, 1)];
    motion.current = element?.animate(frames, { duration: total, iterations: Infinity });
    return () => motion.current?.cancel();
  }, [step, duration, isResting]);
  useEffect(() => {
    if (state === 'held') motion.current?.pause();
  }, [step, duration, state]);
  return (
    <View ref={band} style={[style, { transform: [{ translateX: -step }] }]}>
      {children}
    </View>
  );
};
