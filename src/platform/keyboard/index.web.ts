import type { Keyboard } from './types';

/** Smaller losses of height are the browser's own bars. */
const LEAST_HEIGHT = 120;

const isTyping = (): boolean =>
  document.activeElement?.matches('input, textarea, [contenteditable]') ?? false;

/** Phones' browsers shrink the visual part of the page by their keyboard; nothing else tells. */
const height = (): number => {
  const covered = globalThis.innerHeight - (globalThis.visualViewport?.height ?? Infinity);
  return isTyping() && covered >= LEAST_HEIGHT ? covered : 0;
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
      }
    };
    const viewport = globalThis.visualViewport;
    viewport?.addEventListener('resize', report);
    return { remove: () => viewport?.removeEventListener('resize', report) };
  },
};
