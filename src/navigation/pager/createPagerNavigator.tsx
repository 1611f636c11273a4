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
import { PagerView } from './PagerView';

type PagerOptions = { title?: string };
type NoEvents = Record<never, never>;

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
  NoEvents
> &
  TabActionHelpers<ParamList>;

export type PagerTabBarProps = {
  state: TabNavigationState<ParamListBase>;
  navigation: { navigate: (name: string) => void };
};

type PagerNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  PagerOptions,
  NoEvents,
  PagerNavigationProp<ParamListBase>
> & { tabBar: (props: PagerTabBarProps) => ReactNode };

const PagerNavigator = ({ tabBar, ...options }: PagerNavigatorProps) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    PagerOptions,
    NoEvents
    // The pages lie side by side: "back" leaves them all.
  >(TabRouter, { ...options, backBehavior: 'none' });
  const show = (index: number): void => {
    const route = state.routes[index];
    if (route) navigation.navigate(route.name);
  };
  return render(
    <View style={styles.navigator}>
      {tabBar({ state, navigation })}
      <PagerView
        index={state.index}
        onIndexChange={show}
        pages={state.routes.map(({ key }) => ({ key, content: descriptors[key]?.render() }))}
      />
    </View>,
  );
};

const styles = StyleSheet.create({ navigator: { flex: 1 } });

type PagerTypeBag<ParamList extends ParamListBase, NavigatorID extends string | undefined> = {
  ParamList: ParamList;
  NavigatorID: NavigatorID;
  State: TabNavigationState<ParamList>;
  ScreenOptions: PagerOptions;
  EventMap: NoEvents;
  NavigationList: {
    [RouteName in keyof ParamList]: PagerNavigationProp<ParamList, RouteName, NavigatorID>;
  };
  Navigator: typeof PagerNavigator;
};

/** Routes as pages that are swiped sideways, below a bar of tabs that the caller draws. */
export function createPagerNavigator<
  const ParamList extends ParamListBase,
  const NavigatorID extends string | undefined = undefined,
  const TypeBag extends NavigatorTypeBagBase = PagerTypeBag<ParamList, NavigatorID>,
  const Config extends StaticConfig<TypeBag> = StaticConfig<TypeBag>,
>(config?: Config): TypedNavigator<TypeBag, Config> {
  return createNavigatorFactory(PagerNavigator)(config);
}
