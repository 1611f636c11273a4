import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getOpening } from './opening.web';
import type { AnimationPlayerProps } from './types';

export type { AnimationFile } from './types';

/** Takes over what plays in the page already: it goes on where it stands. */
export const AnimationPlayer = (props: AnimationPlayerProps) => {
  const { onAnimationFinish, isHurried, children } = props;
  const place = useRef<View>(null);
  const finish = useEffectEvent(onAnimationFinish);
  const opening = getOpening();

  useLayoutEffect(() => {
    if (!opening) {
      // An animation that is late is left out.
      const timer = setTimeout(() => finish());
      return () => clearTimeout(timer);
    }
    const { drawing } = opening;
    const isFirst = drawing.parentNode === document.body;
    (place.current as unknown as HTMLElement).append(drawing);
    if (!isFirst) opening.replay();
    opening.onEnd = () => finish();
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
