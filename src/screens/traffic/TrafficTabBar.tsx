/*
 * Turns the pager's routes into labelled tabs and reports a press by route name. The configuration
 * and the station's texts decide which tabs exist, while the pager's state decides their order and
 * the active one.
 */
import { TopTabBar } from '@/components/controls/TopTabBar';
import { checkArray } from '@/config/getters';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { selectTrafficConfiguration } from '@/config/selectors';
import { type PagerTabBarProps } from '@/navigation/pager/createPagerNavigator';
import { useAppSelector } from '@/store/hooks';

/** The tabs that the station has labels for, in the order of the pages. */
export const TrafficTabBar = ({ state, onPress }: PagerTabBarProps) => {
  const { inNrw, cardDefaultHeadlineTraffic } = useAppSelector(selectTrafficScreenTexts);
  const { tabs } = useAppSelector(selectTrafficConfiguration);
  const labelled = checkArray(tabs, [
    { routeName: 'TrafficDetailScreen', label: inNrw },
    { routeName: 'TrafficPersonalizedDetailScreen', label: cardDefaultHeadlineTraffic },
  ]);
  // The index is that of the route, not of the tab. If the first route has no label and is
  // dropped, the second still becomes active at index 1.
  const items = state.routes.flatMap(({ name }, index) => {
    const tab = labelled.find(({ routeName }) => routeName === name);
    return tab ? [{ ...tab, active: index === state.index }] : [];
  });
  return <TopTabBar items={items} onPressItem={({ routeName }) => onPress(routeName)} />;
};
