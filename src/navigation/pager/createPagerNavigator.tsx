/*
 * Builds a tab-like navigator whose routes lie side by side as pages, on top of the library's
 * `TabRouter`. The router's state is the one source of the open page: the tab bar and the `Pager`
 * both draw from it. Both ways of changing it end in `open`, but a press in the tab bar first
 * emits `tabPress`, while a swipe goes there directly. The types above the component tell the
 * library which state, options, events and helpers the screens get.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type NavigatorTypeBagBase,
  type ParamListBase,
  type StaticConfig,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pager } from './Pager';

type PagerOptions = { title?: string };
type PagerEvents = { tabPress: { data: undefined; canPreventDefault: true } };

type PagerNavigationProp<
  ParamList extends ParamListBase,
  RouteName extends keyof ParamList = keyof ParamList,
  NavigatorID extends string | undefined = undefined,
> = NavigationProp<
  ParamList,
  RouteName,
  NavigatorID,
  TabNavigationState<ParamList>,
  PagerOptions,
  PagerEvents
> &
  TabActionHelpers<ParamList>;

export type PagerTabBarProps = {
  state: TabNavigationState<ParamListBase>;
  /** Opens a page by its route's name; the page is also told if it is already open. */
  onPress: (name: string) => void;
};

type PagerNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  PagerOptions,
  PagerEvents,
  PagerNavigationProp<ParamListBase>
> &
  Pick<TabRouterOptions, 'backBehavior'> & {
    tabBar: (props: PagerTabBarProps) => ReactNode;
    /** How many pages to each side are ready before the listener swipes to them. */
    preload?: number;
  };

const PagerNavigator = ({ tabBar, preload, ...options }: PagerNavigatorProps) => {
  // The caller's options are spread last, so a `backBehavior` of their own replaces 'none'.
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    PagerOptions,
    PagerEvents
    // The pages lie side by side: "back" leaves them all.
  >(TabRouter, { backBehavior: 'none', ...options });
  const { routes, index } = state;

  // A position outside the routes gives undefined, and the open route needs no action: in both
  // cases nothing is dispatched. The comparison is by identity, which holds because both objects
  // come from the same `routes`.
  const open = (route: { name: string } | undefined): void => {
    if (route && route !== routes[index]) navigation.navigate(route.name);
  };
  const press = (name: string): void => {
    const route = routes.find((one) => one.name === name);
    // Emitted before the check in `open`, so that a page hears a press even while it is open. A
    // listener that calls `preventDefault` keeps the current page.
    const event = navigation.emit({
      type: 'tabPress',
      target: route?.key,
      canPreventDefault: true,
    });
    if (!event.defaultPrevented) open(route);
  };

  return render(
    <View style={styles.navigator}>
      {tabBar({ state, onPress: press })}
      <Pager
        index={index}
        onChange={(position) => open(routes[position])}
        pages={routes.map(({ key }) => ({ key, render: () => descriptors[key]?.render() }))}
        preload={preload}
      />
    </View>,
  );
};

const styles = StyleSheet.create({ navigator: { flex: 1 } });

/**
 * Ties the parameter list to the navigator, so that each screen's `navigation` is typed for its
 * own route name.
 */
type PagerTypeBag<ParamList extends ParamListBase, NavigatorID extends string | undefined> = {
  ParamList: ParamList;
  NavigatorID: NavigatorID;
  State: TabNavigationState<ParamList>;
  ScreenOptions: PagerOptions;
  EventMap: PagerEvents;
  NavigationList: {
    [RouteName in keyof ParamList]: PagerNavigationProp<ParamList, RouteName, NavigatorID>;
  };
  Navigator: typeof PagerNavigator;
};

/** Routes as pages that the listener swipes sideways, below a tab bar that the caller draws. */
export function createPagerNavigator<
  const ParamList extends ParamListBase,
  const NavigatorID extends string | undefined = undefined,
  const TypeBag extends NavigatorTypeBagBase = PagerTypeBag<ParamList, NavigatorID>,
  const Config extends StaticConfig<TypeBag> = StaticConfig<TypeBag>,
>(config?: Config): TypedNavigator<TypeBag, Config> {
  return createNavigatorFactory(PagerNavigator)(config);
}
