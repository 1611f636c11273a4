/*
 * Checks what the Expo configuration turns into in the native projects. One path asks Expo's
 * command line in a child process for the finished manifest, Info.plist and properties;
 * `beforeAll` stores the answer in `native`, which the tests only read. The other imports the
 * configuration and runs single mods from it, on a file of Expo's template or in a temporary
 * folder. The child's station is fixed, whereas the imported configuration takes its station from
 * the environment of the test run. The last tests compare plugin options and assets with the files
 * on disk.
 */
import { execFile } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Mod } from 'expo/config-plugins';
import config from './app.config';
import { stylebase } from './src/theme/stylebase';
import stations from './stations.json';

/**
 * An XML element as JSON: attributes lie under `$`, and children lie in an array under their tag's
 * name, even a single one.
 */
type Element = { $?: Record<string, string> } & { [name: string]: Element[] | undefined };
type Native = {
  ios: { infoPlist: Record<string, unknown>; entitlements: Record<string, unknown> };
  android: { manifest: { manifest: Element }; gradleProperties: unknown[]; strings: object };
};

/** The configuration of the native projects, read without generating them. */
const readNative = async (): Promise<Native> => {
  // `EXPO_PUBLIC_STATION` wins over `STATION`, so both are set. Otherwise a variable of the
  // developer's shell could change values that are expected below, such as
  // `vivanto_push_channel_sound`.
  const env = {
    ...process.env,
    STATION: 'vivanto',
    EXPO_PUBLIC_STATION: 'vivanto',
    EXPO_PUBLIC_INTERNAL_HOSTS: 'station.example',
    EXPO_OFFLINE: '1',
    NODE_ENV: 'production',
  };
  const cli = require.resolve('expo/bin/cli');
  // Node ends the child with an error once its output exceeds `maxBuffer`, and the default of 1 MB
  // is little for whole manifests.
  const { stdout } = await promisify(execFile)(
    process.execPath,
    [cli, 'config', '--type', 'introspect', '--json'],
    { cwd: __dirname, env, maxBuffer: 1e8 },
  );
  // Skips whatever is printed before the JSON, as long as that contains no brace itself.
  return JSON.parse(stdout.slice(stdout.indexOf('{')))._internal.modResults;
};

let native: Native;
beforeAll(async () => {
  native = await readNative();
}, 60_000);

test('an iPhone plays on in the background, follows the maker’s links, speaks German and backs up', () => {
  const { infoPlist, entitlements } = native.ios;
  // `toMatchObject` ignores further keys but compares arrays in full: `audio` must be the only
  // background mode, while `arrayContaining` tolerates other Bonjour services.
  expect(infoPlist).toMatchObject({
    UIBackgroundModes: ['audio'],
    CFBundleLocalizations: ['de'],
    ITSAppUsesNonExemptEncryption: false,
    RCTAsyncStorageExcludeFromBackup: false,
    NSBonjourServices: expect.arrayContaining(['_googlecast._tcp']),
  });
  expect(entitlements).toMatchObject({
    'aps-environment': expect.any(String),
    'com.apple.developer.associated-domains': expect.arrayContaining(['applinks:station.example']),
  });
  // Takes in the texts that plugins add, too. A new text must therefore begin with "Damit" or "Die
  // App", or it is listed as a failure.
  const reasons = Object.entries(infoPlist).filter(([name]) => name.endsWith('UsageDescription'));
  expect(reasons.map(([name]) => name)).toEqual(
    expect.arrayContaining([
      'NSCameraUsageDescription',
      'NSLocalNetworkUsageDescription',
      'NSLocationWhenInUseUsageDescription',
      'NSMicrophoneUsageDescription',
      'NSPhotoLibraryAddUsageDescription',
      'NSPhotoLibraryUsageDescription',
    ]),
  );
  // The libraries' default texts are English.
  expect(reasons.filter(([, text]) => !/^(Damit|Die App) /.test(String(text)))).toEqual([]);
});

