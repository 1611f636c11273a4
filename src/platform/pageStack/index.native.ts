import type { PageStack } from './types';

export const pageStack: PageStack = {
  keep: () => ({ remove: () => undefined }),
  restore: () => undefined,
};
