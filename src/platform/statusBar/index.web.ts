import type { StatusBar } from './types';

/** The bar above a page belongs to the browser. */
export const statusBar: StatusBar = {
  push: () => ({ pop: () => undefined, replace: () => undefined }),
};
