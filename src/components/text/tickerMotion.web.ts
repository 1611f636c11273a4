import { useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { REST_MS, type TickerMotion } from './tickerMotionTypes';

/** A plain view: an animated one would drop the browser's own animation. */
export const BandView = View;

const shift = (points: number) => ({ transform: `translateX(${-points}px)` });

/** Uses the browser's own animation, so that the band doesn't render the page at every frame. */
export const useTickerMotion = ({ step, duration, state }: TickerMotion): StyleProp<ViewStyle> => {
  const styles = useMemo(() => {
    const total = REST_MS + duration;
    const keyframes = {
      '0%': shift(step),
      [`${((100 * REST_MS) / total).toFixed(3)}%`]: shift(step),
      '100%': shift(2 * step),
    };
    return StyleSheet.create({
      rest: { transform: [{ translateX: -step }] },
      running: {
        animationKeyframes: keyframes,
        animationDuration: `${total}ms`,
        animationIterationCount: 'infinite',
        animationTimingFunction: 'ease-in-out',
      } as ViewStyle,
      held: { animationPlayState: 'paused' } as ViewStyle,
    });
  }, [step, duration]);
  return [styles.rest, state !== 'resting' && styles.running, state === 'held' && styles.held];
};
