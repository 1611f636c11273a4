const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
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

// The list library is published for old browsers; compiled from its source it is half the size.
const listSource = require.resolve('@shopify/flash-list/src/index.ts');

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
  '@react-navigation/core': ['./StaticNavigation.js'],
  '@react-navigation/native': ['./createStaticNavigation.js'],
  '@react-navigation/routers': ['./DrawerRouter.js'],
  '@react-navigation/elements': ['./HeaderSearchBar.js'],
  '@react-navigation/bottom-tabs': ['./BottomTabItem.js', 'react-native-screens'],
  '@shopify/flash-list': [
    './benchmark/useBenchmark',
    './benchmark/useFlatListBenchmark',
    './benchmark/JSFPSMonitor',
    './benchmark/AutoScrollHelper',
    './layout-managers/GridLayoutManager',
    './layout-managers/MasonryLayoutManager',
    './components/StickyHeaders',
  ],
  rxjs: ['tslib'],
};

/** The same for modules that only help during development. */
const unusedByListeners = { 'react-native-web': ['./validate'] };

const isListed = (table, name, origin) =>
  Object.entries(table).some(
    ([library, names]) => names.includes(name) && origin.includes(`/node_modules/${library}/`),
  );

const isUnused = ({ dev, originModulePath }, name) => {
  const origin = originModulePath.replaceAll('\\', '/');
  return isListed(unused, name, origin) || (!dev && isListed(unusedByListeners, name, origin));
};

const colorSource = join(__dirname, 'scripts/metro/color.js');

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === '@shopify/flash-list') {
    return { type: 'sourceFile', filePath: listSource };
  }
  if (platform === 'web' && name === 'color') {
    return { type: 'sourceFile', filePath: colorSource };
  }
  if (platform === 'web' && isUnused(context, name)) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

config.transformer.asyncRequireModulePath = require.resolve('./scripts/metro/asyncRequire');

// Build results and test output must not trigger reloads or be bundled.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${escapeText(__dirname)}/(dist|\\.cache|test-results|playwright-report)/.*`),
];

withLicences(config);

module.exports = config;
