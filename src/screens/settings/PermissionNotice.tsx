/*
 * Draws a bordered box that opens the phone's settings for this app when it is pressed. The whole
 * box is one button for screen readers: its label is the explanation, and the row inside is marked
 * as not accessible, so that the same words aren't offered twice. Without hasText only the icon at
 * the start and the chevron at the end are drawn.
 */
import { voidify } from '@radio/toolkit';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { selectSettingsScreenTexts } from '@/config/screenSelectors';
import { links } from '@/platform/links';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Shown if the phone blocks notifications, which only its own settings can change. */
export const PermissionNotice = ({ hasText }: { hasText: boolean }) => {
  // Needed even if hasText is false: it is also the accessibility label, the only name the button
  // has when just the icons are drawn.
  const { pushSettingsInfo } = useAppSelector(selectSettingsScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={pushSettingsInfo}
      onPress={voidify(() => links.openSettings())}
      style={styles.box}
    >
      <View style={styles.row} {...setNotAccessible()}>
        <IconFont name={ICON_FONT.MENU_INFO_SELECTED} style={styles.icon} />
        {hasText ? (
          <CustomText.Plain style={styles.text}>
            {pushSettingsInfo} <IconFont name={ICON_FONT.LINK_EXTERNAL_BOLD} style={styles.link} />
          </CustomText.Plain>
        ) : null}
        <IconFont name={ICON_FONT.CHEVRON_BOLD_RIGHT} style={styles.link} />
      </View>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  // The text, the link icon inside it and the chevron share this size, so they grow together. The
  // line height is 1.4 times as much, rounded to a whole number: a size of 16 gives 22.4 and so
  // 22.
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      box: {
        marginTop: padding.main,
        padding: padding.main,
        borderWidth: 1,
        borderColor: colors.foreground,
        borderRadius: border.teaser,
      },
      row: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      icon: { color: colors.foreground, fontSize: calcFS(fonts.sizes.xlarge) },
      text: { flex: 1, color: colors.text, fontSize, lineHeight: Math.round(1.4 * fontSize) },
      link: { color: colors.foreground, fontSize },
    },
  };
});
