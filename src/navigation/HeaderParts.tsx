import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import {
  CustomTouchableOpacity,
  type CustomTouchableOpacityProps,
} from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectFavoritesScreenA11yTextsV2 } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const touchArea = { top: 15, right: 15, bottom: 15, left: 15 };

export const HeaderLeftBack = (props: CustomTouchableOpacityProps) => {
  const { goBack } = useAppSelector(selectFavoritesScreenA11yTextsV2);
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      {...props}
      accessible
      accessibilityRole="button"
      accessibilityLabel={goBack}
      hitSlop={touchArea}
      style={styles.back}
    >
      <IconFont name={ICON_FONT.CHEVRON_BOLD_LEFT} style={{ fontSize: 20 }} />
      <CustomText style={styles.backText}>Zurück</CustomText>
    </CustomTouchableOpacity>
  );
};

type SideProps = { isRight?: boolean; children?: ReactNode };

/**
 * Both sides share the space beside the title equally, which keeps the title centred. A long title
 * takes all the space that the buttons don't need.
 */
export const HeaderSide = ({ isRight = false, children }: SideProps) => {
  const [width, setWidth] = useState(0);
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void =>
    setWidth(Math.ceil(nativeEvent.layout.width));
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.side, { minWidth: width }, isRight ? styles.right : null]}>
      <View onLayout={handleLayout} style={styles.buttons}>
        {children}
      </View>
    </View>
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
    side: { flexGrow: 1, flexShrink: 0, flexBasis: 0, flexDirection: 'row' },
    right: { justifyContent: 'flex-end' },
    buttons: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
    title: {
      maxWidth: '100%',
      paddingHorizontal: theme.padding.small,
      textAlign: 'center',
      color: theme.colors.foreground,
      fontSize: calcFS(theme.fonts.sizes.large),
    },
  },
}));
