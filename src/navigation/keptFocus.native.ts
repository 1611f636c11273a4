import { keyboard } from '@/platform/keyboard';

/** Phones keep the focus of each page themselves. */
export const returnFocus = (): void => undefined;

/** Phones tell the app only of a text field that has the focus. */
export const isFocusFree = (): boolean => !keyboard.isTyping();
