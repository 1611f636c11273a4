import { type ReactNode } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { deviceFacts } from '@/platform/deviceFacts';
import { markFrame } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useSwipe } from './swipe';

type SwipeDeleteProps = {
  children: ReactNode;
  /** The row closes after the returned promise has settled, if the row still exists. */
  onSwipe?: () => unknown;
  hideText?: boolean;
  /** Blocks swiping while another gesture moves the row. */
  isLocked?: boolean;
  /** How far the row must be moved to open, in points. */
  rightThreshold?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

const SwipeRow = (props: SwipeDeleteProps) => {
  const { children, onSwipe, hideText = false, isLocked = false } = props;
  const { rightThreshold, containerStyle } = props;
  const { width } = useWindowDimensions();
  const threshold = rightThreshold ?? width * (deviceFacts.isTablet() ? 0.2 : 0.4);
  const { x, panHandlers, handleLayout } = useSwipe({ onSwipe, threshold, isLocked });
  const styles = useThemedStyles(createStyles);
  // At rest the colour would be visible at the card's round corners.
  const opacity = x.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <View
      {...panHandlers}
      {...markFrame}
      onLayout={handleLayout}
      style={[styles.container, containerStyle]}
    >
      <Animated.View {...setNotAccessible()} style={[styles.panel, { opacity }]}>
        <View style={styles.action}>
          <IconFont name={ICON_FONT.BIN} style={styles.icon} />
          {hideText ? null : <CustomText.Bold style={styles.text}>Löschen</CustomText.Bold>}
        </View>
      </Animated.View>
      <Animated.View style={{ transform: [{ translateX: x }] }}>{children}</Animated.View>
    </View>
  );
};

/**
 * A row that the listener swipes to the left to delete it. Screen readers use that gesture
 * themselves, so the row doesn't move while one is on.
 */
export const SwipeDelete = (props: SwipeDeleteProps) =>
  useScreenReader() ? (
    <View style={props.containerStyle}>{props.children}</View>
  ) : (
    <SwipeRow {...props} />
  );

/** The browser handles vertical scrolling, the row handles horizontal swipes. */
const gesture = Platform.select<object>({
  web: { touchAction: 'pan-y', userSelect: 'none' },
  default: {},
});

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    container: { overflow: 'hidden', ...gesture },
    panel: {
      position: 'absolute',
      // Slightly smaller than the card, so that the colour doesn't show at its edges.
      top: 1,
      bottom: 1,
      left: 1,
      right: 0,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      borderRadius: theme.border.teaser,
      backgroundColor: theme.colors.error,
    },
    action: { alignItems: 'center', gap: theme.padding.small, marginRight: 20 },
    icon: { color: 'white', fontSize: calcFS(theme.fonts.sizes.xlarge) },
    text: { color: 'white', fontSize: calcFS(theme.fonts.sizes.base) },
  },
}));