/** A file of the template for native projects, with the app's own changes. */
const changeTemplate = async (path: string, language: string, mod?: unknown): Promise<string> => {
  // `-O` sends the file to the standard output, so nothing is unpacked on disk.
  const args = ['-xzOf', `${__dirname}/node_modules/expo/template.tgz`, `package/${path}`];
  const { stdout: contents } = await promisify(execFile)('tar', args);
  // A mod finds its file in `modResults` and hands it on through `nextMod`. This one returns the
  // project as it is, so the changed contents can be read from the result.
  const request = { nextMod: async (project: object) => project };
  const project = { ...config, modRequest: request, modResults: { contents, language } };
  const changed = await (mod as Mod)(project as never);
  return (changed as { modResults: { contents: string } }).modResults.contents;
};

test('an iPhone’s app leaves its window to a scene, as iOS 27 demands', async () => {
  const path = 'ios/HelloWorld/AppDelegate.swift';
  const contents = await changeTemplate(path, 'swift', config.mods?.ios?.appDelegate);
  // The app delegate is changed by text replacement, which does nothing, without an error, when
  // the template's wording differs. This and the next check would notice.
  expect(contents).toContain(
    'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {',
  );
  expect(contents).toMatch(/reactNativeFactory = factory\n\n {4}return super/);
  const source = `${__dirname}/node_modules/expo/ios/AppDelegates/ExpoAppSceneDelegate.swift`;
  // Reads the class's Objective-C name from the installed Expo, because the Info.plist refers to
  // it by a plain string that no compiler checks.
  const [, name] = /@objc\((\w+)\)/.exec(readFileSync(source, 'utf8')) ?? [];
  const scenes = JSON.stringify(native.ios.infoPlist.UIApplicationSceneManifest);
  expect(scenes).toContain(`"UISceneDelegateClassName":"${name}"`);
});

/**
 * A blocked permission stays in the manifest, marked with `tools:node="remove"`. Without the
 * filter it would count as requested.
 */
const names = (elements: Element[] = []): (string | undefined)[] =>
  elements.filter(({ $ }) => $?.['tools:node'] !== 'remove').map(({ $ }) => $?.['android:name']);

test('Android has the playing service, the rights that are used, and links that are verified', () => {
  const { manifest } = native.android.manifest;
  const app = manifest.application?.[0];
  const rights = names(manifest['uses-permission']);
  expect(rights).toEqual(
    expect.arrayContaining([
      'android.permission.FOREGROUND_SERVICE_MEDIA_PLAYBACK',
      'android.permission.RECORD_AUDIO',
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
      'android.permission.WAKE_LOCK',
    ]),
  );
  expect(rights).not.toContain('android.permission.SYSTEM_ALERT_WINDOW');
  // The store refuses apps that may read all pictures and films without needing to.
  expect(rights.filter((name) => name?.includes('READ_MEDIA'))).toEqual([]);
  // The right to use the camera alone would hide the app from devices without one.
  expect(manifest['uses-feature']).toContainEqual({
    $: { 'android:name': 'android.hardware.camera', 'android:required': 'false' },
  });
  expect(app?.service).toEqual(
    expect.arrayContaining([
      expect.objectContaining({
        $: expect.objectContaining({ 'android:foregroundServiceType': 'mediaPlayback' }),
      }),
    ]),
  );
  // All texts are German, so no language of the phone may mirror the pages.
  expect(app?.$?.['android:supportsRtl']).toBe('false');
  expect(names(app?.activity)).toContain(
    'com.reactnative.googlecast.RNGCExpandedControllerActivity',
  );
  const main = app?.activity?.find(({ $ }) => $?.['android:name'] === '.MainActivity');
  // Asks for `orientation` too, because the plugin must extend the existing list: `+=` on a
  // missing attribute would give "undefined|fontScale".
  expect(main?.$?.['android:configChanges']).toMatch(/orientation.*\|fontScale$/);
  // An icon's entry refers to a resource and has no value, so it gets a substitute text. That
  // tells it from a missing entry, which gives undefined.
  const metaData = new Map(
    app?.['meta-data']?.map(({ $ }) => [$?.['android:name'], $?.['android:value'] ?? 'a picture']),
  );
  const firebase = 'com.google.firebase.messaging.default_notification';
  expect(metaData.get(`${firebase}_channel_id`)).toBe('vivanto_push_channel_sound');
  expect(metaData.get(`${firebase}_icon`)).toBe('a picture');
  const links = app?.activity?.flatMap((activity) => activity['intent-filter'] ?? []) ?? [];
  const verified = links.filter(({ $ }) => $?.['android:autoVerify'] === 'true');
  expect(verified.flatMap(({ data }) => data?.map(({ $ }) => $?.['android:host']))).toEqual([
    'station.example',
    '*.station.example',
  ]);
  expect(native.android.gradleProperties).toContainEqual(
    expect.objectContaining({ key: 'AsyncStorage_db_size_in_MB', value: '100' }),
  );
  // Searches all links, as the app's own scheme isn't among the verified ones.
  expect(JSON.stringify(links)).toContain('"android:scheme":"rerove"');
  // A black app has no white navigation bar and dialogs.
  expect(JSON.stringify(native.android.strings)).toMatch(/user_interface_style"[^}]*},"_":"dark"/);
});

test('Android’s windows start in the station’s look, and leave the last one’s link alone', async () => {
  const path = 'android/app/src/main/java/com/helloworld/MainActivity.kt';
  const contents = await changeTemplate(path, 'kt', config.mods?.android?.mainActivity);
  // The order counts: both changes must come before `super.onCreate`, with one line between for
  // the closing mark of the inserted block. `_YES` requires that the imported configuration's
  // station is dark.
  expect(contents).toMatch(
    /\n {4}AppCompatDelegate\.setDefaultNightMode\(.*_YES\)\n[^]*\n {4}if \(savedInstanceState != null .*\) intent = Intent\(\)\n.*\n {4}super\.onCreate\(null\)/,
  );
});

test('Android’s backup keeps favourites and settings, but no large files', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'android-'));
  // The mod writes straight to disk, so its project root is the temporary folder.
  const request = { nextMod: async (project: object) => project, platformProjectRoot: folder };
  const writeRules = config.mods?.android?.dangerous as Mod;
  await writeRules({ ...config, modRequest: request, modResults: {} } as never);
  const app = native.android.manifest.manifest.application?.[0]?.$;
  expect(app?.['android:allowBackup']).toBe('true');
  for (const name of ['android:fullBackupContent', 'android:dataExtractionRules']) {
    const path = app?.[name]?.replace('@', `${folder}/app/src/main/res/`);
    const rules = readFileSync(`${path}.xml`, 'utf8');
    expect(rules).toContain('domain="database" path="."');
    expect(rules.match(/domain="file" path="[^"]*"/g)).toEqual(['domain="file" path="mmkv"']);
  }
  rmSync(folder, { recursive: true });
});

