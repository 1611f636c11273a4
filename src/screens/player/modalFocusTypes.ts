import { type RefObject } from 'react';

export type ModalFocusOptions = {
  root: RefObject<unknown>;
  isOpen: boolean;
  /** Escape, or the phone's back button. */
  onBack: () => void;
};
