/*
 * Shows one feature flag with the station's settings for it and lets the device override them. The
 * card holds no state: it gets the local value as a prop and dispatches actions with the flag's
 * name, and the changed store brings the new value back. The button starts or ends the override,
 * and the switch changes the value while there is one.
 */
import { View } from 'react-native';
import { Button } from '@/components/controls/Button';
import { CustomSwitch } from '@/components/controls/CustomSwitch';
import { CustomText } from '@/components/text/CustomText';
import { type FeatureConfig } from '@/config/types';
import { useAppDispatch } from '@/store/hooks';
import {
  resetFeatureItem,
  toggleFeatureItemState,
} from '@/store/slices/featureConfigurationLocalSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type FeatureFlagCardProps = {
  name: string;
  config: FeatureConfig;
  /** Undefined while the station's value is used. */
  localValue: boolean | undefined;
};

/**
 * Conditions that aren't set get no line: a flag that is enabled with appVersion '2.1' gives
 * "Default value: on" and "AppVersion: 2.1". The lines double as React keys, and their different
 * beginnings keep them distinct.
 */
const describe = ({ enabled, appVersion, date, platformVersion }: FeatureConfig): string[] => [
  `Default value: ${enabled ? 'on' : 'off'}`,
  ...(appVersion ? [`AppVersion: ${appVersion}`] : []),
  ...(date ? [`Date: ${date}`] : []),
  ...(platformVersion ? [`Platform Version: ${JSON.stringify(platformVersion)}`] : []),
];

/** A station's flag, and its value on this device. */
export const FeatureFlagCard = ({ name, config, localValue }: FeatureFlagCardProps) => {
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  // Compared with undefined because false is an override too. A test for truth would treat a flag
  // that was switched off locally as one without a local value.
  const featureOverride = localValue !== undefined;
  // Serves both the button and the switch. Without a local value it starts an override with the
  // opposite of the station's value, so a flag that is off there becomes on here; after that it
  // flips the local value.
  const toggle = (): void => void dispatch(toggleFeatureItemState(name));
  const reset = (): void => void dispatch(resetFeatureItem(name));
  // While the station's value applies, the switch only displays it and can't be moved. A missing
  // enabled counts as off.
  return (
    <View style={styles.card}>
      <CustomText.Bold style={styles.text}>{name}</CustomText.Bold>
      {describe(config).map((line) => (
        <CustomText.Plain key={line} style={styles.text}>
          {line}
        </CustomText.Plain>
      ))}
      <View style={styles.controls}>
        <Button active style={styles.button} onPress={featureOverride ? reset : toggle}>
          {featureOverride ? 'Reset auf EBBO Wert' : 'Wert überschreiben'}
        </Button>
        <CustomSwitch
          disabled={!featureOverride}
          label={name}
          value={localValue ?? config.enabled === true}
          onToggle={toggle}
        />
      </View>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  return {
    default: {
      card: {
        gap: padding.small,
        marginTop: padding.main,
        marginHorizontal: padding.main,
        padding: padding.medium,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
      text: { color: colors.text, fontSize: calcFS(fonts.sizes.base) },
      controls: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: padding.main,
        marginTop: padding.small,
      },
      button: { flexShrink: 1 },
    },
  };
});
