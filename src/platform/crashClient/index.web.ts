/*
 * Creates the browser's crash client, with app id and version as the release.
 */
import { deviceFacts } from '../deviceFacts';
import { createHttpClient } from './httpClient';

export const crashClient = createHttpClient({
  release: `${deviceFacts.bundleId}@${deviceFacts.appVersion}`,
  userAgent: navigator.userAgent,
});
