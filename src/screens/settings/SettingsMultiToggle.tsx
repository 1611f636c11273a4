/*
 * Shows a setting with a main switch and, while that is on, the more detailed settings below it.
 * Both levels read their values through useSettingValue. If the main switch is on but push
 * notifications aren't permitted, a notice appears between the switch and the info text.
 */
import { View } from 'react-native';
import { findIcon } from '@/components/icons/iconNames';
import { usePushPermission } from '@/push/permission';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { InfoText } from './InfoText';
import { PermissionNotice } from './PermissionNotice';
import { type SettingsChild, type SettingsItem } from './settingsSections';
import { getStatus, SettingsSwitch } from './SettingsSwitch';
import { useSettingValue } from './useSettingValue';

/**
 * A component of its own, because hooks can't be called in a loop over the items.
 */
const Child = ({ item }: { item: SettingsChild }) => {
  const value = useSettingValue(item.id, item.value);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.child}>
      <SettingsSwitch defaultLabel="Beschreibung fehlt" item={item} value={value} />
      <InfoText>{item.infoMessage}</InfoText>
    </View>
  );
};

/** A setting with more detailed ones below it, which keep their state while it is off. */
export const SettingsMultiToggle = ({ item }: { item: SettingsItem }) => {
  const { id, icon, infoMessage, items = [] } = item;
  const value = useSettingValue(id);
  const isPermitted = usePushPermission();
  // Without a configured icon the name follows the state: an id "NEWS" gives "NEWS" while on and
  // "NEWS_OFF" while off. With one, the plain id is used in both states.
  const iconName = value || icon ? id : `${id}_OFF`;
  return (
    <>
      <SettingsSwitch icon={findIcon(iconName)} item={item} value={value} />
      {value && !isPermitted ? (
        <PermissionNotice hasText={getStatus(item, value) !== undefined} />
      ) : null}
      <InfoText>{infoMessage}</InfoText>
      {value ? items.map((child) => <Child key={child.id} item={child} />) : null}
    </>
  );
};

/**
 * The left margin equals the icon's width plus the gap in SettingRow, so both places must change
 * together.
 */
const createStyles = createStationStyle(({ theme: { colors, padding }, calcFS }) => ({
  default: {
    child: {
      marginTop: padding.medium,
      marginLeft: calcFS(30) + padding.main,
      paddingTop: padding.main,
      borderTopWidth: 1,
      borderColor: colors.teaserSeparator,
    },
  },
}));
