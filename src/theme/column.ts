import { type Theme } from './types';

/**
 * A column in the middle of the page, no wider than its lines can be read. `inset` stays free beside
 * the lines.
 */
export const getColumn = ({ maxContentWidth }: Theme['layout'], inset = 0) =>
  ({
    width: '100%',
    maxWidth: maxContentWidth + 2 * inset,
    alignSelf: 'center',
    ...(inset > 0 ? { paddingHorizontal: inset } : null),
  }) as const;

/** For what begins with the column but may run on to the edge of the window. */
export const getColumnMargin = (
  { maxContentWidth }: Theme['layout'],
  windowWidth: number,
): number => Math.max(0, (windowWidth - maxContentWidth) / 2);
