import { type GetRailSnap, type UseMouseAndKeys } from './railMotionTypes';

export { type RailSnap } from './railMotionTypes';

export const getRailSnap: GetRailSnap = (snap) => ({
  scrollProps: snap
    ? { snapToInterval: snap.interval, snapToAlignment: 'start', decelerationRate: 'fast' }
    : {},
});

/** Fingers need no help. */
export const useMouseAndKeys: UseMouseAndKeys = () => undefined;
