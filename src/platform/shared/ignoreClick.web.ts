/** For the end of a drag: the pointer may still be above a button, which would take it for a press. */
export const ignoreClick = (): void => {
  const ignore = (event: Event): void => {
    event.stopPropagation();
    event.preventDefault();
  };
  const stop = (): void => {
    removeEventListener('click', ignore, true);
    removeEventListener('touchstart', stop, true);
  };
  addEventListener('click', ignore, true);
  // On a slow phone the next tap can come before the timer.
  addEventListener('touchstart', stop, true);
  setTimeout(stop);
};
