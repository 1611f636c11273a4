import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { useModalContext } from '@/components/player/ModalContext';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useTheme } from '@/theme/theme';

const REVEAL_MS = 300;
/** A bright page must not outshine the player's texts. */
const REST_OPACITY = 0.6;
/** Android only tints what lies beneath: the page's texts would stand among the player's. */
const hasBlur = Platform.OS !== 'android';

/**
 * The page shines blurred through the resting player. A blur over the whole window costs half of
 * all frames while it moves, so until then the ground is plain.
 */
export const PlayerGround = ({ isOpen }: { isOpen: boolean }) => {
  const { modalValueRef } = useModalContext();
  const { appBackground } = useTheme().colors;
  const cover = useSharedValue(1);
  useEffect(() => {
    cover.set(isOpen && hasBlur ? withTiming(REST_OPACITY, { duration: REVEAL_MS }) : 1);
  }, [cover, isOpen]);
  const blurStyle = useAnimatedStyle(() => ({
    display: modalValueRef.get() === 0 ? 'flex' : 'none',
  }));
  const plainStyle = useAnimatedStyle(() => ({
    opacity: modalValueRef.get() === 0 ? cover.get() : 1,
  }));
  return (
    <>
      {hasBlur ? (
        <Animated.View style={[StyleSheet.absoluteFill, blurStyle]}>
          <BackgroundBlurView />
        </Animated.View>
      ) : null}
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: appBackground }, plainStyle]}
      />
    </>
  );
};
