import type { Subscription } from '../shared/emitter';

export interface BackButton {
  /** The newest listener is asked first; one that answers true consumes the press. */
  subscribe(listener: () => boolean): Subscription;
  /** For what lies over the page until it is removed: back closes it and nothing else. */
  cover(close: () => void): Subscription;
}
