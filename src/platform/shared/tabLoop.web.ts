const FOCUSABLE = 'button, input, a[href], iframe, [tabindex]:not([tabindex="-1"])';

/** A story's other slides lie hidden beside the shown one, and don't take the focus. */
const isVisible = (item: HTMLElement): boolean => getComputedStyle(item).visibility === 'visible';

/** Keeps the Tab key inside a layer; otherwise the focus would move to the browser's toolbar. */
export const loopTab = (event: KeyboardEvent): void => {
  if (event.key !== 'Tab') return;
  const layer = event.currentTarget as HTMLElement;
  const items = [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(isVisible);
  const [edge, next] = event.shiftKey ? [items[0], items.at(-1)] : [items.at(-1), items[0]];
  if (event.target !== edge && event.target !== layer) return;
  event.preventDefault();
  next?.focus();
};
