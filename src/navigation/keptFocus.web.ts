import { UIManager } from 'react-native';
import { accessibility } from '@/platform/accessibility';
import { keyboard } from '@/platform/keyboard';
import { navigationRef } from '@/signals/navigation';
import { getCurrentTab } from '@/signals/pages';
import { forgetOpener, isInSheet, noteFocus, rememberOpener } from './focusNearby';
import { focusScrolledPage, ignoreHeldEnter, pressTab, scrollPageByWheel } from './scrollKeys';
import { dimTapped } from './tapDimming';

const manager = UIManager as unknown as { focus: (element: HTMLElement) => void };
const { focus } = manager;
/** A closing sheet gives the focus back to its button; the library would scroll the page to it. */
manager.focus = (element) => {
  element.focus({ preventScroll: true });
  // The library can also give it to what isn't a control. A button that can't take it is on a page
  // that is hidden now, and the library would remove it from the Tab order.
  if (document.activeElement !== element && !element.matches('button')) focus(element);
};

const getPage = (): string => navigationRef.current?.getCurrentRoute()?.key ?? '';

/** The browser drops the focus of a hidden page when it draws, so after the next frame. */
const afterDrawing = (run: () => void): void =>
  void requestAnimationFrame(() => requestAnimationFrame(run));

/** For each page, the control that led away from it. */
const controls = new Map<string, WeakRef<Element>>();

let lastTab: string | undefined;

/** The side menu stays in memory, but begins at its top when it is opened again. */
const beginMenu = (): void => {
  const tab = getCurrentTab();
  if (tab === 'SideMenuTab' && tab !== lastTab) controls.delete(getPage());
  lastTab = tab;
};

/** A page that loads gets its title late. */
const TITLE_MS = 1000;
let titleTimer: ReturnType<typeof setTimeout>;
let toldTitle = '';

/** A browser's screen reader says nothing about a page that opens without being loaded. */
const tellTitle = (): void => {
  clearTimeout(titleTimer);
  titleTimer = setTimeout(() => {
    if (document.title === toldTitle) return;
    toldTitle = document.title;
    accessibility.announceShown(toldTitle, true);
  }, TITLE_MS);
};

/**
 * Safari gives a pressed button the focus only if it has a `tabindex`. Without the focus, suggestions
 * below a field would disappear before the tap on one of them arrives.
 */
const letPressFocus = ({ target }: PointerEvent): void =>
  (target as Element).closest('button:not([tabindex])')?.setAttribute('tabindex', '0');

const remember = (): void => {
  const control = document.activeElement;
  // A text field leads nowhere, and its focus would open a phone's keyboard.
  if (!control || keyboard.isTyping()) return;
  // A sheet is gone when the listener comes back, but the button that opened it is there.
  if (!isInSheet(control)) controls.set(getPage(), new WeakRef(control));
  rememberOpener(control);
};

/** At its end, a live stream's seek bar starts the stream afresh, and disappears meanwhile. */
const movesSlider = (key: string): boolean =>
  /^(Arrow|Page|End)/.test(key) && document.activeElement?.getAttribute('role') === 'slider';

const handleKey = ({ key }: KeyboardEvent): void => {
  if (key === 'Enter' || key === ' ' || movesSlider(key)) remember();
};

const handlePointer = ({ pointerType, pressure }: PointerEvent): void => {
  // Many screen readers press a control as a mouse would, but without any pressure.
  if (pointerType === 'mouse' && pressure === 0) {
    remember();
    return;
  }
  // Listeners who tap or click would only wonder about a focus ring.
  controls.delete(getPage());
  forgetOpener();
};

document.addEventListener('focusin', noteFocus);
document.addEventListener('keydown', handleKey, true);
document.addEventListener('pointerdown', handlePointer, true);
document.addEventListener('pointerdown', letPressFocus, true);
document.addEventListener('keydown', ignoreHeldEnter, true);
document.addEventListener('keydown', pressTab);
document.addEventListener('keydown', focusScrolledPage);
document.addEventListener('wheel', scrollPageByWheel);
document.addEventListener('pointerdown', dimTapped, true);

/**
 * In a browser, a page that is covered loses the keyboard's focus. Call this after each change of
 * page: it gives the focus back to the control that led away from the current page, and has the
 * page's title read out.
 */
export const returnFocus = (): void => {
  beginMenu();
  tellTitle();
  forgetOpener();
  afterDrawing(() => {
    const control = controls.get(getPage())?.deref();
    if (accessibility.isFocusFree() && control instanceof HTMLElement) {
      control.focus({ preventScroll: true });
    }
  });
};
