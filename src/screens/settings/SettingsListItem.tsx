/*
 * Draws one setting as a card and picks the component for it by the type in its configuration.
 * That component receives the whole item; only if there is none does the card show the info text
 * itself.
 */
import { type ComponentType } from 'react';
import { View } from 'react-native';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { InfoText } from './InfoText';
import { SettingsActionSheet } from './SettingsActionSheet';
import { type SettingsType } from './settingsConfigStatic';
import { SettingsLink } from './SettingsLink';
import { SettingsMultiToggle } from './SettingsMultiToggle';
import { SettingsPressable } from './SettingsPressable';
import { type SettingsItem } from './settingsSections';
import { SettingsToggle } from './SettingsToggle';

/**
 * The Record type demands an entry for each SettingsType, so a new type without a control doesn't
 * compile. At run time the type is looked up among the object's own keys, since a name such as
 * "toString" would otherwise find an inherited function.
 */
const controls: Readonly<Record<SettingsType, ComponentType<{ item: SettingsItem }>>> = {
  toggle: SettingsToggle,
  multitoggle: SettingsMultiToggle,
  actionSheet: SettingsActionSheet,
  pressable: SettingsPressable,
  link: SettingsLink,
};

/** One setting with everything that belongs to it. */
export const SettingsListItem = ({ item }: { item: SettingsItem }) => {
  const styles = useThemedStyles(createStyles);
  const { type, infoMessage } = item;
  // A later version of the configuration may contain unknown types: their text is still of use.
  const Control = type && Object.hasOwn(controls, type) ? controls[type] : null;
  return (
    <View style={styles.card}>
      {Control ? <Control item={item} /> : <InfoText>{infoMessage}</InfoText>}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, padding } }) => ({
  default: { card: { padding: padding.medium, backgroundColor: colors.buttonBackground } },
}));
