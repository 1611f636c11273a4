import { log } from '../state';
import { isIos } from './base';

/** Puts a window or page above everything else. */
const raise = (element: HTMLElement): void => {
  element.popover = 'manual';
  element.showPopover();
};

/** An iPhone opens no window from below another one, or from below a modal page. */
export const presentWindow = (element: HTMLElement): boolean => {
  if (
    isIos() &&
    [...document.querySelectorAll('#phone :popover-open')].some((other) => !other.contains(element))
  ) {
    log.errors.push(
      'A window doesn’t open, because another window or a modal page is already open above its page',
    );
    return false;
  }
  raise(element);
  return true;
};

/** On iPhones a modal page lies above the app’s other views, whatever their order is, unless it is the first of its stack. */
export const presentPage = (element: HTMLElement, presentation = 'push'): void => {
  if (isIos() && presentation !== 'push' && element.previousElementSibling) raise(element);
};

/** An iPhone keeps the windows of a page that it takes off the screen, until the app closes them. */
export const checkWindows = (page: Element): void => {
  setTimeout(() => {
    const isBlocked =
      isIos() && page.classList.contains('away') && page.querySelector('.modal:popover-open');
    if (isBlocked) log.errors.push('The window of a hidden page stays open and takes every touch');
  }, 1000);
};
