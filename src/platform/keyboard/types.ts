import type { Subscription } from '../shared/emitter';

export interface Keyboard {
  isVisible(): boolean;
  dismiss(): void;
  /** Points that the keyboard covers; 0 when it hides. */
  subscribe(listener: (height: number) => void): Subscription;
}
