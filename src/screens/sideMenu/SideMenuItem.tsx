/*
 * Draws one row of the side menu in one of two forms. An entry with a `component` becomes a plain
 * card with its own controls below the line, any other a button that hands the navigation to the
 * entry's `onPress`. Both forms share the visible `Line` and the label from `useLabel`, which
 * tells screen readers the row's place and whether it leads out of the app.
 */
import { useNavigation } from '@react-navigation/native';
import { voidify } from '@radio/toolkit';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type SideMenuEntry, type SideMenuNavigation } from './sideMenuConfig';

type SideMenuItemProps = {
  item: SideMenuEntry;
  /**
   * The number of all rows; the label and the gap below a row depend on it.
   */
  itemsLength: number;
  /** Place among all rows, from 0. */
  index: number;
};

/**
 * An entry with both targets counts as staying in the app, so `navigateto` takes precedence.
 */
const leavesApp = ({ externalLink, navigateto }: SideMenuEntry): boolean =>
  Boolean(externalLink) && !navigateto;

const useLabel = ({ item, itemsLength, index }: SideMenuItemProps): string => {
  const { link } = useAppSelector(selectGeneralScreenA11yTexts);
  const title = item.displayText;
  const text = leavesApp(item) ? placeholderTranslator(link, { title }) : title;
  // The index starts at 0, but people count from 1: index 0 of 5 rows is read as 'Element 1 von
  // 5'.
  return `Element ${index + 1} von ${itemsLength} - ${text}`;
};

const Line = ({ item }: { item: SideMenuEntry }) => {
  // The capital letter is needed, because JSX takes a lower-case tag for a built-in element and
  // not for a component.
  const { badge: Badge } = item;
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.line}>
      <IconFont name={item.icon} style={styles.icon} />
      <CustomText.Bold style={styles.label}>{item.displayText}</CustomText.Bold>
      {Badge ? <Badge /> : null}
      {leavesApp(item) ? <IconFont name={ICON_FONT.LINK_LIGHT} style={styles.external} /> : null}
    </View>
  );
};

export const SideMenuItem = (props: SideMenuItemProps) => {
  const { item, itemsLength, index } = props;
  const { component: Component, onPress } = item;
  // All hooks must stay above the early return below, since React needs them in the same order on
  // every render.
  const navigation = useNavigation<SideMenuNavigation>();
  const label = useLabel(props);
  const styles = useThemedStyles(createStyles);
  // All rows but the last have a gap below them: of 5 rows, those with index 0 to 3.
  const card = [styles.card, index < itemsLength - 1 ? styles.gap : null];
  // A row with its own controls is no button itself, because a button can't contain another one.
  if (Component) {
    // Only the line is grouped into one element with the label. If the whole card were
    // `accessible`, screen readers on phones would no longer reach the controls inside it.
    return (
      <View style={card}>
        <View accessible accessibilityLabel={label}>
          <Line item={item} />
        </View>
        <Component />
      </View>
    );
  }
  // The button carries the full label, so its content is hidden from screen readers and the title
  // isn't read twice. An entry without `onPress` does nothing when pressed.
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={voidify(() => onPress?.(navigation))}
      style={card}
    >
      <View {...setNotAccessible()}>
        <Line item={item} />
      </View>
    </CustomTouchableOpacity>
  );
};

/**
 * The icon's width grows with the text size and is the same in each row, so the titles start at
 * one line even if the glyphs differ in width. `flex: 1` lets the title take the free space, which
 * moves the badge and the link icon to the right edge.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      card: {
        ...innerFocusRing,
        padding: padding.medium,
        backgroundColor: colors.buttonBackground,
      },
      gap: { marginBottom: 1 },
      line: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      icon: {
        width: calcFS(30),
        textAlign: 'center',
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.xlarge),
      },
      label: {
        flex: 1,
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.large),
      },
      external: { color: colors.grey, fontSize: calcFS(fonts.sizes.large) },
    },
    // This theme's usual grey can't be distinguished from the card.
    vivanto: { external: { color: colors.greyish } },
  };
});
