import { useLook } from '@/theme/look';

type Size = { middle: number; away: number };

/** Sizes in the middle of the carousel, and one or more slots away from it. */
type Parts = Record<'bubble' | 'ring' | 'badge', Size>;

const fitSlot = (ITEM_CONTAINER_WIDTH: number, parts: Parts) => ({
  ...parts,
  margin: { middle: 0, away: ITEM_CONTAINER_WIDTH / 3 },
  /** Width of one slot of the stream carousel, which snaps in steps of this width. */
  ITEM_CONTAINER_WIDTH,
  ITEM_CONTAINER_HEIGHT: ITEM_CONTAINER_WIDTH + 30,
});

const phone = fitSlot(90, {
  bubble: { middle: 108, away: 74 },
  ring: { middle: 114, away: 75 },
  badge: { middle: 38, away: 30 },
});

const tablet = fitSlot(132, {
  bubble: { middle: 142, away: 104 },
  ring: { middle: 148, away: 105 },
  badge: { middle: 50, away: 36 },
});

export const getBubbleSizes = (isTablet: boolean) => (isTablet ? tablet : phone);

export const useBubbleSizes = () => getBubbleSizes(useLook().isTablet);
