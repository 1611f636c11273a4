/*
 * Provides two boxes for settings: a filled pill that only displays a choice, and an outlined
 * button that can be pressed. Both get their styles from one factory, which receives their look in
 * addition to the theme's parameters. They therefore share size and spacing and differ only in
 * colours and, depending on the station, letter case.
 */
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

/** Shows the current choice. Screen readers hear it in the setting's first line. */
export const Pill = ({ children }: { children: string }) => {
  // The capitals take effect only in the vivanto styles; elsewhere the text appears as it was
  // passed.
  const styles = useThemedStyles(createStyles, { isFilled: true, isUpperCase: true });
  return (
    <View style={styles.box} {...setNotAccessible()}>
      <CustomText.Bold style={styles.label}>{children}</CustomText.Bold>
    </View>
  );
};

type SettingsButtonProps = {
  /**
   * A string and not any node, because it is also the accessibility label.
   */
  children: string;
  isBold?: boolean;
  isUpperCase?: boolean;
  onPress: () => void;
};

/** The button of a setting without a switch. */
export const SettingsButton = (props: SettingsButtonProps) => {
  const { children, isBold = false, isUpperCase = false, onPress } = props;
  const styles = useThemedStyles(createStyles, { isFilled: false, isUpperCase });
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={children}
      onPress={onPress}
      style={styles.box}
    >
      <CustomText type={isBold ? 'bold' : 'plain'} style={styles.label}>
        {children}
      </CustomText>
    </CustomTouchableOpacity>
  );
};

type Look = { isFilled: boolean; isUpperCase: boolean };

const createStyles = createStationStyle(
  ({ theme, calcFS, isFilled, isUpperCase }: StyleFactoryParams & Look) => {
    // The default radius of 22 is half the minimum height of 44, so a box with one line has fully
    // round ends. A label that needs more lines makes the box taller, while its corners keep that
    // radius.
    const { colors, fonts, padding } = theme;
    return {
      default: {
        box: {
          minHeight: 44,
          maxWidth: '100%',
          justifyContent: 'center',
          paddingVertical: padding.small,
          paddingHorizontal: padding.medium,
          borderWidth: 1,
          borderColor: colors.foreground,
          borderRadius: 22,
          backgroundColor: isFilled ? colors.foreground : colors.transparent,
        },
        label: {
          textAlign: 'center',
          color: isFilled ? colors.foregroundInvert : colors.foreground,
          fontSize: calcFS(fonts.sizes.base),
        },
      },
      vivanto: {
        box: { borderRadius: 0 },
        label: { textTransform: isUpperCase ? 'uppercase' : 'none' },
      },
    };
  },
);
