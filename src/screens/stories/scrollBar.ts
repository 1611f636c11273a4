const FADE_WAY = 50;

type Sizes = {
  /** Heights of what is seen of a text, and of the text as a whole. */
  view: number;
  content: number;
  /** What neither the bar nor its way may cover. */
  reserved: number;
};

/** Length and way of the thumb beside a text; `scale` turns the text's way into the thumb's. */
export const getScrollBar = ({ view, content, reserved }: Sizes) => {
  const track = Math.max(0, view - reserved);
  const whole = Math.max(1, content - reserved);
  const scale = Math.min(1, track / whole);
  return { track, thumb: track * scale, scale };
};

/** The lower edge fades as long as there is more to come: from the first offset to the second. */
export const getFadeRange = ({ view, content }: Omit<Sizes, 'reserved'>): [number, number] => {
  const way = content - view;
  const start = Math.max(0.8, way - FADE_WAY);
  // An animation needs its end behind its start, however little there is to scroll.
  return [start, Math.max(way, start + 0.2)];
};
