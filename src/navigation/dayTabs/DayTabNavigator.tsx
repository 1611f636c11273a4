/*
 * Builds a custom navigator on the tab router, whose state is the single source for the page and
 * the tab shown. A sweep in the pager and a press on a tab both end in a navigation by route name;
 * the new index then comes back through the state to the pager and the strip. A change of the
 * index, from wherever it came, is reported to the owner.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { DayTabStrip } from './DayTabStrip';
import { Pager } from './Pager';

type DayTabOptions = { title?: string };
type DayTabEvents = { tabPress: { data: undefined; canPreventDefault: true } };
type State = TabNavigationState<ParamListBase>;
type Navigation = NavigationProp<
  ParamListBase,
  string,
  string | undefined,
  State,
  DayTabOptions,
  DayTabEvents
>;

/**
 * Router options such as initialRouteName and backBehavior are accepted too; what isn't taken out
 * by name goes on to the navigation builder.
 */
type DayTabNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  DayTabOptions,
  DayTabEvents,
  Navigation
> &
  TabRouterOptions & {
    /** Places the strip of tabs over the pages. */
    renderBar: (strip: ReactNode) => ReactNode;
    onChange: () => void;
  };

/** Pages side by side, to be swept through, under a strip of tabs that scrolls. */
const DayTabNavigator = ({ renderBar, onChange, ...options }: DayTabNavigatorProps) => {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    DayTabOptions,
    DayTabEvents
  >(TabRouter, options);
  const { routes, index } = state;

  // Always calls the latest onChange, so a new function from the parent doesn't trigger a report
  // by itself.
  const reportChange = useEffectEvent(onChange);
  // Also runs once after mounting, for the first page.
  useEffect(() => reportChange(), [index]);

  // Ignores the current position and those without a route: if the pager reports 3 while the index
  // is 3, nothing is navigated.
  const open = (position: number): void => {
    const route = routes[position];
    if (route && position !== index) navigation.navigate(route.name);
  };
  // The event goes out before the page changes, so a listener can prevent it. It is also sent for
  // the current tab, where open then does nothing, so a page can react to a repeated press.
  const press = (position: number): void => {
    const target = routes[position]?.key;
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (!event.defaultPrevented) open(position);
  };

  // Pages are passed as functions, which leaves it to the pager when to render them. The bar comes
  // after the pager and is therefore drawn above it.
  return (
    <NavigationContent>
      <View style={styles.frame}>
        <Pager
          index={index}
          pages={routes.map(({ key }) => ({ key, render: () => descriptors[key]?.render() }))}
          onChange={open}
        />
        {renderBar(
          <DayTabStrip
            labels={routes.map(({ key }) => descriptors[key]?.options.title ?? '')}
            index={index}
            onPress={press}
          />,
        )}
      </View>
    </NavigationContent>
  );
};

type DayTabTypes = {
  ParamList: ParamListBase;
  NavigatorID: string | undefined;
  State: State;
  ScreenOptions: DayTabOptions;
  EventMap: DayTabEvents;
  NavigationList: Record<string, Navigation>;
  Navigator: typeof DayTabNavigator;
};

export const DayTab = createNavigatorFactory(DayTabNavigator)() as TypedNavigator<DayTabTypes>;

const styles = StyleSheet.create({ frame: { flex: 1 } });
