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

/** The ground of the station's splash, which follows the launch screen. */
const launchBackground =
  'launchBackground' in station ? station.launchBackground : station.background;

/** Each station has its own pictures; a build without them falls back to Expo's own. */
const picture = (name: string): string | undefined => {
  const path = `./src/assets/app/${key}/${name}.png`;
  return existsSync(path) ? path : undefined;
};

/**
 * Fonts that are loaded at run time have no weights on Android: a bold text would fall back to
 * the system's face. Built in, each family answers to the weights it is asked for.
 */
const androidFonts = [
  { fontFamily: 'TheSansC5-5_Plain', files: { 400: 'plain', 700: 'bold' } },
  { fontFamily: 'TheSansC5-7_Bold', files: { 700: 'bold' } },
  { fontFamily: 'TheSansC5-8_ExtraBold', files: { 800: 'extrabold' } },
].map(({ fontFamily, files }) => ({
  fontFamily,
  fontDefinitions: Object.entries(files).map(([weight, face]) => ({
    path: `./src/assets/fonts/text-${face}.ttf`,
    weight: Number(weight),
  })),
}));

/** Links to the maker's own web sites open the app: named hosts vouch for it, and must be real. */
const hosts: string[] = (process.env.EXPO_PUBLIC_INTERNAL_HOSTS ?? '')
  .split(',')
  .filter(Boolean)
  .flatMap((host: string) => [host, `*.${host}`]);

const identifier = `de.stationradio.${key}`;
const buildNumber = '1';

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
    buildNumber,
    supportsTablet: true,
    infoPlist: { UIBackgroundModes: ['audio', 'remote-notification'] },
    ...(hosts.length > 0 ? { associatedDomains: hosts.map((host) => `applinks:${host}`) } : {}),
  },
  android: {
    package: identifier,
    versionCode: Number(buildNumber),
    adaptiveIcon: {
      foregroundImage: picture('adaptive-icon'),
      backgroundColor: station.background,
    },
    intentFilters: hosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      data: { scheme: 'https', host },
      category: ['BROWSABLE', 'DEFAULT'],
    })),
    permissions: [
      'android.permission.VIBRATE',
      'android.permission.FOREGROUND_SERVICE',
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: picture('favicon'), lang: 'de' },
  plugins: [
    [
      'expo-splash-screen',
      { image: picture('splash'), backgroundColor: launchBackground, imageWidth: 200 },
    ],
    ['expo-font', { android: { fonts: androidFonts } }],
    ['expo-audio', { microphonePermission: 'Damit sprichst du Nachrichten an das Studio ein.' }],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Damit nimmst du Fotos und Videos für das Studio auf.',
        microphonePermission: 'Damit sprichst du Nachrichten an das Studio ein.',
        photosPermission: 'Damit schickst du dem Studio Fotos und Videos.',
      },
    ],
    'expo-video',
    [
      'expo-location',
      { locationWhenInUsePermission: 'Damit findest du Wetter und Verkehr an deinem Standort.' },
    ],
    ['expo-notifications', { sounds: [`./src/assets/push/${key}.mp3`] }],
    'expo-screen-orientation',
    'react-native-google-cast',
  ],
  experiments: { reactCompiler: true },
  // The browser build gets nothing of the phones' sections.
  extra: {
    station: key,
    identifier,
    buildNumber,
    frameworkVersion: packageFile.dependencies['react-native'],
  },
};

export default config;
