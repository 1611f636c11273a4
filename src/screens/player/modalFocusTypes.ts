import { type RefObject } from 'react';

export type ModalFocusOptions = {
  root: RefObject<unknown>;
  isOpen: boolean;
  /** False while the player isn't mounted. */
  isDrawn: boolean;
};
