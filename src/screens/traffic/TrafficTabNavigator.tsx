import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { createPagerNavigator } from '@/navigation/pager/createPagerNavigator';
import { type TrafficTabParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { TrafficDetailScreen } from './TrafficDetailScreen';
import { TrafficPersonalizedDetailScreen } from './TrafficPersonalizedDetailScreen';
import { TrafficTabBar } from './TrafficTabBar';

const Pager = createPagerNavigator<TrafficTabParams>();

/** The traffic in the region, and beside it on the listener's own route. */
export const TrafficTabNavigator = () => {
  const { trafficHeadline: title } = useAppSelector(selectTrafficScreenTexts);
  return (
    <Pager.Navigator
      preload={1}
      screenOptions={{ title }}
      tabBar={(props) => <TrafficTabBar {...props} />}
    >
      <Pager.Screen name="TrafficDetailScreen" component={TrafficDetailScreen} />
      <Pager.Screen
        name="TrafficPersonalizedDetailScreen"
        component={TrafficPersonalizedDetailScreen}
      />
    </Pager.Navigator>
  );
};
