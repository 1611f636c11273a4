import type { Subscription } from '../shared/emitter';

export interface Keyboard {
  isVisible(): boolean;
  /** A text field has the focus, with or without a keyboard on the screen. */
  isTyping(): boolean;
  dismiss(): void;
  /** Points that the keyboard covers; 0 when it hides. */
  subscribe(listener: (height: number) => void): Subscription;
}
