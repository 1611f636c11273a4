const FADE_WAY = 50;

type Sizes = {
  /** Heights of the visible part of a text, and of the whole text. */
  view: number;
  content: number;
  /** The height that the scroll bar must leave free. */
  heightReducer: number;
};

/** Length and track of the scroll thumb; `multiplier` converts the text's way into the thumb's. */
export const getScrollBar = ({ view, content, heightReducer }: Sizes) => {
  const track = Math.max(0, view - heightReducer);
  const whole = Math.max(1, content - heightReducer);
  const multiplier = Math.min(1, track / whole);
  return { track, thumb: track * multiplier, multiplier };
};

/** The lower edge is faded until the end is near: the fade disappears between these two offsets. */
export const getFadeRange = ({ view, content }: Omit<Sizes, 'heightReducer'>): [number, number] => {
  const thresh = content - view;
  const start = Math.max(0.8, thresh - FADE_WAY);
  // An animation must end after its start, even if there is little to scroll.
  return [start, Math.max(thresh, start + 0.2)];
};
