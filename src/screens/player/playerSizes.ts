import { useDimensions } from '@/components/layout/layout';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';

/**
 * In a window lower than this the header has only one row, which leaves more room for the picture.
 */
const LOW_WINDOW = 700;

/** Space between that single row and the window's edge. */
const EDGE = 6;

/** In a narrower window, as on a phone with a zoomed display, the buttons don't fit into one row. */
const NARROW_WINDOW = 340;

/** The same for the two columns of a tablet in landscape, whose buttons are larger. */
const NARROW_COLUMNS = 1000;

export const useIsNarrow = (): boolean => useDimensions().windowSize.width < NARROW_WINDOW;

/** With large text or little room, the outer buttons below the seek bar need a row of their own. */
export const useHasPillRow = (): boolean => {
  const { isTablet, isLandscape, windowSize } = useDimensions();
  const isLarge = useAppSelector(getTextFactor) > 1;
  const isNarrow = useIsNarrow();
  if (isTablet) return isLandscape && (isLarge || windowSize.width < NARROW_COLUMNS);
  return isLarge || isNarrow;
};

const getRows = (isTablet: boolean, growth: number) =>
  isTablet
    ? { firstRow: 40 + 6 * growth, secondRow: 45 + 10 * growth, castIcon: 28 + 4 * growth }
    : { firstRow: 35, secondRow: 40, castIcon: 28 };

/** Heights of the player's header: a row to close it above one with cast button and streams. */
export const useHeaderSizes = () => {
  const { isTablet, windowSize } = useDimensions();
  const rows = getRows(isTablet, useAppSelector(getTextFactor) - 1);
  const isNarrow = useIsNarrow();
  const isOneRow = windowSize.height < LOW_WINDOW && !isNarrow;
  const above = isOneRow ? EDGE : rows.firstRow;
  return { ...rows, isOneRow, above, headerHeight: above + rows.secondRow };
};

export type HeaderSizes = ReturnType<typeof useHeaderSizes>;
