/*
 * Leaves a rail's motion to the native ScrollView: a snap becomes its scroll props, while the
 * other two exports satisfy the shared types and do nothing.
 */
import { type GetRailSnap, type SwitchSnap, type UseMouseAndKeys } from './railMotionTypes';

export { type RailSnap } from './railMotionTypes';

export const getRailSnap: GetRailSnap = (snap) => ({
  scrollProps: snap
    ? { snapToInterval: snap.interval, snapToAlignment: 'start', decelerationRate: 'fast' }
    : {},
});

/** The system's own scrolling is enough for touch. */
export const useMouseAndKeys: UseMouseAndKeys = () => undefined;

export const switchSnap: SwitchSnap = () => undefined;
