import { type ModalFocusOptions } from './modalFocusTypes';
import { useBackWhileOpen } from './useBackWhileOpen';

export const useModalFocus = ({ isOpen, onBack }: ModalFocusOptions): void =>
  useBackWhileOpen({ isOpen, onBack });
