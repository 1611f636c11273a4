/*
 * Takes over the drawing that `getOpening` returns and reports its end through
 * `onAnimationFinish`. Without one, the children are shown and the end is reported right away by a
 * timer.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getOpening } from './opening.web';
import type { AnimationPlayerProps } from './types';

export type { AnimationFile } from './types';

/** Moves the animation that already plays in the page into the app, without restarting it. */
export const AnimationPlayer = (props: AnimationPlayerProps) => {
  const { onAnimationFinish, isHurried, children } = props;
  const place = useRef<View>(null);
  const finish = useEffectEvent(onAnimationFinish);
  const opening = getOpening();

  // A layout effect runs before the next paint, so the drawing moves without a visible gap.
  useLayoutEffect(() => {
    if (!opening) {
      // If the animation hasn't started by now, it is skipped.
      const timer = setTimeout(() => finish());
      return () => clearTimeout(timer);
    }
    const { drawing } = opening;
    // Must be read before `append` changes the parent. A drawing that has already left the body
    // was shown before, so it is replayed.
    const isFirst = drawing.parentNode === document.body;
    (place.current as unknown as HTMLElement).append(drawing);
    if (!isFirst) opening.replay();
    opening.onEnd = () => finish();
    // Covers an end that came before `onEnd` was set.
    if (opening.isOver) finish();
    return () => {
      opening.onEnd = undefined;
    };
  }, [opening]);

  useEffect(() => {
    if (isHurried) opening?.hurry();
  }, [opening, isHurried]);

  return (
    <View ref={place} style={styles.fill}>
      {opening ? null : children}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, overflow: 'hidden' } });
