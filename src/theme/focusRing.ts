/** For a control that fills a frame: the frame would cut off a focus ring around the control. */
export const innerFocusRing = { outlineOffset: -3 };
