/*
 * Picks the content of the personal page from the stored area: the messages of the personal query
 * if it is a route, otherwise `NoRouteRoom`. The query hook runs in both cases, as hooks can't be
 * conditional.
 */
import { useAppSelector } from '@/store/hooks';
import { getTrafficArea } from '@/store/slices/trafficWeatherModuleSlice';
import { NoRouteRoom } from './NoRouteRoom';
import { TrafficContent, TrafficGround } from './TrafficPage';
import { isRoute, useTrafficPersonalQuery } from './useTrafficQuery';

/** The messages along the listener's own route. */
export const TrafficPersonalizedDetailScreen = () => {
  const area = useAppSelector(getTrafficArea);
  const query = useTrafficPersonalQuery();
  return (
    <TrafficGround>
      {isRoute(area) ? <TrafficContent personalized query={query} /> : <NoRouteRoom />}
    </TrafficGround>
  );
};
