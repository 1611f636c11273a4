import type { KeepHiddenPages } from './types';

/** Phones do so by themselves. */
export const keepHiddenPages: KeepHiddenPages = () => undefined;
