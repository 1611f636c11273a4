import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { useAnimations, useScreenReader } from '@/components/a11y/screenReader';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { Header, type HeaderProps } from './Header';

type CollapsibleHeaderProps = HeaderProps & {
  collapsibleHeaderProgress: SharedValue<number>;
  scrollViewContentOffsetY: SharedValue<number>;
  onFocus: () => void;
};

/** After so long without movement the list rests, and the header doesn't stay half way. */
const REST_MS = 120;
const SETTLE_MS = 160;

const CollapsibleHeader = (props: CollapsibleHeaderProps) => {
  const { collapsibleHeaderProgress: progress, onFocus } = props;
  const { headerInset } = useHeaderInsets();
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: -progress.get() * headerInset }],
  }));
  return (
    <Animated.View pointerEvents="box-none" onFocus={onFocus} style={[styles.frame, style]}>
      <Header {...props} />
    </Animated.View>
  );
};

const clamp = (value: number): number => Math.min(1, Math.max(0, value));

/**
 * Gives the screen a header that leaves with the content and comes back on the way up. Returns the
 * scroll listener for the screen's list; none while nothing is to move by itself.
 */
export const useCollapsibleHeader = ():
  ((event: NativeSyntheticEvent<NativeScrollEvent>) => void) | undefined => {
  const navigation = useNavigation();
  const { headerInset } = useHeaderInsets();
  const isMotionAllowed = useAnimations();
  const isScreenReaderOn = useScreenReader();
  const isMoving = isMotionAllowed && !isScreenReaderOn;
  const offset = useSharedValue(0);
  const progress = useSharedValue(0);
  const lastOffset = useRef(0);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** A keyboard's focus finds its way into a header that has left: it comes back then. */
  const comeBack = useCallback(() => {
    clearTimeout(restTimer.current);
    progress.set(withTiming(0, { duration: SETTLE_MS }));
  }, [progress]);

  useLayoutEffect(() => {
    navigation.setOptions({
      header: (props: HeaderProps) => (
        <CollapsibleHeader
          {...props}
          collapsibleHeaderProgress={progress}
          scrollViewContentOffsetY={offset}
          onFocus={comeBack}
        />
      ),
    });
  }, [comeBack, navigation, offset, progress]);

  useFocusEffect(useCallback(() => progress.set(0), [progress]));
  useEffect(() => {
    if (!isMoving) progress.set(0);
  }, [isMoving, progress]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const handleScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const y = nativeEvent.contentOffset.y;
      const moved = Math.max(0, y) - Math.max(0, lastOffset.current);
      lastOffset.current = y;
      offset.set(y);
      progress.set(y <= 0 ? 0 : clamp(progress.get() + moved / headerInset));
      clearTimeout(restTimer.current);
      restTimer.current = setTimeout(() => {
        const value = progress.get();
        if (value > 0 && value < 1) {
          const isTop = lastOffset.current < headerInset;
          progress.set(withTiming(isTop ? 0 : Math.round(value), { duration: SETTLE_MS }));
        }
      }, REST_MS);
    },
    [headerInset, offset, progress],
  );
  return isMoving ? handleScroll : undefined;
};

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
});
