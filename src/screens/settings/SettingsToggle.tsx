import { findIcon } from '@/components/icons/iconNames';
import { InfoText } from './InfoText';
import { type SettingsItem } from './settingsSections';
import { SettingsSwitch } from './SettingsSwitch';
import { useSettingValue } from './useSettingValue';

/** A setting that is on or off. */
export const SettingsToggle = ({ item }: { item: SettingsItem }) => (
  <>
    <SettingsSwitch
      icon={item.icon ?? findIcon(item.id)}
      item={item}
      value={useSettingValue(item.id)}
    />
    <InfoText>{item.infoMessage}</InfoText>
  </>
);
