import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import packageFile from './package.json';
import stations from './stations.json';

type StationKey = keyof typeof stations;

const key = (process.env.EXPO_PUBLIC_STATION ?? process.env.STATION ?? 'orbela') as StationKey;
const station = stations[key];
if (!station) {
  throw new Error(`There is no station "${key}". Known: ${Object.keys(stations).join(', ')}`);
}

/** Each station has its own pictures; a build without them falls back to Expo's own. */
const picture = (name: string): string | undefined => {
  const path = `./src/assets/app/${key}/${name}.png`;
  return existsSync(path) ? path : undefined;
};

const identifier = `de.stationradio.${key}`;

const config: ExpoConfig = {
  name: station.name,
  slug: `station-radio-${key}`,
  version: packageFile.version,
  scheme: 'rerove',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  backgroundColor: station.background,
  icon: picture('icon'),
  ios: {
    bundleIdentifier: identifier,
    buildNumber: '1',
    supportsTablet: true,
    infoPlist: { UIBackgroundModes: ['audio', 'remote-notification'] },
  },
  android: {
    package: identifier,
    versionCode: 1,
    adaptiveIcon: {
      foregroundImage: picture('adaptive-icon'),
      backgroundColor: station.background,
    },
    permissions: ['android.permission.VIBRATE', 'android.permission.FOREGROUND_SERVICE'],
  },
  web: { bundler: 'metro', output: 'single', favicon: picture('favicon'), lang: 'de' },
  plugins: [
    [
      'expo-splash-screen',
      { image: picture('splash'), backgroundColor: station.background, imageWidth: 200 },
    ],
    'expo-font',
    'expo-audio',
    'expo-video',
    'expo-notifications',
    'expo-screen-orientation',
    'react-native-google-cast',
  ],
  experiments: { reactCompiler: true },
  extra: { station: key },
};

export default config;
