const ignore = (event: Event): void => {
  event.stopPropagation();
  event.preventDefault();
};

/** For the end of a drag: the pointer may still be above a button, which would take it for a press. */
export const ignoreClick = (): void => {
  const stop = (): void => {
    removeEventListener('click', ignore, true);
    removeEventListener('touchstart', stop, true);
  };
  addEventListener('click', ignore, true);
  // On a slow phone the next tap can come before the timer.
  addEventListener('touchstart', stop, true);
  setTimeout(stop);
};

/**
 * For what opens below a finger that is still held: the browser would press what has come to lie
 * there when the finger leaves.
 */
export const ignoreRelease = (): void => {
  const next = new AbortController();
  const options = { capture: true, signal: next.signal };
  const ignoreTap = (event: MouseEvent): void => {
    // Some phones make no click of a long press. The next one may come from a key or a screen reader.
    if (event.detail > 0) ignore(event);
  };
  const ignoreNext = (): void => addEventListener('click', ignoreTap, { ...options, once: true });
  // On a slow phone the click comes late, so it has no time limit.
  addEventListener('pointerup', ignoreNext, options);
  // If no finger is down, none leaves before it has come.
  addEventListener('pointerdown', () => next.abort(), options);
};
