/*
 * Creates one client, whose queue and timer all importers share.
 */
import { createHttpClient } from './httpClient';

export const analyticsClient = createHttpClient();
