import { TrafficContent, TrafficGround } from './TrafficPage';
import { useTrafficDefaultQuery } from './useTrafficQuery';

/** All messages of the home region. */
export const TrafficDetailScreen = () => (
  <TrafficGround>
    <TrafficContent query={useTrafficDefaultQuery()} />
  </TrafficGround>
);
