import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { useModalContext } from '@/components/player/ModalContext';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useTheme } from '@/theme/theme';

const REVEAL_MS = 300;
/** A bright page must not make the player's texts hard to read. */
const REST_OPACITY = 0.6;
/**
 * Android only tints the page, so its texts would be visible between the player's. A browser blurs
 * the whole window again for every move of the sound bars, which costs more than all else.
 */
const hasBlur = Platform.OS === 'ios';

/**
 * Shows the blurred page behind the open player. During an animation a blur of the whole window
 * would cost half of all frames, so the background is plain until then.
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
