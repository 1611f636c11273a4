import { useCallback, useEffect, useRef } from 'react';
import { keyboard } from '@/platform/keyboard';
import { navigationRef } from '@/signals/navigation';
import { focusScrolledPage } from './scrollKeys';

const getPage = (): string => navigationRef.current?.getCurrentRoute()?.key ?? '';

/** The browser drops the focus of a hidden page when it draws, so after the next frame. */
const afterDrawing = (run: () => void): void =>
  void requestAnimationFrame(() => requestAnimationFrame(run));

/**
 * In a browser, a page that is covered loses the keyboard's focus. The returned function gives it
 * back to the control that led away from the current page. Call it after each change of page.
 */
export const useKeptFocus = (): (() => void) => {
  const controls = useRef(new Map<string, WeakRef<Element>>());

  useEffect(() => {
    const remember = ({ key }: KeyboardEvent): void => {
      const control = document.activeElement;
      // A text field leads nowhere, and its focus would open a phone's keyboard.
      if (control && !keyboard.isTyping() && (key === 'Enter' || key === ' ')) {
        controls.current.set(getPage(), new WeakRef(control));
      }
    };
    // Listeners who tap or click would only wonder about a focus ring.
    const forget = (): void => void controls.current.delete(getPage());
    document.addEventListener('keydown', remember, true);
    document.addEventListener('pointerdown', forget, true);
    document.addEventListener('keydown', focusScrolledPage);
    return () => {
      document.removeEventListener('keydown', remember, true);
      document.removeEventListener('pointerdown', forget, true);
      document.removeEventListener('keydown', focusScrolledPage);
    };
  }, []);

  return useCallback(
    () =>
      afterDrawing(() => {
        const control = controls.current.get(getPage())?.deref();
        if (document.activeElement === document.body && control instanceof HTMLElement) {
          control.focus({ preventScroll: true });
        }
      }),
    [],
  );
};
