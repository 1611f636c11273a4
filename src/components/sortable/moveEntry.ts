/**
 * Copies the list with one entry moved: 0 to 2 turns a, b, c into b, c, a.
 */
export const moveEntry = <Item>(items: readonly Item[], from: number, to: number): Item[] => {
  const others = items.filter((_item, index) => index !== from);
  return [...others.slice(0, to), ...items.slice(from, from + 1), ...others.slice(to)];
};
