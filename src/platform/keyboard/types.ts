import type { Subscription } from '../shared/emitter';

export type KeyboardState = {
  visible: boolean;
  /** Points of the page that the keyboard covers: 0 where the page becomes smaller instead. */
  height: number;
};

export interface Keyboard {
  getState(): KeyboardState;
  /** A text field has the focus, with or without a keyboard on the screen. */
  isTyping(): boolean;
  /** The device has an on-screen keyboard, where Return starts a new line. */
  isOnScreen(): boolean;
  dismiss(): void;
  subscribe(listener: (state: KeyboardState) => void): Subscription;
}
