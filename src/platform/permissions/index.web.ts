import type { Permissions } from './types';

/** Browsers tell of each only when it is needed. */
export const permissions: Permissions = { names: [], check: async () => 'unavailable' };
