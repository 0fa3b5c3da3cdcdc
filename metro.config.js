const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's code reader is served by the app itself.
config.resolver.assetExts.push('wasm');

// A module is evaluated when something of it is first used, so a start evaluates no more than it needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
