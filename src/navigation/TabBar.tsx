import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type ReactNode } from 'react';
import { Platform, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { TabBarPlayButton } from '@/components/player/TabBarPlayButton';
import { selectEbboConfig } from '@/config/selectors';
import { Animated } from '@/platform/motion';
import { type AnimatedStyle } from '@/platform/motion/types';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { RouteObservable, TabPressTriggerObservable } from '@/signals/navigation';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';

/** Two on each side of the play button. */
const SLOTS = [0, 1, 2, 3] as const;

type TabItem = {
  focused: boolean;
  label: string;
  accessibilityLabel: string;
  icon?: ReactNode;
  onPress: () => void;
  onLongPress: () => void;
};

/** In narrower windows, like the outer screen of a foldable phone, the labels need to be smaller. */
const NARROW = 310;

/** Pressing the active tab again on its first page scrolls that page to the top. */
const askForTop = (route: BottomTabBarProps['state']['routes'][number]): void => {
  const index = route.state?.index ?? 0;
  // A stack without any navigation has no state here yet.
  const first = route.state?.routes[0]?.name ?? RouteObservable.value?.name;
  if (index === 0 && first) TabPressTriggerObservable.next(first);
};

const useTabItems = ({ state, descriptors, navigation }: BottomTabBarProps) => {
  const { tabs } = useAppSelector(selectEbboConfig).tabConfiguration_v2;
  const { id, colors } = useTheme();
  const color = id === 'vivanto' ? 'white' : colors.foreground;
  const visible = tabs.filter((tab) => tab.visible);

  return SLOTS.map((slot): TabItem | undefined => {
    const tab = visible[slot];
    if (!tab) return undefined;
    const position = state.routeNames.indexOf(tab.routeName);
    const route = state.routes[position];
    const focused = route !== undefined && position === state.index;
    const open = (): void => {
      if (!route) return;
      if (focused) askForTop(route);
      const event = navigation.emit({
        type: 'tabPress',
        target: route.key,
        canPreventDefault: true,
      });
      if (!focused && !event.defaultPrevented) navigation.navigate(route.name);
    };
    return {
      focused,
      label: tab.label,
      accessibilityLabel: `${tab.label}, Tab, ${slot + 1} von ${SLOTS.length}`,
      icon: route
        ? descriptors[route.key]?.options.tabBarIcon?.({ focused, color, size: 0 })
        : undefined,
      onPress: open,
      onLongPress: () => {
        if (route) navigation.emit({ type: 'tabLongPress', target: route.key });
        // Slow fingers would press the tab in vain.
        open();
      },
    };
  });
};

export const NewTabBar = ({
  style,
  ...props
}: BottomTabBarProps & { style?: AnimatedStyle<ViewStyle> }) => (
  <TabBarTemplate tabBarItemProps={useTabItems(props)} style={style} />
);

type TabBarTemplateProps = {
  tabBarItemProps: (TabItem | undefined)[];
  style?: AnimatedStyle<ViewStyle>;
};

const TabBarTemplate = ({ tabBarItemProps, style }: TabBarTemplateProps) => {
  const isMaxiPlayerOpen = useObservable(MaxiPlayerModalOpenObservable);
  const { layout } = useTheme();
  const styles = useThemedStyles(createStyles);
  const [first, second, third, fourth] = tabBarItemProps;
  return (
    <View
      role="navigation"
      style={styles.frame}
      pointerEvents={isMaxiPlayerOpen ? 'none' : 'box-none'}
    >
      <Animated.View testID="tab-bar" style={[styles.bar, style]}>
        <View style={styles.side}>
          <BottomTabItem item={first} />
          <BottomTabItem item={second} />
        </View>
        <View style={styles.playButton}>
          <TabBarPlayButton size={layout.tabBarPlayButtonWidth} isTabBar />
        </View>
        <View style={styles.side}>
          <BottomTabItem item={third} />
          <BottomTabItem item={fourth} />
        </View>
        <View style={styles.below} />
      </Animated.View>
    </View>
  );
};

const BottomTabItem = ({ item }: { item: TabItem | undefined }) => {
  const isLabelShown = useAppSelector(getTextFactor) === 1;
  const isNarrow = useWindowDimensions().width < NARROW;
  const styles = useThemedStyles(createStyles);
  if (!item) return <View style={styles.item} />;
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityState={{ selected: item.focused }}
      {...{ 'aria-current': item.focused ? 'page' : undefined }}
      accessibilityLabel={item.accessibilityLabel}
      // The second tap scrolls the page to its top.
      canRepeat
      style={styles.item}
      onPress={item.onPress}
      onLongPress={item.onLongPress}
    >
      {item.icon}
      {isLabelShown ? (
        <View {...setNotAccessible()} style={styles.labelBox}>
          <CustomText numberOfLines={1} style={[styles.label, isNarrow ? styles.smallLabel : null]}>
            {item.label}
          </CustomText>
        </View>
      ) : null}
    </CustomTouchableOpacity>
  );
};

const createStyles = createStationStyle(({ theme, isTablet }) => ({
  // This station's tab bar is transparent, and pages scroll below it.
  devazevu: {
    bar: { backgroundColor: theme.colors.appBackground },
    below: { backgroundColor: theme.colors.appBackground },
  },
  default: {
    // Above the full player, which is behind the bar while closed.
    frame: { width: '100%', height: theme.layout.mainTabBarHeight, zIndex: 100000 },
    bar: {
      flex: 1,
      flexDirection: 'row',
      justifyContent: 'space-evenly',
      backgroundColor: theme.colors.background,
      borderTopWidth: 0.5,
      borderTopColor: theme.colors.borderTabBar,
    },
    side: { flex: 5, flexDirection: 'row', justifyContent: 'space-around' },
    playButton: {
      flex: 3,
      // For very narrow windows. Phones add the growth to a minimum width, which would leave the
      // labels too little room.
      minWidth: Platform.OS === 'web' ? theme.layout.tabBarPlayButtonWidth : undefined,
      alignItems: 'center',
      justifyContent: 'center',
    },
    item: {
      ...innerFocusRing,
      flex: 1,
      flexDirection: isTablet ? 'row' : 'column',
      gap: isTablet ? theme.padding.small : 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    // Cuts a long label at the end of its slot.
    labelBox: { maxWidth: '100%', flexShrink: 1 },
    label: {
      color: theme.id === 'vivanto' ? 'white' : theme.colors.foreground,
      // The bar keeps its height, so its labels keep their size.
      fontSize: 12,
    },
    smallLabel: { fontSize: 11 },
    // Covers the page below the bar while the bar moves.
    below: {
      position: 'absolute',
      top: '100%',
      left: 0,
      right: 0,
      height: 200,
      backgroundColor: theme.colors.background,
    },
  },
}));
