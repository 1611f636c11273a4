import { DEVELOPER_PASSWORD } from '@/config/buildSettings';

/** Without a configured password nobody gets in, not even with an empty one. */
export const isDeveloperPassword = (text: string | null): boolean =>
  DEVELOPER_PASSWORD !== '' && text === DEVELOPER_PASSWORD;
