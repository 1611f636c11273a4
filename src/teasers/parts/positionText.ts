/** Where a teaser stands in its list, as the screen reader says it. */
export const getPositionText = (index = 0, itemLength = 0): string =>
  `Element ${index + 1} von ${itemLength}`;
