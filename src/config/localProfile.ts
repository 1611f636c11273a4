/* eslint-disable @typescript-eslint/no-require-imports -- an import would load all seven */
import { deviceFacts } from '@/platform/deviceFacts';
import { type EbboConfig } from './types';

type ProfileModule = { profile: EbboConfig };

/**
 * The bundler knows the station and drops what stands in the other branches, as long as each
 * condition names the variable itself.
 */
const { profile } = (
  process.env.EXPO_PUBLIC_STATION === 'vivanto'
    ? require('./profiles/vivanto/profile')
    : process.env.EXPO_PUBLIC_STATION === 'qrx3'
      ? require('./profiles/qrx3/profile')
      : process.env.EXPO_PUBLIC_STATION === 'qrx4'
        ? require('./profiles/qrx4/profile')
        : process.env.EXPO_PUBLIC_STATION === 'qrx5'
          ? require('./profiles/qrx5/profile')
          : process.env.EXPO_PUBLIC_STATION === 'devazevu'
            ? require('./profiles/devazevu/profile')
            : (process.env.EXPO_PUBLIC_STATION || 'orbela') === 'orbela'
              ? require('./profiles/orbela/profile')
              : require('./profiles/qrx2/profile')
) as ProfileModule;

const localConfig: EbboConfig = {
  ...profile,
  sentryConfiguration: {
    ...profile.sentryConfiguration,
    enabledAppReleases: [deviceFacts.appVersion],
  },
};

/** The build's own document: what the app works with until the station's has arrived. */
export const getLocalEbboConfig = (): EbboConfig => localConfig;
