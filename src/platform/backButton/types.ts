import type { Subscription } from '../shared/emitter';

export interface BackButton {
  /** The newest callback is called first. If it returns true, the others aren't called. */
  subscribe(listener: () => boolean): Subscription;
  /** For layers above the page: until the subscription is removed, "back" only closes the layer. */
  cover(close: () => void): Subscription;
}
