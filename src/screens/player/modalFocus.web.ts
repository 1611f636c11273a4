import { useEffect, useRef } from 'react';
import { type ModalFocusOptions } from './modalFocusTypes';

const FOCUSABLE = 'button, a[href], input, [tabindex]:not([tabindex="-1"])';

/** The focus goes round within the player while it covers the page. */
const keepFocusInside = (root: HTMLElement) => (event: KeyboardEvent) => {
  if (event.key !== 'Tab') return;
  const elements = [...root.querySelectorAll<HTMLElement>(FOCUSABLE)];
  const [first, last] = [elements[0], elements.at(-1)];
  const isOutside = !root.contains(document.activeElement);
  const leaves = document.activeElement === (event.shiftKey ? first : last);
  // Sheets above the player look after their own focus.
  if (isOutside && document.activeElement !== document.body) return;
  if (!isOutside && !leaves) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
};

/** Keys reach the player only while it is open, and nothing else then. */
export const useModalFocus = ({ root, isOpen }: ModalFocusOptions): void => {
  const opener = useRef<Element | null>(null);

  useEffect(() => {
    const element = root.current;
    if (!(element instanceof HTMLElement)) return;
    element.inert = !isOpen;
    if (!isOpen) return;
    opener.current = document.activeElement;
    const handleTab = keepFocusInside(element);
    document.addEventListener('keydown', handleTab);
    return () => {
      document.removeEventListener('keydown', handleTab);
      if (opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
    };
  }, [isOpen, root]);
};
