const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A screen's modules run when the screen is first opened, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The build's settings are written into the bundle, so a bundle made with others is another one.
const { API_BASE_URL, API_TIMEOUT, APP_VERSION, GOOGLE_MAPS_API_KEY } = process.env;
const { USER_MANUAL_GUIDE_URL, SCHOOL_PHONE, FCM_SENDER_ID } = process.env;
config.cacheVersion = JSON.stringify({
  API_BASE_URL,
  API_TIMEOUT,
  APP_VERSION,
  GOOGLE_MAPS_API_KEY,
  USER_MANUAL_GUIDE_URL,
  SCHOOL_PHONE,
  FCM_SENDER_ID,
});

module.exports = config;
