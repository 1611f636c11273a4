/*
 * Moves the sheet and its backdrop on phones with a single animated value from 0 to 1, which sets
 * both the backdrop's opacity and the sheet's offset. Value and driver are created once, so a new
 * height changes only the interpolation.
 */
import { useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { SETTLE_CURVE, type SheetDriver } from './sheetDriverTypes';

export const SheetView = Animated.View;

const settle = Easing.bezier(...SETTLE_CURVE);

export const useSheetDriver = (height: number) => {
  const windowHeight = useWindowDimensions().height;
  const [progress] = useState(() => new Animated.Value(0));
  const [driver] = useState((): SheetDriver => ({
    place: (value) => progress.setValue(value),
    move: (toValue, duration, onEnd) =>
      Animated.timing(progress, {
        toValue,
        duration,
        easing: settle,
        useNativeDriver: true,
      }).start(({ finished }) => {
        // `finished` is false when another animation or `place` interrupts this one.
        if (finished) onEnd?.();
      }),
    // Phones end a button's press when the drag begins.
    letGo: () => undefined,
  }));
  // At a height of 300, progress 0.5 puts the sheet 150 points down; before measuring, the
  // window's height keeps it out of view.
  const outputRange = [height || windowHeight, 0];
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange });
  return {
    driver,
    backdropProps: { style: { opacity: progress } },
    sheetProps: { style: { transform: [{ translateY }] } },
  };
};
