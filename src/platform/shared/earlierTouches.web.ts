/** Some browsers count a finger's time from another moment, and it would seem to be hours late. */
const LONGEST_DELAY_MS = 10_000;
const TOUCHES = ['touchstart', 'mousedown', 'click'];

/**
 * A busy browser hears of a touch late, and then finds a new layer where the finger has met the
 * page below. The layer ignores such touches, so that the second tap on a slow phone presses nothing.
 */
export const ignoreEarlierTouches = (layer: HTMLElement): (() => void) => {
  // By the clock of the events, which needn't be that of the page.
  const openedAt = new Event('open').timeStamp;
  const ignore = (event: Event): void => {
    const lead = openedAt - event.timeStamp;
    if (lead <= 0 || lead > LONGEST_DELAY_MS) return;
    event.stopPropagation();
    if (event.type === 'click') event.preventDefault();
  };
  for (const type of TOUCHES) {
    // Otherwise the browser would wait for the app before it scrolls.
    layer.addEventListener(type, ignore, { capture: true, passive: type !== 'click' });
  }
  return () => TOUCHES.forEach((type) => layer.removeEventListener(type, ignore, true));
};
