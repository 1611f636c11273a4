/*
 * Shows a sideways scrolling row of text tabs and reports a press with the whole entry. It keeps
 * no state of its own: which tab is underlined comes from `active` in the caller's items, so a
 * press changes nothing until the caller passes new ones. From the store it reads only whether
 * programmes have updates, which becomes the last tab's hint for screen readers.
 */
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { SideScroll } from '@/components/layout/SideScroll';
import { CustomText } from '@/components/text/CustomText';
import { selectFavoritesScreenA11yTextsV2 } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { innerFocusRing } from '@/theme/focusRing';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { CustomTouchableOpacity } from './CustomTouchableOpacity';
import { markChosen } from './markChosen';

/**
 * The label and `routeName` together form the tab's React key, so no two entries of a bar may
 * share both.
 */
export type TopTabEntry = {
  /** Passed to the press handler. */
  routeName: string;
  label: string;
  active: boolean;
};

type TopTabBarProps = {
  items: readonly TopTabEntry[];
  onPressItem: (entry: TopTabEntry) => void;
};

/** The last tab's label also mentions new episodes. */
const useLastHint = (): string => {
  const { newEpisodesAvailable } = useAppSelector(selectFavoritesScreenA11yTextsV2);
  return useAppSelector(updatedProgrammesList).length > 0 ? newEpisodesAvailable : '';
};

/**
 * The position is counted from 1: the first of two tabs, if active, reads "Element 1 von 2 - Alle
 * Folgen - aktiv". An inactive one ends after the last dash and its space, and the test expects
 * exactly that.
 */
const getLabel = ({ label, active }: TopTabEntry, index: number, length: number): string =>
  `Element ${index + 1} von ${length} - ${label} - ${active ? 'aktiv' : ''}`;

export const TopTabBarTemplate = ({ items, onPressItem }: TopTabBarProps) => {
  const styles = useThemedStyles(getStyles);
  const lastHint = useLastHint();
  return (
    <SideScroll
      // Not disabled instead: in a browser, a finger couldn't scroll the page from the bar.
      alwaysBounceHorizontal={false}
      contentContainerStyle={styles.content}
      style={styles.bar}
    >
      <View style={styles.row}>
        {items.map((entry, index) => (
          <CustomTouchableOpacity
            key={`${entry.label}-${entry.routeName}`}
            accessible
            accessibilityHint={index === items.length - 1 ? lastHint : ''}
            accessibilityLabel={getLabel(entry, index, items.length)}
            accessibilityRole="button"
            {...markChosen(entry.active)}
            onPress={() => onPressItem(entry)}
            style={styles.tab}
          >
            <View
              {...setNotAccessible()}
              style={[styles.line, entry.active ? styles.activeLine : null]}
            >
              <CustomText.Bold style={styles.label}>{entry.label}</CustomText.Bold>
            </View>
          </CustomTouchableOpacity>
        ))}
      </View>
    </SideScroll>
  );
};

/**
 * With `base` as the only entry, there is one layout; its props type is also what the map is typed
 * by.
 */
const templates: TemplateMap<typeof TopTabBarTemplate> = { base: TopTabBarTemplate };

/** Text tabs in a row. The caller decides which one is active. */
export const TopTabBar = (props: TopTabBarProps) => {
  const Template = getTemplate(templates);
  return <Template {...props} />;
};

/**
 * Every tab has the bottom border, transparent unless active, so choosing another tab changes a
 * colour and no heights. The border's width grows with `calcFS`, as the label does.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      bar: { flexGrow: 0, backgroundColor: colors.appBackground },
      content: { flexGrow: 1, justifyContent: 'center' },
      row: { flexDirection: 'row', alignItems: 'flex-end' },
      tab: { ...innerFocusRing, paddingHorizontal: 9 },
      line: {
        paddingVertical: padding.main / 2,
        borderBottomWidth: 1 + calcFS(1),
        borderBottomColor: colors.transparent,
      },
      activeLine: { borderBottomColor: colors.secondaryColor },
      label: { color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
    },
  };
});
