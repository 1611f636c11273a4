import type { Keyboard, KeyboardState } from './types';

/** Smaller changes of the height are caused by the browser's toolbars, not by a keyboard. */
const LEAST_HEIGHT = 120;

const isTyping = (): boolean =>
  document.activeElement?.matches('input, textarea, [contenteditable]') ?? false;

const isOnScreen = (): boolean =>
  globalThis.matchMedia('(hover: none) and (pointer: coarse)').matches;

const readPage = () => ({ width: globalThis.innerWidth, height: globalThis.innerHeight });

/** The size of the page without a keyboard. */
let free = readPage();

const noteFreePage = (): void => {
  const { width, height } = readPage();
  if (!isTyping() || height > free.height) free = { width, height };
  // Turned while typing: only the former width tells how high the page is without the keyboard.
  if (width !== free.width) free = { width, height: Math.max(height, Math.min(width, free.width)) };
};

/**
 * Browsers have no keyboard event. In most, the keyboard reduces the height of the visual viewport;
 * so does zooming in, which covers nothing. In others, such as those inside other apps, the page
 * itself becomes smaller.
 */
const readState = (): KeyboardState => {
  const { height: seen = Infinity, scale = 1 } = globalThis.visualViewport ?? {};
  const covered = globalThis.innerHeight - seen * scale;
  const isCovering = covered >= LEAST_HEIGHT;
  const isPageReduced = isOnScreen() && free.height - globalThis.innerHeight >= LEAST_HEIGHT;
  return {
    visible: isTyping() && (isCovering || isPageReduced),
    height: isCovering ? covered : 0,
  };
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
  getState: readState,
  isTyping,
  isOnScreen,
  dismiss: () => {
    // A button that has been pressed by a key keeps the focus.
    if (isTyping()) (document.activeElement as HTMLElement).blur();
  },
  subscribe: (listener) => {
    let last = readState();
    const report = (): void => {
      noteFreePage();
      const now = readState();
      if (now.visible !== last.visible || now.height !== last.height) {
        last = now;
        listener(now);
        undoShift();
      }
    };
    // A page that became smaller for another reason, as in split screen, doesn't grow afterwards.
    let blurTimer: ReturnType<typeof setTimeout>;
    const reportBlur = (): void => {
      clearTimeout(blurTimer);
      blurTimer = setTimeout(report, OPENING_MS);
    };
    const viewport = globalThis.visualViewport;
    viewport?.addEventListener('resize', report);
    document.addEventListener('focusout', reportBlur);
    return {
      remove: () => {
        clearTimeout(blurTimer);
        viewport?.removeEventListener('resize', report);
        document.removeEventListener('focusout', reportBlur);
      },
    };
  },
};
