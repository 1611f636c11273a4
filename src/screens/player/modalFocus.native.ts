import { type ModalFocusOptions } from './modalFocusTypes';

/** Phones have no focus to keep. */
export const useModalFocus = (_options: ModalFocusOptions): void => undefined;
