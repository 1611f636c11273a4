import { createPagerNavigator } from '@/navigation/pager/createPagerNavigator';
import { type TrafficTabParams } from '@/signals/routes';
import { TrafficDetailScreen } from './TrafficDetailScreen';
import { TrafficPersonalizedDetailScreen } from './TrafficPersonalizedDetailScreen';
import { TrafficTabBar } from './TrafficTabBar';

const Pager = createPagerNavigator<TrafficTabParams>();

/** The traffic in the region, and beside it on the listener's own route. */
export const TrafficTabNavigator = () => (
  <Pager.Navigator
    preload={1}
    // The browser's tab says the same as the header above.
    screenOptions={{ title: 'Verkehr' }}
    tabBar={(props) => <TrafficTabBar {...props} />}
  >
    <Pager.Screen name="TrafficDetailScreen" component={TrafficDetailScreen} />
    <Pager.Screen
      name="TrafficPersonalizedDetailScreen"
      component={TrafficPersonalizedDetailScreen}
    />
  </Pager.Navigator>
);
