/** For a control that fills a frame: the frame would cut off a focus ring around the control. */
export const innerFocusRing = { outlineOffset: -3 };

/** For a frame that would cut off the focus ring of a control in it; the page's own style helps. */
export const markFrame: object = { dataSet: { clipped: '' } };

/** The room that a list leaves around its controls, where it would cut off their focus rings. */
export const RING_ROOM = 3;
