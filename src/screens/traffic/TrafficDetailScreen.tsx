import { goBack } from '@/signals/navigation';
import { TrafficContent, TrafficGround } from './TrafficPage';
import { useTrafficDefaultQuery } from './useTrafficQuery';

/** All messages of the home region. */
export const TrafficDetailScreen = () => (
  <TrafficGround onEscape={goBack}>
    <TrafficContent query={useTrafficDefaultQuery()} />
  </TrafficGround>
);
