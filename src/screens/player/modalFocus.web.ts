import { useEffect, useRef } from 'react';
import { accessibility } from '@/platform/accessibility';
import { focusArea } from '@/platform/shared/focusArea';
import { RouteObservable } from '@/signals/navigation';
import { type ModalFocusOptions } from './modalFocusTypes';

/**
 * A screen reader has to hear of the new focus before its place in the player disappears. Otherwise
 * it loses the page, and the next keys say nothing.
 */
const LEAVE_MS = 100;

const getPage = (): string | undefined => RouteObservable.value?.key;

/** The keyboard can reach the player only while it is open, and then nothing else. */
export const useModalFocus = ({ root, isOpen, isDrawn }: ModalFocusOptions): void => {
  const wasOpen = useRef(false);
  useEffect(() => {
    const element = root.current;
    if (!isDrawn || !(element instanceof HTMLElement)) return;
    if (!isOpen) {
      const timer = setTimeout(() => (element.inert = true), wasOpen.current ? LEAVE_MS : 0);
      return () => clearTimeout(timer);
    }
    wasOpen.current = true;
    element.inert = false;
    const opener = document.activeElement;
    const page = getPage();
    const release = accessibility.keepFocusInside(root);
    return () => {
      release();
      const main = document.querySelector('main');
      // A page that was opened from the player begins at its top, not at the bars below it.
      if (main && getPage() !== page) focusArea(main);
      else if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isOpen, isDrawn, root]);
};
