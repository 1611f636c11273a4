import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withGradleProperties,
  withInfoPlist,
  withMainActivity,
} from 'expo/config-plugins';
import packageFile from './package.json';
import stations from './stations.json';

type StationKey = keyof typeof stations;

const key = (process.env.EXPO_PUBLIC_STATION ?? process.env.STATION ?? 'orbela') as StationKey;
const station = stations[key];
if (!station) {
  throw new Error(`There is no station "${key}". Known: ${Object.keys(stations).join(', ')}`);
}

/** The background colour of the station's splash, which follows the launch screen. */
const launchBackground =
  'launchBackground' in station ? station.launchBackground : station.background;

/** The stations have one look each, whether the phone's own is light or dark. */
const isDark = 'isDark' in station && station.isDark;

/** Each station has its own pictures; a build without them falls back to Expo's own. */
const picture = (name: string): string | undefined => {
  const path = `./src/assets/app/${key}/${name}.png`;
  return existsSync(path) ? path : undefined;
};

/**
 * On Android, fonts that are loaded at run time have no weights: bold text would fall back to the
 * system font. Fonts that are built into the app support all weights listed here.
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

/** Links to these web sites open the app. The phone checks each host, so only real ones work. */
const hosts: string[] = (process.env.EXPO_PUBLIC_INTERNAL_HOSTS ?? '')
  .split(',')
  .filter(Boolean)
  .flatMap((host: string) => [host, `*.${host}`]);

const POSITION = 'Damit findet die App Wetter und Verkehr am aktuellen Standort.';
const MICROPHONE = 'Damit nimmt die App Sprachnachrichten an das Studio auf.';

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
    // Without it, the store asks about encryption after each upload.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // Sets the language of the texts that the system shows in the app, such as its buttons.
      CFBundleDevelopmentRegion: 'de',
      CFBundleLocalizations: ['de'],
      NSPhotoLibraryAddUsageDescription:
        'Damit speichert die App, was im Messenger aufgenommen wird.',
      NSLocalNetworkUsageDescription:
        'Damit findet die App Lautsprecher und Fernseher zum Abspielen.',
      // Favourites, settings and history come along to the listener's next iPhone, as on Android.
      RCTAsyncStorageExcludeFromBackup: false,
    },
    ...(hosts.length > 0 ? { associatedDomains: hosts.map((host) => `applinks:${host}`) } : {}),
  },
  android: {
    package: identifier,
    versionCode: Number(buildNumber),
    // Otherwise a phone's white navigation bar would lie below a black page.
    userInterfaceStyle: isDark ? 'dark' : 'light',
    // Identifies the app to Google's push service.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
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
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
      // Lets a stream continue after an interruption while the screen is off.
      'android.permission.WAKE_LOCK',
    ],
    blockedPermissions: [
      // Only the developer menu is drawn over other apps, and it requests this permission itself.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The libraries want to read all media on the phone. The app only adds its own photos and
      // videos, and gets others from the system's picker; neither needs a permission.
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: picture('favicon'), lang: 'de' },
  plugins: [
    [
      'expo-splash-screen',
      // Android only shows a circle of 192 points, which would cut off the ends of wider logos.
      { image: picture('splash'), backgroundColor: launchBackground, imageWidth: 176 },
    ],
    ['expo-font', { android: { fonts: androidFonts } }],
    ['expo-audio', { microphonePermission: MICROPHONE }],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Damit nimmt die App Fotos und Videos für das Studio auf.',
        microphonePermission: MICROPHONE,
        photosPermission: 'Damit schickt die App dem Studio ausgewählte Fotos und Videos.',
      },
    ],
    'expo-video',
    [
      'expo-location',
      {
        locationWhenInUsePermission: POSITION,
        // The app never requests these, but the store requires a text for each of them.
        locationAlwaysPermission: POSITION,
        locationAlwaysAndWhenInUsePermission: POSITION,
        motionUsagePermission: 'Die App liest keine Bewegungsdaten.',
      },
    ],
    [
      'expo-notifications',
      {
        icon: picture('notification-icon'),
        defaultChannel: `${key}_push_channel_sound`,
        sounds: [`./src/assets/push/${key}.mp3`],
      },
    ],
    'expo-screen-orientation',
    [
      'react-native-google-cast',
      {
        // Android's cast dialog always opens this activity, so it must be declared.
        expandedController: true,
        // An iPhone asks for access to the local network when the search for devices starts. So the
        // app starts the search itself, when the listener wants to cast.
        iosDisableDiscoveryAutostart: true,
        iosStartDiscoveryAfterFirstTapOnCastButton: false,
      },
    ],
  ],
  experiments: { reactCompiler: true },
  // The browser build can't read the `ios` and `android` sections, so it finds these values here.
  extra: {
    station: key,
    identifier,
    buildNumber,
    frameworkVersion: packageFile.dependencies['react-native'],
  },
};

