import type { Keyboard } from './types';

/** Smaller changes of the height are caused by the browser's toolbars, not by a keyboard. */
const LEAST_HEIGHT = 120;

const isTyping = (): boolean =>
  document.activeElement?.matches('input, textarea, [contenteditable]') ?? false;

/**
 * Browsers have no keyboard event, but the keyboard reduces the height of the visual viewport. So
 * does zooming in, which covers nothing.
 */
const height = (): number => {
  const { height: seen = Infinity, scale = 1 } = globalThis.visualViewport ?? {};
  const covered = globalThis.innerHeight - seen * scale;
  return isTyping() && covered >= LEAST_HEIGHT ? covered : 0;
};

/** After this time the keyboard is open, and the app has made room for it. */
const OPENING_MS = 500;
let timer: ReturnType<typeof setTimeout>;

/**
 * Phones' browsers move the whole page up until the field is above the keyboard. Where the app has
 * done so itself, the field would be beyond the top then.
 */
const undoShift = (): void => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    const { height: seen, offsetTop, pageTop, scale } = globalThis.visualViewport!;
    const bottom = document.activeElement?.getBoundingClientRect().bottom ?? 0;
    const isClear = bottom + pageTop - offsetTop <= seen;
    if (pageTop > 0 && isTyping() && isClear && scale === 1) globalThis.scrollTo(0, 0);
  }, OPENING_MS);
};

export const keyboard: Keyboard = {
  isVisible: () => height() > 0,
  isTyping,
  isOnScreen: () => globalThis.matchMedia('(hover: none) and (pointer: coarse)').matches,
  dismiss: () => {
    if (document.activeElement instanceof HTMLElement) {
      document.activeElement.blur();
    }
  },
  subscribe: (listener) => {
    let last = height();
    const report = (): void => {
      const now = height();
      if (now !== last) {
        last = now;
        listener(now);
        undoShift();
      }
    };
    const viewport = globalThis.visualViewport;
    viewport?.addEventListener('resize', report);
    return { remove: () => viewport?.removeEventListener('resize', report) };
  },
};
