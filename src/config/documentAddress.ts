/*
 * Builds the address that the configuration is loaded from: dev and stage read their test copies
 * from the mirror, and any other environment, such as live, reads from the services host.
 */
import { getGlobalEnv, station } from './buildConstants';
import { CONFIG_MIRROR_URL, SERVICES_URL } from './buildSettings';

/** The document's test copy; each environment has its own. */
export const getGHPagesEbboConfigPath = (environment: string): string =>
  `${CONFIG_MIRROR_URL}/${environment}/hfapps-config.${station}.json`;

export const getDefaultEbboConfigPath = (): string => {
  const environment = getGlobalEnv();
  return environment === 'dev' || environment === 'stage'
    ? getGHPagesEbboConfigPath(environment)
    : `${SERVICES_URL}/Konfigurationsdateien_Hoerfunk_Apps/${station}/${environment}/hfapps-config.json`;
};
