import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useLayoutEffect, useRef } from 'react';
import { type FocusEvent } from 'react-native';
import {
  type HeaderInsets,
  type ScrollEvent,
  useHeaderInsets,
} from '@/components/layout/headerInsets';
import { addDays } from '@/config/stationTime';
import { useToday } from '@/config/useToday';
import { useCollapsingHeader } from '@/navigation/CollapsibleHeader';
import { createPagerNavigator } from '@/navigation/pager/createPagerNavigator';
import { TabShadow } from '@/navigation/TabShadow';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { type Day, getDayText } from '@/player/radio/days';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type DayTab, DayTabStrip, STRIP_HEIGHT } from './DayTabStrip';
import { PlaylistHeader } from './PlaylistHeader';

const Pager = createPagerNavigator<Record<string, object | undefined>>();

/** Props for a day's list, so that it starts below the header and tabs, and moves them. */
export type DayPage = {
  insets: HeaderInsets;
  /** Call this when the app itself scrolls the list: header and tabs stay visible. */
  keepHeader: () => void;
};

type DayTabsProps = {
  /** Names the browser's tab, together with the day. */
  title: string;
  /** In the order of the tabs, as days from today; negative for the past. */
  offsets: readonly number[];
  /** Today's page is shown first. */
  getRouteName: (offset: number) => string;
  getParams?: (day: Day, dateText: string) => object;
  renderDay: (day: Day, page: DayPage) => ReactNode;
  /** The guide's tabs have other colours at some stations. */
  isGuide?: boolean;
  /** Opened from the side menu, the page covers the app's tabs. */
  isInSideMenu: boolean;
};

/** In the side menu there is neither a tab bar nor a mini player. */
const useDayInsets = (
  isInSideMenu: boolean,
  scrollViewOnScroll?: (event: ScrollEvent) => void,
): HeaderInsets => {
  const insets = useHeaderInsets({ bandHeight: STRIP_HEIGHT, scrollViewOnScroll });
  if (!isInSideMenu) return insets;
  const paddingBottom = insets.safeAreaInsets.bottom;
  return {
    ...insets,
    scrollViewContentContainerPaddingBottom: paddingBottom,
    scrollViewProps: { ...insets.scrollViewProps, contentContainerStyle: [{ paddingBottom }] },
  };
};

/** All days share one header. Another day, or a list that the app moves, must not hide it. */
const useDayHeader = () => {
  const { progress, handleScroll } = useCollapsingHeader({ isBlur: false });
  const isMoved = useRef(true);
  const keepHeader = useCallback((): void => {
    isMoved.current = true;
    progress.set(0);
  }, [progress]);
  const listen = (event: ScrollEvent): void => {
    handleScroll?.(event);
    if (isMoved.current) progress.set(0);
    isMoved.current = false;
  };
  return { progress, keepHeader, handleScroll: handleScroll && listen };
};

const getDates = (today: Day, { offsets, getRouteName }: DayTabsProps): DayTab[] =>
  offsets.map((offset) => {
    const date = addDays(today, offset);
    return { name: getRouteName(offset), date, dateText: getDayText(date, offset) };
  });

/** A press focuses a tab as well, and must still find it where it was when the finger lifts. */
const isByPress = ({ target }: FocusEvent): boolean =>
  (target as unknown as Partial<Element>).matches?.(':focus-visible') === false;

/** A list for each day, side by side. Days follow the station's calendar, also after midnight. */
export const DayTabs = (props: DayTabsProps) => {
  const { title, getRouteName, getParams, renderDay, isInSideMenu } = props;
  const navigation = useNavigation();
  const today = useToday();
  const { progress, handleScroll, keepHeader } = useDayHeader();
  const insets = useDayInsets(isInSideMenu, handleScroll);
  const { headerHeight, headerInset } = insets;
  const styles = useThemedStyles(createStyles);
  const barStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -progress.get() * headerHeight }],
  }));
  const page: DayPage = { insets, keepHeader };
  const days = getDates(today, props);

  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <PlaylistHeader /> });
  }, [navigation]);

  return (
    <Pager.Navigator
      initialRouteName={getRouteName(0)}
      backBehavior="initialRoute"
      screenListeners={{ focus: keepHeader }}
      tabBar={({ state, onPress }) => (
        <Animated.View
          onFocus={(event) => (isByPress(event) ? undefined : keepHeader())}
          style={[styles.bar, { paddingTop: headerInset - STRIP_HEIGHT }, barStyle]}
        >
          <DayTabStrip days={days} index={state.index} isGuide={props.isGuide} onPress={onPress} />
          <TabShadow />
        </Animated.View>
      )}
    >
      {days.map(({ name, date, dateText }) => (
        <Pager.Screen
          key={name}
          name={name}
          initialParams={getParams?.(date, dateText)}
          options={{ title: `${title}: ${dateText}` }}
        >
          {() => renderDay(date, page)}
        </Pager.Screen>
      ))}
    </Pager.Navigator>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: {
    bar: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      backgroundColor: theme.colors.appBackground,
    },
  },
}));
