const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's code reader is served by the app itself.
config.resolver.assetExts.push('wasm');

module.exports = config;
