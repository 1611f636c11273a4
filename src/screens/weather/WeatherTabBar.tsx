/*
 * Draws the tabs above the weather pages, one for each route of the pager. The pager's state says
 * which tab is active, and a press reports the route's name back through onPress, so this bar
 * keeps no selection of its own. Route names are also the keys into labels, which supplies both
 * the visible and the spoken text. The index also goes to useCentredTab, whose results must reach
 * the scroll row and the active tab.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { reachTab } from '@/components/controls/reachTab';
import { SideScroll } from '@/components/layout/SideScroll';
import { CustomText } from '@/components/text/CustomText';
import { type PagerTabBarProps } from '@/navigation/pager/createPagerNavigator';
import { TabShadow } from '@/navigation/TabShadow';
import { useCentredTab } from '@/navigation/useCentredTab';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type WeatherTabBarProps = PagerTabBarProps & {
  /** The places' names, by route. */
  labels: Partial<Record<string, string>>;
};

/**
 * Shared by the frame and the tabs, so that the active tab's underline lies on the frame's lower
 * edge.
 */
const HEIGHT = 45;

/** The saved places side by side; a single one isn't highlighted. */
export const WeatherTabBar = ({ state, onPress, labels }: WeatherTabBarProps) => {
  // The two results belong together: scrollProps goes to the row, and chosenTab is attached as a
  // ref to whichever tab is active at the moment.
  const { scrollProps, chosenTab } = useCentredTab(state.index);
  const styles = useThemedStyles(createStyles);
  const isSingle = state.routes.length < 2;
  return (
    <View style={styles.frame}>
      <SideScroll {...scrollProps} contentContainerStyle={styles.content} role="tablist">
        {state.routes.map(({ key, name }, index) => {
          // The index is compared rather than the name, as state.index is a position in
          // state.routes. A single tab gets singleTab before activeTab is considered, so it fills
          // the width without an underline, though its label keeps the active colour.
          const isActive = index === state.index;
          return (
            <CustomTouchableOpacity
              key={key}
              ref={isActive ? chosenTab : undefined}
              accessible
              accessibilityLabel={labels[name]}
              accessibilityState={{ selected: isActive }}
              aria-selected={isActive}
              {...reachTab(isActive)}
              onPress={() => onPress(name)}
              role="tab"
              style={[styles.tab, isSingle ? styles.singleTab : isActive ? styles.activeTab : null]}
            >
              <CustomText.Bold style={isActive ? styles.activeLabel : styles.label}>
                {labels[name]}
              </CustomText.Bold>
            </CustomTouchableOpacity>
          );
        })}
      </SideScroll>
      <TabShadow />
    </View>
  );
};

/**
 * Each tab has a transparent border of 3 points from the start. Activating it changes just the
 * colour; a border added later would shrink the room for the label from 45 to 42 and make it jump.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const label = { color: colors.subText, fontSize: calcFS(fonts.sizes.baseplus) };
  return {
    default: {
      frame: { height: HEIGHT, zIndex: 1, backgroundColor: colors.appBackground },
      content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: padding.main },
      tab: {
        ...innerFocusRing,
        height: HEIGHT,
        justifyContent: 'center',
        paddingHorizontal: padding.medium,
        borderBottomWidth: 3,
        borderBottomColor: colors.transparent,
      },
      singleTab: { flexGrow: 1, alignItems: 'center' },
      activeTab: { borderBottomColor: colors.secondaryColor },
      label,
      activeLabel: { ...label, color: colors.foreground },
    },
  };
});
