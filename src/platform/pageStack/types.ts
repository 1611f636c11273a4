/**
 * The browser's address contains only the current page. After a reload, the pages of all history
 * entries are restored from here, each with the pages below it. Phones don't restore them.
 */
export interface PageStack {
  /** `read` is called when the listener leaves the tab. If it returns undefined, nothing is kept. */
  keep(read: () => object[] | undefined): void;
  restore(): object[] | undefined;
  /** Calls back once the browser has gone back as far as the navigation has. */
  whenStepped(callBack: () => void): void;
}
