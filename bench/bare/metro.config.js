/**
 * Lets the bare app bundle with packages from the root's `node_modules`, two folders up.
 */
const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(root, 'node_modules')];
config.resolver.nodeModulesPaths = [resolve(root, 'node_modules')];

module.exports = config;
