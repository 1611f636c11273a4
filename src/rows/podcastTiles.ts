/** Items side by side, with the index of the first one in the whole list. */
export type Line<Item> = { items: readonly Item[]; index: number };

export const inLines = <Item>(items: readonly Item[], columns: number): Line<Item>[] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, line) => ({
    items: items.slice(line * columns, (line + 1) * columns),
    index: line * columns,
  }));

/** As many tiles as fit; the remaining width becomes the gaps between them. */
export const getTileColumns = (width: number, size: number): { columns: number; gap: number } => {
  const columns = Math.max(1, Math.floor(width / size));
  return { columns, gap: columns > 1 ? (width - columns * size) / (columns - 1) : 0 };
};

/** How far a row must be swiped; less on a tablet, whose rows are wide. */
export const getSwipeThreshold = (
  width: number,
  gap: number,
  { isTablet, isLandscape }: { isTablet: boolean; isLandscape: boolean },
): number => {
  const parts = isTablet ? (isLandscape ? 3 : 2) : 1;
  return 0.4 * ((width - gap) / parts);
};
