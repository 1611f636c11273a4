/*
 * Draws an icon on a filled circle and, for a button, centres that circle in a square that takes
 * the press. The circle's diameter, `size`, is separate from the square's side, `clickArea`, so
 * the icon can look small and still be easy to hit. Each of the two has its own style factory,
 * which gets these numbers as parameters.
 */
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { CustomTouchableOpacity, type CustomTouchableOpacityProps } from './CustomTouchableOpacity';
import { markBox } from './markChosen';

type RoundIconProps = {
  icon: string;
  isLoading?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** An icon on a circle in the station's colour. */
export const RoundIcon = ({ icon, isLoading = false, size = 28, style }: RoundIconProps) => {
  const styles = useThemedStyles(getIconStyles, { size });
  return (
    <View {...markBox} style={[styles.circle, style]}>
      {isLoading ? (
        <ActivityIndicator color={styles.icon.color} size={16} />
      ) : (
        <IconFont name={icon} style={styles.icon} />
      )}
    </View>
  );
};

/** The side of a square that a finger hits. */
const FINGER = 44;

type RoundButtonProps = Omit<RoundIconProps, 'style'> &
  Omit<CustomTouchableOpacityProps, 'children' | 'style'> & {
    /** Side of the square that takes the press. */
    clickArea?: number;
  };

export const RoundButton = (props: RoundButtonProps) => {
  // Whatever isn't taken out here goes on to the touchable. It is spread after `hitSlop`, so a
  // caller's own value wins, but before `style`, which stays fixed. A `clickArea` of 30 gets a
  // slop of (44 - 30) / 2 = 7 on each side; from 44 upwards the slop is 0.
  const { icon, isLoading, size = 28, clickArea = FINGER, ...touchable } = props;
  const styles = useThemedStyles(getAreaStyles, { clickArea, size });
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      hitSlop={Math.max(0, (FINGER - clickArea) / 2)}
      {...touchable}
      style={styles.area}
    >
      <RoundIcon
        icon={icon}
        isLoading={isLoading}
        size={size}
        style={touchable.disabled ? styles.disabled : null}
      />
    </CustomTouchableOpacity>
  );
};

/**
 * A circle of 28 in an area of 44 gives an outline offset of (28 - 44) / 2 + 2 = -6, raised to 0;
 * a circle of 44 gives 2.
 */
const getAreaStyles = createStationStyle(
  ({ clickArea, size }: StyleFactoryParams & { clickArea: number; size: number }) => ({
    default: {
      area: {
        width: clickArea,
        height: clickArea,
        alignItems: 'center',
        justifyContent: 'center',
        // The focus ring follows this radius.
        borderRadius: clickArea / 2,
        // A circle as large as the area would cover the ring.
        outlineOffset: Math.max(0, (size - clickArea) / 2 + 2),
        zIndex: 1,
      },
      disabled: { opacity: 0.4 },
    },
  }),
);

/**
 * The stations name only what differs from `default`. The icon grows with its circle: a size of 28
 * gives a font size of 15.4.
 */
const getIconStyles = createStationStyle(
  ({ theme, size }: StyleFactoryParams & { size: number }) => {
    const { colors } = theme;
    const accent = { circle: { backgroundColor: colors.secondaryColor } };
    const dark = { icon: { color: colors.foreground } };
    return {
      default: {
        circle: {
          width: size,
          height: size,
          borderRadius: size / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.primaryColor,
        },
        icon: { color: colors.foregroundInvert, fontSize: 0.55 * size },
      },
      qrx3: { ...accent, ...dark },
      qrx4: { ...accent, ...dark },
      qrx5: accent,
      orbela: accent,
      vivanto: dark,
    };
  },
);
