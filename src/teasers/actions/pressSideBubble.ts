import { createTapPause } from '@/components/controls/tapPause';

const pause = createTapPause();

/**
 * A stream pressed at the side moves to the middle, and its neighbour takes its place. The second
 * tap of a double tap would start that one instead.
 */
export const pressSideBubble = async (press?: () => unknown): Promise<void> => {
  if (pause.isOn()) return;
  await press?.();
  pause.begin();
};
