import type { StatusBar } from './types';

/** A web page can't change the status bar. */
export const statusBar: StatusBar = {
  push: () => ({ pop: () => undefined, replace: () => undefined }),
};
