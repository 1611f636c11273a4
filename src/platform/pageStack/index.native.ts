/*
 * Keeps no pages, so a restore finds nothing, and runs a step's callback at once, before
 * `whenStepped` returns.
 */
import type { PageStack } from './types';

export const pageStack: PageStack = {
  keep: () => undefined,
  restore: () => undefined,
  whenStepped: (callBack) => callBack(),
};
