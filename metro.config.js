const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A screen's modules run when the screen is first opened, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The build's settings are written into the bundle, so a bundle made with others is another one.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
