const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { withLicences } = require('./scripts/metro/licences');

const escapeText = (text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const config = getDefaultConfig(__dirname);

/**
 * A hash of all that changes the compiled code: our Babel plugins, the versions of the libraries
 * whose files they import, and the app's configuration, which is compiled into the code.
 */
const codeChanges = () => {
  const folder = join(__dirname, 'scripts/babel');
  const hash = createHash('sha256');
  for (const name of ['package-lock.json', 'app.config.ts']) {
    hash.update(readFileSync(join(__dirname, name)));
  }
  for (const name of readdirSync(folder).sort()) hash.update(readFileSync(join(folder, name)));
  return hash.digest('hex');
};

// Metro's cache ignores changed EXPO_PUBLIC_ values and would serve another station's code.
config.cacheVersion = Object.keys(process.env)
  .filter((name) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .map((name) => `${name}=${process.env[name]}`)
  .concat(codeChanges())
  .join(';');

// The web build's fonts.
config.resolver.assetExts.push('woff2');

// Prefer the libraries' builds for modern browsers, which need no helpers for older ones.
config.resolver.unstable_conditionsByPlatform.web.push('es2015');

/**
 * Libraries that the browser build compiles from their source: the list's published code is for old
 * browsers and twice the size, and the store's is one file, from which nothing could be left out.
 */
const sources = Object.fromEntries(
  ['@shopify/flash-list', '@reduxjs/toolkit', 'react-redux'].map((name) => [
    name,
    join(dirname(require.resolve(`${name}/package.json`)), 'src/index.ts'),
  ]),
);

/** In browsers every page has the app's own header. */
const headers = ['Header', 'HeaderBackButton'].map(
  (name) => `../../../../elements/lib/module/Header/${name}.js`,
);

/**
 * Modules that the browser build leaves out, by the library that imports them, because the app uses
 * none of what they do. Builds for phones keep them.
 */
const unused = {
  'react-native-web': [
    './components/AnimatedFlatList',
    './components/AnimatedSectionList',
    './AnimatedMock',
    './animations/DecayAnimation',
    './animations/SpringAnimation',
    './nodes/AnimatedDiffClamp',
    './nodes/AnimatedDivision',
    './nodes/AnimatedModulo',
    './nodes/AnimatedTracking',
  ],
  '@react-navigation/native': ['./createStaticNavigation.js'],
  '@react-navigation/routers': ['./DrawerRouter.js'],
  '@react-navigation/bottom-tabs': ['./BottomTabItem.js', 'react-native-screens', ...headers],
  '@react-navigation/native-stack': headers,
  '@shopify/flash-list': [
    './benchmark/useBenchmark',
    './benchmark/useFlatListBenchmark',
    './benchmark/JSFPSMonitor',
    './benchmark/AutoScrollHelper',
    './layout-managers/GridLayoutManager',
    './layout-managers/MasonryLayoutManager',
    './components/StickyHeaders',
  ],
  '@reduxjs/toolkit': [
    './combineSlices',
    './createAsyncThunk',
    './createDraftSafeSelector',
    './dynamicMiddleware/index',
    './entities/create_adapter',
    './formatProdErrorMessage',
    './listenerMiddleware/index',
    './matchers',
    './nanoid',
  ],
  'react-redux': ['./components/connect'],
  'react-native-safe-area-context': ['./SafeAreaView'],
  'expo-modules-core': ['./uuid', '../uuid/index.web'],
  rxjs: ['tslib'],
};

/** The same for modules that only help during development. */
const unusedByListeners = {
  'react-native-web': ['./validate'],
  '@react-navigation/core': ['./checkSerializable.js'],
  '@reduxjs/toolkit': [
    './actionCreatorInvariantMiddleware',
    './immutableStateInvariantMiddleware',
    './serializableStateInvariantMiddleware',
  ],
};

const isListed = (table, name, origin) =>
  Object.entries(table).some(
    ([library, names]) => names.includes(name) && origin.includes(`/node_modules/${library}/`),
  );

const isUnused = ({ dev, originModulePath }, name) => {
  const origin = originModulePath.replaceAll('\\', '/');
  return isListed(unused, name, origin) || (!dev && isListed(unusedByListeners, name, origin));
};

const screenFactory = join(__dirname, 'scripts/metro/screenFactory.js');

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && sources[name]) return { type: 'sourceFile', filePath: sources[name] };
  if (platform === 'web' && name.endsWith('/StaticNavigation.js')) {
    return { type: 'sourceFile', filePath: screenFactory };
  }
  if (platform === 'web' && isUnused(context, name)) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

config.transformer.asyncRequireModulePath = require.resolve('./scripts/metro/asyncRequire');
config.transformer.minifierPath = require.resolve('./scripts/metro/minify');

// Build results and test output must not trigger reloads or be bundled.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${escapeText(__dirname)}/(dist|\\.cache|test-results|playwright-report)/.*`),
];

withLicences(config);

module.exports = config;