/** Android's storage is limited to 6 MB by default, and may hold long texts twice for a while. */
const withLargeStorage = (app: ExpoConfig): ExpoConfig =>
  withGradleProperties(app, (project) => {
    project.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '100' });
    return project;
  });

/**
 * Android's permissions imply that the app needs the parts of a phone that they give access to: the
 * store would hide the radio from tablets without a rear camera, for example.
 */
const withOptionalParts = (app: ExpoConfig): ExpoConfig =>
  withAndroidManifest(app, (project) => {
    const parts = ['camera', 'camera.autofocus', 'location', 'microphone', 'wifi'];
    project.modResults.manifest['uses-feature'] = parts.map((part) => ({
      $: { 'android:name': `android.hardware.${part}`, 'android:required': 'false' },
    }));
    return project;
  });

/** Phones set to Arabic or Hebrew would mirror the pages, but all their texts are German. */
const withoutMirroring = (app: ExpoConfig): ExpoConfig =>
  withAndroidManifest(app, (project) => {
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    $['android:supportsRtl'] = 'false';
    // Old libraries set "true", and two different values stop the build.
    $['tools:replace'] = 'android:supportsRtl';
    return project;
  });

/**
 * The app has its own text size, so it needn't start again when the system's changes: that would
 * bring the listener back to the first page.
 */
const withOwnTextSize = (app: ExpoConfig): ExpoConfig =>
  withAndroidManifest(app, (project) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    $['android:configChanges'] += '|fontScale';
    return project;
  });

const BACKED_UP = `
  <include domain="database" path="." />
  <include domain="sharedpref" path="." />
  <include domain="file" path="mmkv" />
`;

/** Until Android 11, and since then. */
const backupRules = {
  backup_content: `<full-backup-content>${BACKED_UP}</full-backup-content>\n`,
  backup_rules: `<data-extraction-rules><cloud-backup>${BACKED_UP}</cloud-backup></data-extraction-rules>\n`,
};

/**
 * Android keeps no backup of an app with more than 25 MB. So one downloaded audio would cost the
 * listener all favourites and settings on the next phone, unless the backup leaves out such files.
 */
const withSmallBackup = (app: ExpoConfig): ExpoConfig => {
  const withRules = withAndroidManifest(app, (project) => {
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    Object.assign($, {
      'android:fullBackupContent': '@xml/backup_content',
      'android:dataExtractionRules': '@xml/backup_rules',
    });
    return project;
  });
  const writeRules: Parameters<typeof withDangerousMod>[1][1] = (project) => {
    const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
    mkdirSync(folder, { recursive: true });
    for (const [name, rules] of Object.entries(backupRules)) {
      writeFileSync(join(folder, `${name}.xml`), rules);
    }
    return project;
  };
  return withDangerousMod(withRules, ['android', writeRules]);
};

/**
 * Adds to the start of each window:
 * - Expo sets the look too late for the navigation bar, which already has its colours then.
 * - When Android has closed the app's window, it opens the next one with the same link or
 *   notification. Its page would open again, and in place of what the listener has tapped since then.
 */
const withWindowStart = (app: ExpoConfig): ExpoConfig =>
  withMainActivity(app, (project) => {
    const { contents } = project.modResults;
    const imports = ['android.content.Intent', 'androidx.appcompat.app.AppCompatDelegate'];
    project.modResults.contents = CodeGenerator.mergeContents({
      src: AndroidConfig.CodeMod.addImports(contents, imports, false),
      tag: 'window-start',
      comment: '    //',
      anchor: /super\.onCreate\(null\)/,
      offset: 0,
      newSrc: `    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_${isDark ? 'YES' : 'NO'})
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent()`,
    }).contents;
    return project;
  });

/**
 * An app that was built for iOS 27 ends at its start, unless a scene opens its window. Expo has one,
 * but its template for new projects doesn't use it yet.
 */
const withScene = (app: ExpoConfig): ExpoConfig => {
  const withDelegate = withAppDelegate(app, (project) => {
    project.modResults.contents = project.modResults.contents
      .replace(': ExpoAppDelegate {', ': ExpoAppDelegate, ExpoReactNativeFactoryProvider {')
      .replace(/\n#if .*\n *window = UIWindow\([^]*?\n#endif\n/, '');
    return project;
  });
  return withInfoPlist(withDelegate, (project) => {
    const scene = {
      UISceneConfigurationName: 'main',
      UISceneDelegateClassName: 'EXExpoAppSceneDelegate',
    };
    project.modResults.UIApplicationSceneManifest = {
      UIApplicationSupportsMultipleScenes: false,
      UISceneConfigurations: { UIWindowSceneSessionRoleApplication: [scene] },
    };
    return project;
  });
};

const plugins = [
  withLargeStorage,
  withOptionalParts,
  withoutMirroring,
  withOwnTextSize,
  withSmallBackup,
  withWindowStart,
  withScene,
];

export default plugins.reduce((app, plugin) => plugin(app), config);