test('Android has each font by the name that styles use', () => {
  // Some plugins are plain strings. Destructuring gives their first letter, which matches no name.
  const [, options] = config.plugins?.find(([name]) => name === 'expo-font') ?? [];
  const { fonts } = (options as { android: { fonts: { fontFamily: string }[] } }).android;
  // The set drops families that several styles share. The order must agree with the plugin's list
  // as well.
  const families = new Set(Object.values(stylebase.fonts.families));
  expect(fonts.map(({ fontFamily }) => fontFamily)).toEqual([...families]);
});

test.each(Object.keys(stations))('%s has its own pictures and sound', (key) => {
  const pictures = ['icon', 'adaptive-icon', 'notification-icon', 'splash', 'favicon'];
  const files = [
    ...pictures.map((name) => `src/assets/app/${key}/${name}.png`),
    `src/assets/push/${key}.mp3`,
  ];
  // The configuration silently leaves out a missing picture, so only this check reports it, by its
  // path.
  expect(files.filter((file) => !existsSync(`${__dirname}/${file}`))).toEqual([]);
});

test('each station’s logo fits into the circle that Android shows at the start', () => {
  const [, splash] = config.plugins?.find(([name]) => name === 'expo-splash-screen') ?? [];
  const { imageWidth } = splash as { imageWidth: number };
  const sizes = Object.keys(stations).map((key) => {
    const picture = readFileSync(`${__dirname}/src/assets/app/${key}/splash.png`);
    // A PNG file holds its width and height at bytes 16 and 20, as big-endian numbers.
    const [width, height] = [picture.readUInt32BE(16), picture.readUInt32BE(20)];
    // The diagonal at the shown width must fit the circle. At a width of 176, a logo 0.4 times as
    // high as wide measures about 190 and fits; at 0.5 it measures about 197 and doesn't.
    return Math.hypot(1, height / width) * imageWidth;
  });
  expect(Math.max(...sizes)).toBeLessThanOrEqual(192);
});
