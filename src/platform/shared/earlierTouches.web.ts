/** Some browsers count their touches from another moment, and would seem to be hours late. */
const LONGEST_DELAY_MS = 10_000;

/**
 * A busy browser hears of a touch late, and then finds a new layer where the finger has met the
 * page below. The layer ignores such touches, so that the second tap on a slow phone presses nothing.
 */
export const ignoreEarlierTouches = (layer: HTMLElement): (() => void) => {
  const openedAt = performance.now();
  const listening = new AbortController();
  const ignore = (event: Event): void => {
    const lead = openedAt - event.timeStamp;
    if (lead <= 0 || lead > LONGEST_DELAY_MS) return;
    event.stopPropagation();
    if (event.type === 'click') event.preventDefault();
  };
  // Passive, because the browser would otherwise wait for the app before it scrolls.
  const options = { capture: true, passive: true, signal: listening.signal };
  layer.addEventListener('touchstart', ignore, options);
  layer.addEventListener('mousedown', ignore, options);
  layer.addEventListener('click', ignore, { ...options, passive: false });
  return () => listening.abort();
};
