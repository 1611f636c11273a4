import { CustomSwitch } from '@/components/controls/CustomSwitch';
import { placeholderTranslator } from '@/config/placeholders';
import { selectSettingsScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { toggleSetting } from './handleToggle';

type SettingsSwitchProps = {
  item: { id: string; displayName?: string };
  value: boolean;
  /** Read out if the configuration has no label. */
  defaultLabel?: string;
};

export const SettingsSwitch = ({ item, value, defaultLabel }: SettingsSwitchProps) => {
  const texts = useAppSelector(selectSettingsScreenA11yTexts);
  const text = value ? texts.settingsSwitchActive : texts.settingsSwitchInactive;
  const label = text && placeholderTranslator(text, { setting: item.displayName ?? '' });
  return (
    <CustomSwitch
      label={label || defaultLabel}
      value={value}
      onToggle={() => toggleSetting(item.id, value)}
    />
  );
};
