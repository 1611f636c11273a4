import { type ModalFocusOptions } from './modalFocusTypes';

/** Phones have no keyboard focus to keep. */
export const useModalFocus = (_options: ModalFocusOptions): void => undefined;
