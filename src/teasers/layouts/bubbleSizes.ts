import { deviceFacts } from '@/platform/deviceFacts';

const isTablet = deviceFacts.isTablet();

/** Width of one slot of the stream carousel, which snaps in steps of this width. */
export const ITEM_CONTAINER_WIDTH = isTablet ? 132 : 90;
export const ITEM_CONTAINER_HEIGHT = ITEM_CONTAINER_WIDTH + 30;

type Size = { middle: number; away: number };

/** Sizes in the middle of the carousel, and one or more slots away from it. */
export const bubbleSizes: Record<'bubble' | 'ring' | 'badge' | 'margin', Size> = {
  bubble: isTablet ? { middle: 142, away: 104 } : { middle: 108, away: 74 },
  ring: isTablet ? { middle: 148, away: 105 } : { middle: 114, away: 75 },
  badge: isTablet ? { middle: 50, away: 36 } : { middle: 38, away: 30 },
  margin: { middle: 0, away: ITEM_CONTAINER_WIDTH / 3 },
};
