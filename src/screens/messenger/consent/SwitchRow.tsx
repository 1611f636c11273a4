/*
 * Lays out a labelled switch for a parent that owns the value. The row keeps no state: a toggle
 * reports the opposite of the current value, and the switch changes when the parent passes the new
 * one back.
 */
import { type ReactElement } from 'react';
import { View } from 'react-native';
import { CustomSwitch } from '@/components/controls/CustomSwitch';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type SwitchRowProps = {
  value: boolean;
  /**
   * Gets the wanted value, not the present one. If the parent ignores it, the next toggle reports
   * the same value again.
   */
  onValueChange: (value: boolean) => void;
  accessibilityLabel: string;
  description: string | ReactElement | ReactElement[];
  disabled?: boolean;
};

/** A switch and its text. */
export const SwitchRow = (props: SwitchRowProps) => {
  const { value, onValueChange, accessibilityLabel, description, disabled } = props;
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <CustomSwitch
        disabled={disabled}
        label={accessibilityLabel}
        onToggle={() => onValueChange(!value)}
        value={value}
      />
      <CustomText style={styles.description}>{description}</CustomText>
    </View>
  );
};

/**
 * Any factor other than 1, such as 1.5, puts the text below the switch.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      // On small phones, large text wouldn't fit beside the switch.
      row: {
        flexDirection: textFactor === 1 ? 'row' : 'column',
        alignItems: 'flex-start',
        gap: padding.medium,
      },
      description: { flexShrink: 1, color: colors.subText, fontSize, lineHeight: 1.4 * fontSize },
    },
  };
});
