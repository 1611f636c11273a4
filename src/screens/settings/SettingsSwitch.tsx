import { CustomSwitch } from '@/components/controls/CustomSwitch';
import { placeholderTranslator } from '@/config/placeholders';
import { selectSettingsScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { toggleSetting } from './handleToggle';
import { SettingRow } from './SettingRow';
import { type SettingsItem } from './settingsSections';

type SwitchItem = Pick<SettingsItem, 'id' | 'displayName' | 'optInMessage' | 'optOutMessage'>;

/** The text for the current state; undefined if the setting has a text for only one state. */
export const getStatus = (item: SwitchItem, value: boolean): string | undefined => {
  const { optInMessage, optOutMessage } = item;
  if (!optInMessage || !optOutMessage) return undefined;
  return value ? optInMessage : optOutMessage;
};

type SettingsSwitchProps = {
  item: SwitchItem;
  value: boolean;
  icon?: string;
  /** Read out if the configuration has no label. */
  defaultLabel?: string;
};

/** The first line of a setting that is on or off. */
export const SettingsSwitch = ({ item, value, icon, defaultLabel }: SettingsSwitchProps) => {
  const { id, displayName = '' } = item;
  const texts = useAppSelector(selectSettingsScreenA11yTexts);
  const text = value ? texts.settingsSwitchActive : texts.settingsSwitchInactive;
  const label = text && placeholderTranslator(text, { setting: displayName });
  const toggle = (): void => toggleSetting(id, value);
  return (
    <SettingRow icon={icon} title={displayName} status={getStatus(item, value)} onPress={toggle}>
      <CustomSwitch label={label || defaultLabel} value={value} onToggle={toggle} />
    </SettingRow>
  );
};
