import { type ReactNode } from 'react';
import { CustomText } from '@/components/text/CustomText';
import {
  CustomTouchableOpacity,
  type CustomTouchableOpacityProps,
} from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { getFavoritesScreenA11yText } from '@/config/getters';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const touchArea = { top: 15, right: 15, bottom: 15, left: 15 };

export const HeaderLeftBack = (props: CustomTouchableOpacityProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      {...props}
      accessible
      accessibilityRole="button"
      accessibilityLabel={getFavoritesScreenA11yText().goBack}
      hitSlop={touchArea}
      style={styles.back}
    >
      <IconFont name={ICON_FONT.CHEVRON_BOLD_LEFT} style={{ fontSize: 20 }} />
      <CustomText style={styles.backText}>Zurück</CustomText>
    </CustomTouchableOpacity>
  );
};

export const HeaderText = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomText.Bold
      numberOfLines={1}
      ellipsizeMode="tail"
      accessibilityRole="header"
      style={styles.title}
    >
      {children}
    </CustomText.Bold>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    back: { flexDirection: 'row', alignItems: 'center' },
    backText: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.baseplus) },
    title: {
      width: '100%',
      textAlign: 'center',
      color: theme.colors.foreground,
      fontSize: calcFS(theme.fonts.sizes.large),
    },
  },
}));
