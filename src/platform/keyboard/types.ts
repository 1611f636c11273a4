import type { Subscription } from '../shared/emitter';

export interface Keyboard {
  isVisible(): boolean;
  /** A text field has the focus, with or without a keyboard on the screen. */
  isTyping(): boolean;
  /** The device has an on-screen keyboard, where Return starts a new line. */
  isOnScreen(): boolean;
  dismiss(): void;
  /** Points that the keyboard covers; 0 when it hides. */
  subscribe(listener: (height: number) => void): Subscription;
}
