import type { Subscription } from '../shared/emitter';

/**
 * An address names one page, not those beneath it. A browser that loads the same page anew gets
 * them back from here; a phone begins anew.
 */
export interface PageStack {
  /** `read` is asked when the browser leaves the app; undefined keeps nothing. */
  keep(read: () => object | undefined): Subscription;
  restore(): object | undefined;
}
