import { useEffect } from 'react';
import { accessibility } from '@/platform/accessibility';
import { type ModalFocusOptions } from './modalFocusTypes';

/** The keyboard can reach the player only while it is open, and then nothing else. */
export const useModalFocus = ({ root, isOpen, isDrawn }: ModalFocusOptions): void => {
  useEffect(() => {
    const element = root.current;
    if (!isDrawn || !(element instanceof HTMLElement)) return;
    element.inert = !isOpen;
    if (!isOpen) return;
    const opener = document.activeElement;
    const release = accessibility.keepFocusInside(root);
    return () => {
      release();
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isOpen, isDrawn, root]);
};
