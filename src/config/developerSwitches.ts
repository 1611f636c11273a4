import { fastStorage } from '@/platform/storage';

/** The fast store that the developers' screen shares with the loader. */
export const storage = fastStorage;

export const S_EBBO_URL = 'ebboUrl';
/** If set, the configuration is loaded from the stored address without any checks. */
export const S_EBBO_SKIP_UPDATE = 'ebboSkipUpdate';
export const S_EBBO_LOCAL = 'ebboLocal';
