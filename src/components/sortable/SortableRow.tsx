import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { useDrag } from './drag';

type SortableRowProps = {
  children: ReactNode;
  /** The row's place, as the distance from the top of the list. */
  top: number;
  height: number;
  isLifted: boolean;
  onLift: () => void;
  /**
   * Called with the row's distance from the top, and the finger's from where it began. Returns how
   * far the list has scrolled under the row.
   */
  onCarry: (top: number, distance: number) => number;
  onDrop: () => void;
};

const SETTLE_MS = 180;
const LIFTED_SIZE = 1.03;

/** Follows the finger while dragged, and otherwise animates to its place. */
export const SortableRow = (props: SortableRowProps) => {
  const { children, top, height, isLifted, onLift, onCarry, onDrop } = props;
  const isMoving = useAnimations();
  const [y] = useState(() => new Animated.Value(top));
  const place = useRef({ origin: top, distance: 0 });

  useEffect(() => {
    if (isLifted) return undefined;
    const duration = isMoving ? SETTLE_MS : 0;
    const motion = Animated.timing(y, {
      toValue: top,
      duration,
      useNativeDriver: Platform.OS !== 'web',
    });
    motion.start();
    return () => motion.stop();
  }, [isLifted, isMoving, top, y]);

  const carry = (): void => {
    const { origin, distance } = place.current;
    place.current.origin += onCarry(origin + distance, distance);
    y.setValue(place.current.origin + distance);
  };
  const carryOn = useEffectEvent(carry);
  useEffect(() => {
    if (!isLifted) return undefined;
    // At the list's edge a finger may rest, and the list still scrolls on.
    const follow = (): void => {
      carryOn();
      frame = requestAnimationFrame(follow);
    };
    let frame = requestAnimationFrame(follow);
    return () => cancelAnimationFrame(frame);
  }, [isLifted]);

  const { dragRef, dragProps } = useDrag({
    onLift: () => {
      place.current = { origin: top, distance: 0 };
      onLift();
    },
    onMove: (distance) => {
      place.current.distance = distance;
      carry();
    },
    onDrop,
  });

  const scale = isLifted && isMoving ? LIFTED_SIZE : 1;
  return (
    <Animated.View
      {...dragProps}
      ref={dragRef}
      testID={isLifted ? 'lifted-row' : undefined}
      style={[
        styles.row,
        { height, transform: [{ translateY: y }, { scale }] },
        isLifted ? styles.lifted : null,
      ]}
    >
      {children}
    </Animated.View>
  );
};

const browserStyle = Platform.select<object>({
  web: { userSelect: 'none', WebkitTouchCallout: 'none' },
});

const styles = StyleSheet.create({
  row: { position: 'absolute', top: 0, left: 0, right: 0, ...browserStyle },
  lifted: { zIndex: 1 },
});
