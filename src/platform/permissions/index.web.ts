import type { Permissions } from './types';

/** Browsers can't list all permissions. */
export const permissions: Permissions = { names: [], check: async () => 'unavailable' };
