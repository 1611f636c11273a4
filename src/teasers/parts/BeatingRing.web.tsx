import { useEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { BEAT_MS, BEAT_SCALE, type BeatingRingProps } from './beat';

/** For what lies on the ring: Safari draws the animated ring above everything without a layer. */
export const aboveRing = { willChange: 'transform' } as ViewStyle;

/** Animated by the browser itself, because a script would keep a slow phone busy. */
export const BeatingRing = ({ isBeating, style }: BeatingRingProps) => {
  const ring = useRef<View>(null);
  useEffect(() => {
    if (!isBeating) return undefined;
    const element = ring.current as unknown as HTMLElement;
    const beat = element.animate(
      { transform: ['scale(1)', `scale(${BEAT_SCALE})`, 'scale(1)'] },
      { duration: BEAT_MS, iterations: Infinity, easing: 'ease-in-out' },
    );
    return () => beat.cancel();
  }, [isBeating]);
  return <View ref={ring} style={style} />;
};
