const { getDefaultConfig } = require('expo/metro-config');

const escapeText = (text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const config = getDefaultConfig(__dirname);

// Metro's cache ignores changed EXPO_PUBLIC_ values and would serve another station's code.
config.cacheVersion = Object.keys(process.env)
  .filter((name) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .map((name) => `${name}=${process.env[name]}`)
  .join(';');

// The web build's fonts.
config.resolver.assetExts.push('woff2');

// Libraries in the language that today's browsers speak, without helpers for older ones.
config.resolver.unstable_conditionsByPlatform.web.push('es2015');

// The long lists' library comes translated for old browsers; its source is half the size.
const listSource = require.resolve('@shopify/flash-list/src/index.ts');

// Animated lists of the old kind, which come along with every animation though nobody draws them.
const unusedLists = ['./components/AnimatedFlatList', './components/AnimatedSectionList'];

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === '@shopify/flash-list') {
    return { type: 'sourceFile', filePath: listSource };
  }
  if (platform === 'web' && unusedLists.includes(name)) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

// Build results and test output must not trigger reloads or be bundled.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${escapeText(__dirname)}/(dist|\\.cache|test-results|playwright-report)/.*`),
];

module.exports = config;
