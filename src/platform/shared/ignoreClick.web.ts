/** For the end of a drag: the pointer may still be above a button, which would take it for a press. */
export const ignoreClick = (): void => {
  const ignore = (event: Event): void => event.stopPropagation();
  addEventListener('click', ignore, { capture: true });
  setTimeout(() => removeEventListener('click', ignore, { capture: true }));
};
