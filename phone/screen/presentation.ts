import { log } from '../state';
import { isIos } from './base';

/** Puts a window or page above everything else. */
const raise = (element: HTMLElement): void => {
  element.popover = 'manual';
  element.showPopover();
};

/** An iPhone ignores a window that is asked for from below another one, or from below a modal page. */
export const presentWindow = (element: HTMLElement): boolean => {
  const others = [...document.querySelectorAll('#phone :popover-open')];
  if (isIos() && others.some((other) => !other.contains(element))) return false;
  raise(element);
  return true;
};

/** The time in which an iPhone moves its own windows away. */
const LEAVING_MS = 500;

/** Covers an iPhone's app with a camera, a web page or the like; the returned function closes it. */
export const openSystemWindow = (title = '', handleTap?: () => void): (() => void) => {
  const element = document.createElement('div');
  element.className = 'system';
  element.textContent = title;
  element.onclick = () => handleTap?.();
  if (isIos()) {
    document.querySelector('#phone')!.append(element);
    raise(element);
  }
  return () => void setTimeout(() => element.remove(), LEAVING_MS);
};

/** For an app's window that closes: an iPhone closes what is above it instead, and it stays. */
export const checkAbove = (): void => {
  if (document.querySelector('#phone > .system'))
    log.errors.push('A window closes below one of the system, so it stays and takes every touch');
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
