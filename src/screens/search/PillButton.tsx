/*
 * Draws a bordered pressable whose fill swaps from the app's background colour to its foreground
 * colour while `active` is set. The content comes from the caller, who must also switch its
 * colour: a label in the foreground colour can't be seen on the active fill.
 */
import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import {
  CustomTouchableOpacity,
  type CustomTouchableOpacityProps,
} from '@/components/controls/CustomTouchableOpacity';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

/**
 * What the touchable accepts passes through. These props come after the default role and hit area,
 * so a caller can replace both; `style` is merged last, over the pill's own.
 */
type PillButtonProps = Omit<CustomTouchableOpacityProps, 'children' | 'style'> & {
  children: ReactNode;
  active?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Outlined; filled while it is on. */
export const PillButton = ({ children, style, active = false, ...props }: PillButtonProps) => {
  const styles = useThemedStyles(createStyles, { active });
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      hitSlop={4}
      {...props}
      style={[styles.pill, style]}
    >
      {children}
    </CustomTouchableOpacity>
  );
};

/**
 * A minimum, so larger text can make the pill taller. The radius of 2 * 36 = 72 keeps the ends
 * round up to a height of 144.
 */
const HEIGHT = 36;

const createStyles = createStationStyle(
  ({ theme, active }: StyleFactoryParams & { active: boolean }) => ({
    default: {
      pill: {
        minHeight: HEIGHT,
        alignItems: 'center',
        justifyContent: 'center',
        paddingVertical: theme.padding.small,
        paddingHorizontal: theme.padding.medium,
        borderWidth: 1,
        borderColor: theme.colors.foreground,
        borderRadius: 2 * HEIGHT,
        backgroundColor: active ? theme.colors.foreground : theme.colors.appBackground,
      },
    },
    vivanto: { pill: { borderRadius: 0 } },
  }),
);
