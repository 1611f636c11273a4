import { type RefObject, useLayoutEffect } from 'react';
import { accessibility } from '@/platform/accessibility';
import { focusArea } from '@/platform/shared/focusArea';

/**
 * Keeps the keyboard in the introduction. Its first text gets the focus, so that a screen reader
 * reads it out, and afterwards the button that has opened it, or the page below.
 */
export const useIntroductionFocus = (
  layer: RefObject<unknown>,
  firstText: RefObject<unknown>,
): void => {
  // Before the introduction is removed: a screen reader would lose its place with the focus.
  useLayoutEffect(() => {
    const opener = document.activeElement;
    const release = accessibility.keepFocusInside(layer);
    if (firstText.current instanceof HTMLElement) focusArea(firstText.current);
    return () => {
      release();
      if (opener instanceof HTMLButtonElement) {
        opener.focus({ preventScroll: true });
        if (document.activeElement === opener) return;
      }
      const page = document.querySelector('main');
      if (page) focusArea(page);
    };
  }, [layer, firstText]);
};
