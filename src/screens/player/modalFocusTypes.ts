import { type RefObject } from 'react';

export type ModalFocusOptions = {
  root: RefObject<unknown>;
  isOpen: boolean;
};
