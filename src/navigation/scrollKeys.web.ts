import { keyboard } from '@/platform/keyboard';
import { focusArea } from '@/platform/shared/focusArea';

const scrollKeys = new Set(['ArrowDown', 'ArrowUp', 'End', 'Home', 'PageDown', 'PageUp', ' ']);

const findScroller = (start: Element | null): HTMLElement | undefined => {
  // A drawing isn't an `HTMLElement`, but the area around it is.
  for (let area = start; area; area = area.parentElement) {
    const isLonger = area.scrollHeight > area.clientHeight;
    const canScroll = isLonger && /auto|scroll/.test(getComputedStyle(area).overflowY);
    if (canScroll && area instanceof HTMLElement) return area;
  }
  return undefined;
};

const findPage = (): HTMLElement | undefined =>
  findScroller(document.elementFromPoint(innerWidth / 2, innerHeight / 2));

/**
 * Browsers scroll the area that has the focus. A page that has just opened has none, nor has it
 * after a click on the tab bar, so the first key moves the focus to the page.
 */
export const focusScrolledPage = (event: KeyboardEvent): void => {
  const { key, altKey, ctrlKey, metaKey, defaultPrevented } = event;
  if (!scrollKeys.has(key) || altKey || ctrlKey || metaKey || defaultPrevented) return;
  const focused = document.activeElement;
  const isPress = key === ' ' && !focused?.matches('body, main');
  if (isPress || keyboard.isTyping() || findScroller(focused)) return;
  const page = findPage();
  if (page) focusArea(page);
};

/**
 * The header, the player and the tab bar lie beside the page, not in it, so the browser scrolls
 * nothing there. But that is where the mouse rests after a click on a tab or on "back".
 */
export const scrollPageByWheel = (event: WheelEvent): void => {
  const { target, deltaY, ctrlKey, shiftKey } = event;
  // With Ctrl, the browser zooms; with Shift, it scrolls sideways.
  if (ctrlKey || shiftKey || findScroller(target as Element)) return;
  const page = findPage();
  if (page) page.scrollTop += deltaY;
};

/**
 * Browsers press a button again and again while Enter is held. Someone who lets go late would also
 * press what the button has opened.
 */
export const ignoreHeldEnter = (event: KeyboardEvent): void => {
  if (event.key === 'Enter' && event.repeat && !keyboard.isTyping()) event.preventDefault();
};

const tabSteps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/**
 * The library presses tabs only by Enter, and Space would scroll the page. Screen readers tell their
 * listeners to go from tab to tab with the arrow keys.
 */
export const pressTab = (event: KeyboardEvent): void => {
  const { key, altKey, ctrlKey, metaKey } = event;
  const focused = document.activeElement;
  if (altKey || ctrlKey || metaKey || focused?.getAttribute('role') !== 'tab') return;
  const step = tabSteps[key];
  if (step) {
    const tabs = [...(focused.closest('[role="tablist"]')?.querySelectorAll('[role="tab"]') ?? [])];
    (tabs[tabs.indexOf(focused) + step] as HTMLElement | undefined)?.focus();
  } else if (key === ' ') {
    (focused as HTMLElement).click();
  } else {
    return;
  }
  event.preventDefault();
};
