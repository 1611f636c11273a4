/*
 * Draws a round header button that opens a phone link to the number from the contact texts. The
 * same button is handed to useReadingStart through buttonRef, as the element where reading begins.
 * That is open only while the page is focused and the app isn't covered.
 */
import { voidPromise } from '@radio/toolkit';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useRef } from 'react';
import { type TouchableOpacity, View } from 'react-native';
import {
  useIsAccessbilityHidden,
  useIsAppCovered,
  useReadingStart,
} from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { openTelLink } from '@/components/links/links';
import { selectContactScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Calls the station, if it has a number. A screen reader starts here when the page opens. */
export const Phone = () => {
  const buttonRef = useRef<ComponentRef<typeof TouchableOpacity>>(null);
  const { number } = useAppSelector(selectContactScreenTexts);
  const a11yHidden = useIsAccessbilityHidden();
  const isFocused = useIsFocused();
  const isCovered = useIsAppCovered();
  const styles = useThemedStyles(createStyles);

  // Only for screen readers: for others, Return would start a call when they want to write.
  useReadingStart(() => buttonRef.current, { isOpen: isFocused && !isCovered });

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. Without a number buttonRef stays null, so useReadingStart finds no element.
  if (!number) return null;
  return (
    <CustomTouchableOpacity
      ref={buttonRef}
      accessible
      accessibilityLabel="Telefon"
      accessibilityRole="button"
      onPress={() => voidPromise(openTelLink(number))}
      style={styles.circle}
      {...a11yHidden}
    >
      <View {...setNotAccessible()}>
        <IconFont name={ICON_FONT.TELEFON} style={styles.glyph} />
      </View>
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme: { colors } }) => {
  // Falls back to the general background only if headerButtonBackground is null or undefined. Both
  // station entries below use this object. They hold nothing but colours, while size and shape
  // stand in the default entry, where the radius of 19 is half of 38 and makes the button round.
  const circle = { backgroundColor: colors.headerButtonBackground ?? colors.background };
  return {
    default: {
      circle: {
        width: 38,
        height: 38,
        marginRight: 12,
        borderRadius: 19,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.background,
      },
      glyph: { color: colors.foreground, fontSize: 27 },
    },
    vivanto: { circle, glyph: { color: '#FFF' } },
    orbela: { circle },
  };
});
