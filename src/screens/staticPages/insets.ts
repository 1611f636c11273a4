/** Space between the page's edges and its texts. */
export const INSET = 20;
