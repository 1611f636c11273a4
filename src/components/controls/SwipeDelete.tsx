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
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useSwipe } from './swipe';

type SwipeDeleteProps = {
  children: ReactNode;
  /** The row stays open until it has settled, and closes then if it is still there. */
  onSwipe?: () => unknown;
  hideText?: boolean;
  /** Keeps the row where it is, while something else moves it. */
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
  // At rest the colour would shine through at the card's round corners.
  const opacity = x.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <View {...panHandlers} onLayout={handleLayout} style={[styles.container, containerStyle]}>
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
 * A row that is swept to the left to delete it. A screen reader needs that gesture for itself:
 * with it the row stays in its place.
 */
export const SwipeDelete = (props: SwipeDeleteProps) =>
  useScreenReader() ? (
    <View style={props.containerStyle}>{props.children}</View>
  ) : (
    <SwipeRow {...props} />
  );

/** The browser keeps scrolling the list up and down, and leaves the sideways moves to the row. */
const gesture = Platform.select<object>({
  web: { touchAction: 'pan-y', userSelect: 'none' },
  default: {},
});

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    container: { overflow: 'hidden', ...gesture },
    panel: {
      position: 'absolute',
      // A hair smaller than the card, whose edges would take on its colour.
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
