/** A teaser's position in its list, as read by a screen reader. */
export const getPositionText = (index = 0, itemLength = 0): string =>
  `Element ${index + 1} von ${itemLength}`;
