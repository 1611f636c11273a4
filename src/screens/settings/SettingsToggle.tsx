import { findIcon } from '@/components/icons/iconNames';
import { toggleSetting } from './handleToggle';
import { InfoText } from './InfoText';
import { SettingRow } from './SettingRow';
import { type SettingsItem } from './settingsSections';
import { SettingsSwitch } from './SettingsSwitch';
import { useSettingValue } from './useSettingValue';

type Texts = Pick<SettingsItem, 'optInMessage' | 'optOutMessage'>;

/** The text for the current state; undefined if the setting has a text for only one state. */
export const getStatus = ({ optInMessage, optOutMessage }: Texts, value: boolean) => {
  if (!optInMessage || !optOutMessage) return undefined;
  return value ? optInMessage : optOutMessage;
};

/** A setting that is on or off. */
export const SettingsToggle = ({ item }: { item: SettingsItem }) => {
  const value = useSettingValue(item.id);
  return (
    <>
      <SettingRow
        icon={item.icon ?? findIcon(item.id)}
        title={item.displayName}
        status={getStatus(item, value)}
        onPress={() => toggleSetting(item.id, value)}
      >
        <SettingsSwitch item={item} value={value} />
      </SettingRow>
      <InfoText>{item.infoMessage}</InfoText>
    </>
  );
};
