import { isSeen } from './isSeen';

const FOCUSABLE = 'button, input, a[href], iframe, [tabindex]:not([tabindex="-1"])';

/** Keeps the Tab key inside a layer; otherwise the focus would move to the browser's toolbar. */
export const loopTab = (event: KeyboardEvent): void => {
  if (event.key !== 'Tab') return;
  const layer = event.currentTarget as HTMLElement;
  const items = [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(isSeen);
  const [edge, next] = event.shiftKey ? [items[0], items.at(-1)] : [items.at(-1), items[0]];
  if (event.target !== edge && event.target !== layer) return;
  event.preventDefault();
  next?.focus();
};
