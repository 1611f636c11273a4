import { View } from 'react-native';
import { type A11yHiddenProps } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type Look = { isFilled?: boolean; isUpperCase?: boolean };

type LabelProps = Look & { children: string; isBold?: boolean };

const useStyles = ({ isFilled = false, isUpperCase = false }: Look) =>
  useThemedStyles(createStyles, { isFilled, isUpperCase });

const Label = ({ children, isBold = false, ...look }: LabelProps) => {
  const styles = useStyles(look);
  return (
    <CustomText type={isBold ? 'bold' : 'plain'} style={styles.label}>
      {children}
    </CustomText>
  );
};

/** Shows the current choice. */
export const Pill = ({ a11y, ...label }: LabelProps & { a11y?: A11yHiddenProps }) => {
  const styles = useStyles(label);
  return (
    <View style={styles.box} {...a11y}>
      <Label {...label} />
    </View>
  );
};

/** The button of a setting without a switch. */
export const SettingsButton = ({ onPress, ...label }: LabelProps & { onPress: () => void }) => {
  const styles = useStyles(label);
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={label.children}
      onPress={onPress}
      style={styles.box}
    >
      <Label {...label} />
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(
  ({ theme, calcFS, isFilled, isUpperCase }: StyleFactoryParams & Required<Look>) => {
    const { colors, fonts, padding } = theme;
    return {
      default: {
        box: {
          minHeight: 44,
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
