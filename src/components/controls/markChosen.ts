/**
 * Marks the chosen one of several controls for the web version. With forced colours the browser
 * drops the backgrounds that show it, and the page's own style frames it instead.
 */
export const markChosen = (isChosen: boolean): object =>
  isChosen ? { dataSet: { chosen: '' } } : {};

/** Marks a box that only its background shows. With forced colours it is framed in the same way. */
export const markBox: object = { dataSet: { box: '' } };

/** The same for a small button, which a finger may also press a little beside; see `touchMargin`. */
export const markSmallBox: object = { dataSet: { box: '', small: '' } };
