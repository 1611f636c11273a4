import { type KeyFocusOptions } from './keyFocusTypes';

/** Phones tell the app about their screen reader. */
export const useKeyFocus = (_options: KeyFocusOptions): boolean => false;
