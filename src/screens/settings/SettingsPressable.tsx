/*
 * Draws a setting that the listener opens with a button instead of a switch: a row with the
 * battery icon, below it the info text, then the button. A press asks for the battery optimization
 * prompt. Without a configured label the button still appears, with an empty text.
 */
import { voidify } from '@radio/toolkit';
import { View } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { requestAndroidBatteryOptimization } from '@/player/playing/batteryPrompt';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { InfoText } from './InfoText';
import { SettingRow } from './SettingRow';
import { SettingsButton } from './SettingsButton';
import { type SettingsItem } from './settingsSections';

/** Opens the system's own setting that allows the radio to play in the background. */
export const SettingsPressable = ({ item }: { item: SettingsItem }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <>
      <SettingRow
        icon={ICON_FONT.BATTERY_MANAGEMENT}
        title={item.displayName}
        status={item.statusMessage}
      />
      <InfoText>{item.infoMessage}</InfoText>
      <View style={styles.button}>
        <SettingsButton onPress={voidify(() => requestAndroidBatteryOptimization(true))}>
          {item.selectButtonLabel ?? ''}
        </SettingsButton>
      </View>
    </>
  );
};

/**
 * A column stretches its children by default; `flex-start` keeps the button at its own width.
 */
const createStyles = createStationStyle(({ theme: { padding } }) => ({
  default: { button: { alignItems: 'flex-start', marginTop: padding.main } },
}));
