import { View } from 'react-native';
import { findIcon } from '@/components/icons/iconNames';
import { usePushPermission } from '@/push/permission';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { toggleSetting } from './handleToggle';
import { InfoText } from './InfoText';
import { PermissionNotice } from './PermissionNotice';
import { SettingRow } from './SettingRow';
import { type SettingsChild, type SettingsItem } from './settingsSections';
import { SettingsSwitch } from './SettingsSwitch';
import { getStatus } from './SettingsToggle';
import { useSettingValue } from './useSettingValue';

const Child = ({ item }: { item: SettingsChild }) => {
  const value = useSettingValue(item.id, item.value);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.child}>
      <SettingRow
        title={item.displayName}
        status={getStatus(item, value)}
        onPress={() => toggleSetting(item.id, value)}
      >
        <SettingsSwitch item={item} value={value} defaultLabel="Beschreibung fehlt" />
      </SettingRow>
      <InfoText>{item.infoMessage}</InfoText>
    </View>
  );
};

/** A setting with more detailed ones below it, which keep their state while it is off. */
export const SettingsMultiToggle = ({ item }: { item: SettingsItem }) => {
  const { id, icon, displayName, infoMessage, items = [] } = item;
  const value = useSettingValue(id);
  const isPermitted = usePushPermission();
  const iconName = value || icon ? id : `${id}_OFF`;
  return (
    <>
      <SettingRow
        icon={findIcon(iconName)}
        title={displayName}
        status={getStatus(item, value)}
        onPress={() => toggleSetting(id, value)}
      >
        <SettingsSwitch item={item} value={value} />
      </SettingRow>
      {value && !isPermitted ? (
        <PermissionNotice hasText={getStatus(item, value) !== undefined} />
      ) : null}
      <InfoText>{infoMessage}</InfoText>
      {value ? items.map((child) => <Child key={child.id} item={child} />) : null}
    </>
  );
};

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
