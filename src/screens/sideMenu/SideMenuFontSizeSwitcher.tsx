/*
 * Shows one button for each entry of `fontSizeMap` and marks the one whose factor is in the store.
 * A press stores the new factor through `hold`, and the selector then draws the row again with the
 * new mark. The styles read the same factor, because the line height of the labels depends on it.
 */
import { View } from 'react-native';
import { getA11yText, setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { markChosen } from '@/components/controls/markChosen';
import { CustomText } from '@/components/text/CustomText';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getTextFactor, setTextFactor } from '@/store/slices/globalSettingsSlice';
import { fontSizeMap } from '@/theme/fontSizeMap';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useHeldRow } from './menuScroll';

/**
 * The active size gets a second text after a full stop: 'A' and 'B' become 'A . B'. This label
 * replaces the bare size for screen readers.
 */
const getLabel = (size: string, isActive: boolean): string => {
  const screenName = 'settingsScreen';
  const label = getA11yText({ screenName, name: 'setTextFactor', data: { size } });
  return `${label} ${isActive ? `. ${getA11yText({ screenName, name: 'textFactorActive' })}` : ''}`;
};

/** The size of all texts of the app. */
export const SideMenuFontSizeSwitcher = () => {
  const dispatch = useAppDispatch();
  const textFactor = useAppSelector(getTextFactor);
  // The ref must sit on the row that contains the buttons, as `hold` comes from the same hook and
  // wraps the change.
  const { rowRef, hold } = useHeldRow();
  const styles = useThemedStyles(createStyles);
  return (
    <View ref={rowRef} style={styles.row}>
      {Object.entries(fontSizeMap).map(([size, factor]) => {
        // The comparison is exact, so a stored factor that isn't in the map leaves all buttons
        // unmarked.
        const isActive = factor === textFactor;
        return (
          <CustomTouchableOpacity
            key={size}
            accessibilityRole="button"
            accessibilityLabel={getLabel(size, isActive)}
            accessibilityState={{ selected: isActive }}
            {...markChosen(isActive)}
            onPress={() => hold(() => dispatch(setTextFactor(factor)))}
            style={[styles.button, isActive ? styles.activeButton : null]}
          >
            <View {...setNotAccessible()}>
              <CustomText.Bold style={[styles.label, isActive ? styles.activeLabel : null]}>
                {size}
              </CustomText.Bold>
            </View>
          </CustomTouchableOpacity>
        );
      })}
    </View>
  );
};

/**
 * The radius of 15 is half the height of 30, which makes round ends. The border takes 1 above and
 * below, leaving 28 inside. That is just what a line of 32 needs after its two margins of -2, so
 * these numbers must change together. `flex: 1` shares the width equally, however many sizes there
 * are.
 */
const createStyles = createStationStyle(
  ({ theme: { colors, fonts, padding }, calcFS, textFactor }) => ({
    default: {
      row: { flexDirection: 'row', gap: padding.small, marginTop: padding.main },
      button: {
        flex: 1,
        height: 30,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 15,
        borderWidth: 1,
        borderColor: colors.foreground,
      },
      activeButton: { backgroundColor: colors.foreground },
      label: {
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.large),
        lineHeight: textFactor === 1 ? 22 : 32,
        // The line is higher than the button, in which phones would otherwise cut it off.
        marginVertical: -2,
      },
      activeLabel: { color: colors.foregroundInvert },
    },
    vivanto: { button: { borderRadius: 0 } },
  }),
);
