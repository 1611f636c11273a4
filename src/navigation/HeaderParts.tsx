import { type ComponentRef, type ReactNode, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { getWidth, readWidth } from '@/components/layout/drawnSize';
import { selectFavoritesScreenA11yTextsV2 } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { getTitleWidth } from './titleWidth';

const touchArea = { top: 15, right: 15, bottom: 15, left: 15 };

export const HeaderLeftBack = ({ onPress }: { onPress: () => void }) => {
  const { goBack } = useAppSelector(selectFavoritesScreenA11yTextsV2);
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={goBack}
      hitSlop={touchArea}
      style={styles.back}
      onPress={onPress}
    >
      <IconFont name={ICON_FONT.CHEVRON_BOLD_LEFT} style={{ fontSize: 20 }} />
      <CustomText style={styles.backText}>Zurück</CustomText>
    </CustomTouchableOpacity>
  );
};

type SideProps = {
  isRight?: boolean;
  /** The width of the buttons, as last reported. */
  width: number;
  /** The width of the buttons on the wider side. */
  widest: number;
  onWidth: (width: number) => void;
  children?: ReactNode;
};

/**
 * Both sides are as wide as the wider one, which keeps the title centred. A long title takes all the
 * space that the buttons don't need. Sides that grow wouldn't do: phones add the growth to the
 * minimum width, so the title would move away from the wider side.
 */
export const HeaderSide = (props: SideProps) => {
  const { isRight = false, width, widest, onWidth, children } = props;
  const buttons = useRef<ComponentRef<typeof View>>(null);
  // Before the next frame, which would show the title too large and beside its place. After each
  // render, because a page gives its buttons later than its title.
  useLayoutEffect(() => {
    if (buttons.current) onWidth(getWidth(buttons.current));
  });
  const handleLayout = (event: LayoutChangeEvent): void => onWidth(readWidth(event));
  const styles = useThemedStyles(createStyles);
  return (
    // Not `flexBasis`: phones keep its first value.
    <View style={[styles.side, { minWidth: width, width: widest }, isRight ? styles.right : null]}>
      <View ref={buttons} onLayout={handleLayout} style={styles.buttons}>
        {children}
      </View>
    </View>
  );
};

type TextProps = {
  /** The width that the buttons leave. */
  room: number;
  children: string;
};

export const HeaderText = ({ room, children }: TextProps) => {
  const styles = useThemedStyles(createTextStyles, { room, text: children });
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
    back: { flexDirection: 'row', alignItems: 'center', outlineOffset: 3 },
    backText: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.baseplus) },
    side: { flexShrink: 1, flexDirection: 'row' },
    right: { justifyContent: 'flex-end' },
    buttons: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
  },
}));

const createTextStyles = createStationStyle(
  ({ theme, calcFS, room, text }: StyleFactoryParams & { room: number; text: string }) => {
    const { colors, fonts, padding } = theme;
    const { xsmall, base, large } = fonts.sizes;
    const getFitting = (space: number): number => (room - 2 * space) / getTitleWidth(text);
    const space = getFitting(padding.main) < base ? padding.small : padding.main;
    const fitting = getFitting(space);
    return {
      default: {
        title: {
          maxWidth: '100%',
          paddingHorizontal: space,
          textAlign: 'center',
          color: colors.foreground,
          opacity: fitting > 0 ? 1 : 0,
          // A title shrinks instead of being cut, unless it would be too small and cut nevertheless.
          fontSize: fitting < xsmall ? large : Math.min(calcFS(large), fitting),
        },
      },
    };
  },
);
