import type { Subscription } from '../shared/emitter';

/**
 * The browser's address contains only the current page. After a reload, the pages below it are
 * restored from here. Phones don't restore them.
 */
export interface PageStack {
  /** `read` is called when the browser leaves the app. If it returns undefined, nothing is kept. */
  keep(read: () => object | undefined): Subscription;
  restore(): object | undefined;
}
