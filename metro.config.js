const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Leaves imports to `babel.config.js`: Metro would run a module together with the one that imports its default export.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The faces of the browser build.
config.resolver.assetExts.push('woff2');

// The build's settings are written into the bundle, so a bundle made with others is another one.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
