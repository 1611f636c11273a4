import type { KeepHiddenPages } from './types';

/** Phones keep hidden pages automatically. */
export const keepHiddenPages: KeepHiddenPages = () => undefined;
