import { View } from 'react-native';
import { CustomSwitch } from '@/components/controls/CustomSwitch';
import { CustomText } from '@/components/text/CustomText';
import {
  selectMessengerScreenTexts,
  selectMiniProfilScreenA11yTexts,
  selectMiniProfilScreenTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { selectIsPrivacyChecked } from '@/store/slices/messengerProfileSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { fillPrivacyText } from '../privacyText';

/** The listener's consent, which can be withdrawn at any time. */
export const InputProfileSwitch = ({ onToggle }: { onToggle: () => void }) => {
  const isChecked = useAppSelector(selectIsPrivacyChecked);
  const { headerPrivacy, bodyPrivacy } = useAppSelector(selectMiniProfilScreenTexts);
  const { dataProtectionRegulations } = useAppSelector(selectMessengerScreenTexts);
  const { privacyActive, privacyInactive } = useAppSelector(selectMiniProfilScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <CustomText style={styles.label}>
          {fillPrivacyText(headerPrivacy, dataProtectionRegulations)}
        </CustomText>
        <CustomText style={styles.info}>{bodyPrivacy}</CustomText>
      </View>
      <CustomSwitch
        label={isChecked ? privacyActive : privacyInactive}
        onToggle={onToggle}
        value={isChecked}
      />
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, padding } = theme;
  const labelSize = calcFS(fonts.sizes.baseplus);
  const infoSize = calcFS(fonts.sizes.base);
  return {
    default: {
      // Large text wouldn't fit beside the switch.
      row:
        textFactor === 1
          ? { flexDirection: 'row', alignItems: 'center', gap: padding.medium }
          : { alignItems: 'flex-start', gap: padding.medium },
      texts: { flexShrink: 1, maxWidth: '100%', gap: padding.small },
      label: { color: colors.mainText, fontSize: labelSize, lineHeight: 1.4 * labelSize },
      info: { color: colors.subText, fontSize: infoSize, lineHeight: 1.4 * infoSize },
    },
  };
});
