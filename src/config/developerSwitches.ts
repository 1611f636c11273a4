import { fastStorage } from '@/platform/storage';

/** The fast store that the developers' screen shares with the loader. */
export const storage = fastStorage;

export const S_EBBO_URL = 'ebboUrl';
/** Every load fetches the stored address as it stands, unchecked. */
export const S_EBBO_SKIP_UPDATE = 'ebboSkipUpdate';
export const S_EBBO_LOCAL = 'ebboLocal';
