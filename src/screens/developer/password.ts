import { DEVELOPER_PASSWORD } from '@/config/buildSettings';

/** A build without a password lets nobody in, not even with an empty one. */
export const isDeveloperPassword = (text: string | null): boolean =>
  DEVELOPER_PASSWORD !== '' && text === DEVELOPER_PASSWORD;
