import { IconFont } from '@/components/icons/IconFont';
import { findIcon, ICON_FONT } from '@/components/icons/iconNames';
import { InfoText } from './InfoText';
import { SettingRow } from './SettingRow';
import { type SettingsItem } from './settingsSections';

/** A heading for the links in the text below it. */
export const SettingsLink = ({ item }: { item: SettingsItem }) => (
  <>
    <SettingRow icon={item.icon ?? findIcon(item.id)} title={item.displayName}>
      <IconFont name={ICON_FONT.CHEVRON_BOLD_UP} style={{ transform: [{ rotate: '90deg' }] }} />
    </SettingRow>
    <InfoText>{item.infoMessage}</InfoText>
  </>
);
