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

// Build results and test output must not trigger reloads or be bundled.
config.resolver.blockList = [
  ...[config.resolver.blockList ?? []].flat(),
  new RegExp(`^${escapeText(__dirname)}/(dist|\\.cache|test-results|playwright-report)/.*`),
];

module.exports = config;
