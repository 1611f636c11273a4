/** Between the edges of the page and its texts. */
export const INSET = 20;
