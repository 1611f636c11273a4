import { useEffect, useRef } from 'react';
import { accessibility } from '@/platform/accessibility';
import { type ModalFocusOptions } from './modalFocusTypes';

const FOCUSABLE = 'button, a[href], input, [tabindex]:not([tabindex="-1"])';

/** Keeps the keyboard's focus inside the player while it covers the page. */
const keepFocusInside = (root: HTMLElement) => (event: KeyboardEvent) => {
  if (event.key !== 'Tab') return;
  const elements = [...root.querySelectorAll<HTMLElement>(FOCUSABLE)];
  const [first, last] = [elements[0], elements.at(-1)];
  const isOutside = !root.contains(document.activeElement);
  const leaves = document.activeElement === (event.shiftKey ? first : last);
  // Sheets above the player manage their own focus.
  if (isOutside && document.activeElement !== document.body) return;
  if (!isOutside && !leaves) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
};

/** The keyboard can reach the player only while it is open, and then nothing else. */
export const useModalFocus = ({ root, isOpen, isDrawn }: ModalFocusOptions): void => {
  const opener = useRef<Element | null>(null);

  useEffect(() => {
    const element = root.current;
    if (!isDrawn || !(element instanceof HTMLElement)) return;
    element.inert = !isOpen;
    if (!isOpen) return;
    opener.current = document.activeElement;
    const handleTab = keepFocusInside(element);
    document.addEventListener('keydown', handleTab);
    // Screen readers also reach what can't have the focus.
    const release = accessibility.keepFocusInside(root);
    return () => {
      document.removeEventListener('keydown', handleTab);
      release();
      if (opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
    };
  }, [isOpen, isDrawn, root]);
};
