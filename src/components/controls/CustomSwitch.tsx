import { Platform, Switch, type ViewStyle } from 'react-native';
import { useTheme } from '@/theme/theme';

type CustomSwitchProps = {
  value: boolean;
  /** The screen reader's label, without the state. */
  label?: string;
  disabled?: boolean;
  onToggle: () => void;
};

const isWeb = Platform.OS === 'web';
const style = Platform.select<ViewStyle>({
  web: { height: 26 },
  // An iPhone's switch would always be at the top of its row.
  ios: { alignSelf: 'auto' },
});

/** The system's switch in the station's colours. */
export const CustomSwitch = ({ value, label, disabled, onToggle }: CustomSwitchProps) => {
  const { colors } = useTheme();
  const thumbColor = value ? colors.settingsToggleThumbOn : colors.settingsToggleThumbOff;
  return (
    <Switch
      accessibilityLabel={label}
      {...(isWeb
        ? // React Native for the web sets the role itself, and has a second colour for "on".
          { activeThumbColor: thumbColor }
        : { accessibilityRole: 'switch', accessibilityState: { checked: value, disabled } })}
      disabled={disabled}
      hitSlop={8}
      onValueChange={onToggle}
      style={[style, disabled ? { opacity: 0.5 } : null]}
      thumbColor={thumbColor}
      trackColor={{ true: colors.settingsToggleOn, false: colors.settingsToggleOff }}
      value={value}
    />
  );
};
