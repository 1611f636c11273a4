/* eslint-disable @typescript-eslint/no-require-imports -- an import would load all seven */
import { deviceFacts } from '@/platform/deviceFacts';
import { type EbboConfig } from './types';

type ProfileModule = { profile: EbboConfig };

/**
 * The bundler removes the other stations' profiles. This works only if each condition contains the
 * environment variable itself.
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

/** The build's own configuration; the app uses it until the station's has been loaded. */
export const getLocalEbboConfig = (): EbboConfig => localConfig;
