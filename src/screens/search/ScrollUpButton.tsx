/*
 * Lays a pill over the bottom of a list and fades it in and out as `isShown` changes. It stays
 * mounted while invisible, because otherwise it couldn't fade out. For that time it must be closed
 * off in three ways: to screen readers, to touches and to keyboard focus.
 */
import { useEffect } from 'react';
import { useAnimations } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { selectSearchScreenTexts } from '@/config/screenSelectors';
import { Animated, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { PillButton } from './PillButton';

const FADE_MS = 200;

/** Scrolls a long list back to its top; lies above the player. */
export const ScrollUpButton = ({ isShown, onPress }: { isShown: boolean; onPress: () => void }) => {
  const { scrollUpButton } = useAppSelector(selectSearchScreenTexts);
  const isMotionAllowed = useAnimations();
  const opacity = useSharedValue(0);
  const styles = useThemedStyles(createStyles);
  useEffect(() => {
    // Without motion the duration is 0, so the opacity jumps to its end value on the same path.
    opacity.set(withTiming(isShown ? 1 : 0, { duration: isMotionAllowed ? FADE_MS : 0 }));
  }, [isMotionAllowed, isShown, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      {...getA11yHiddenProps(!isShown)}
      pointerEvents={isShown ? 'box-none' : 'none'}
      style={[styles.place, fade]}
    >
      <PillButton focusable={isShown} onPress={onPress} style={styles.button}>
        <CustomText.Bold style={styles.label}>{scrollUpButton}</CustomText.Bold>
      </PillButton>
    </Animated.View>
  );
};

/**
 * The place spans the full width to centre the pill. That is why it uses 'box-none' while shown:
 * touches beside the pill still reach the list. The bottom distance adds up the safe area, tab
 * bar, mini player and a margin, so the pill clears them all.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      place: {
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: insets.bottom + layout.mainTabBarHeight + layout.miniPlayerHeight + padding.medium,
        alignItems: 'center',
      },
      button: { boxShadow: '0 2px 10px rgba(0, 0, 0, 0.35)' },
      label: { color: colors.foreground, fontSize: calcFS(fonts.sizes.base) },
    },
  };
});
