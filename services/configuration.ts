import { version } from '../package.json';
import { SERVICES_URL } from '../src/config/buildSettings';
import { profiles } from '../src/config/profiles/all';
import type { EbboConfig } from '../src/config/types';

const texts = new Map<string, string>();

/** The address for crash reports. It needs a key, but any key will do. */
const getCollector = (baseUrl: string): string => {
  const address = new URL('/crash/1', baseUrl);
  address.username = 'services';
  return address.href;
};

/** Enables crash reports for the current version, with a setting to switch them off. */
const withReports = (profile: EbboConfig): EbboConfig => ({
  ...profile,
  sentryConfiguration: { ...profile.sentryConfiguration, enabledAppReleases: [version] },
  settingsConfiguration: {
    ...profile.settingsConfiguration,
    settingsElements: {
      ...profile.settingsConfiguration.settingsElements,
      SENTRY: { sectionId: 'general', position: 30 },
    },
  },
});

/** Not `profiles[station]`, which would also find names like "constructor". */
export const findProfile = (station: string): EbboConfig | undefined =>
  Object.entries(profiles).find(([key]) => key === station)?.[1];

/** A station's configuration; its links use the address at which the app reaches the services. */
export const configurationOf = (station: string, baseUrl: string): string | null => {
  const profile = findProfile(station);
  if (!profile) return null;
  const text = texts.get(station) ?? JSON.stringify(withReports(profile));
  texts.set(station, text);
  return text
    .replaceAll(SERVICES_URL, baseUrl)
    .replace('"dsn":""', `"dsn":"${getCollector(baseUrl)}"`);
};
