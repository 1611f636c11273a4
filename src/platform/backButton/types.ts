import type { Subscription } from '../shared/emitter';

export interface BackButton {
  /** The newest listener is asked first; one that answers true consumes the press. */
  subscribe(listener: () => boolean): Subscription;
}
