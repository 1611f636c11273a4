import type { Subscription } from '../shared/emitter';

export interface Keyboard {
  isVisible(): boolean;
  /** A text field has the focus, with or without a keyboard on the screen. */
  isTyping(): boolean;
  /** Typing takes place on the screen, where Return begins a new line. */
  isOnScreen(): boolean;
  dismiss(): void;
  /** Points that the keyboard covers; 0 when it hides. */
  subscribe(listener: (height: number) => void): Subscription;
}
