import { resolve, sep } from 'node:path';
import type { ConfigContext, ExpoConfig } from 'expo/config';
// Lets this file import other TypeScript files.
import 'tsx/cjs';
import { fontFaces } from './plugins/fontFaces';

/** Of the system's dialogs. */
const ACCENT = { light: '#26BFFF', dark: '#26BFFF' };
const version = process.env.APP_VERSION || '1.0.0';

if (process.env.NODE_ENV === 'production' && !process.env.API_BASE_URL) {
  throw new Error('API_BASE_URL is missing in the environment: nobody could sign in to this build.');
}
// Gradle reads a path that is not whole from android/app.
if (resolve('android/app', process.env.ANDROID_KEYSTORE || '../..').startsWith(resolve('android') + sep)) {
  throw new Error(
    'ANDROID_KEYSTORE lies in android/, which is deleted each time that the Android project is made anew. Move the key to ' +
      'a folder outside the project, and name its whole path: without the key no phone takes an update any more.',
  );
}

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: 'Tavenor',
  slug: 'tavenor',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './src/assets/images/app-icon.png',
  platforms: ['android', 'web'],
  android: {
    package: process.env.ANDROID_PACKAGE || 'com.tavenor.app',
    versionCode: Number(process.env.ANDROID_VERSION_CODE || 1),
    // Libraries ask for more than the app uses: pictures come from the system's own picker.
    blockedPermissions: [
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'READ_MEDIA_VISUAL_USER_SELECTED',
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
    ].map((name) => `android.permission.${name}`),
    // A copy of the app's data on another phone would be somebody's session.
    allowBackup: false,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    config: { googleMaps: { apiKey: process.env.GOOGLE_MAPS_API_KEY } },
    adaptiveIcon: {
      foregroundImage: './src/assets/images/adaptive-icon-foreground.png',
      monochromeImage: './src/assets/images/adaptive-icon-monochrome.png',
      backgroundColor: '#1E96EC',
    },
  },
  plugins: [
    './plugins/withLauncherEntries',
    './plugins/withOptionalFeatures',
    './plugins/withReleaseSigning',
    [
      '@react-native-community/datetimepicker',
      { android: { timePicker: { headerBackground: ACCENT, numbersSelectorColor: ACCENT } } },
    ],
    ['expo-font', { android: { fonts: fontFaces } }],
    [
      'expo-splash-screen',
      { image: './src/assets/images/splash-icon.png', imageWidth: 180, backgroundColor: '#1472D9' },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Tavenor shows schools near you, and checks that you are at school when you check in.',
      },
    ],
    '@maplibre/maplibre-react-native',
    [
      'expo-notifications',
      { icon: './src/assets/images/notification-icon.png', color: '#26BFFF', defaultChannel: 'default' },
    ],
  ],
  // The browser build can then be served from any folder.
  experiments: { baseUrl: '.' },
  web: { output: 'single', bundler: 'metro', favicon: './src/assets/images/favicon.png' },
  // What `ENV` gives to the app.
  extra: {
    API_BASE_URL: process.env.API_BASE_URL,
    API_TIMEOUT: process.env.API_TIMEOUT,
    APP_NAME: 'Tavenor',
    APP_VERSION: version,
    GOOGLE_MAPS_API_KEY: process.env.GOOGLE_MAPS_API_KEY,
    MAP_TILE_URL: process.env.MAP_TILE_URL,
    GEOCODER_URL: process.env.GEOCODER_URL,
    GEOCODER_CONTACT: process.env.GEOCODER_CONTACT,
    USER_MANUAL_GUIDE_URL: process.env.USER_MANUAL_GUIDE_URL,
    SCHOOL_PHONE: process.env.SCHOOL_PHONE,
    CASHIER_PHONE: process.env.CASHIER_PHONE,
    SUPPORT_EMAIL: process.env.SUPPORT_EMAIL,
    SUPPORT_PHONE: process.env.SUPPORT_PHONE,
    DEVELOPER_NAME: process.env.DEVELOPER_NAME,
    WEBSITE_URL: process.env.WEBSITE_URL,
    FCM_SENDER_ID: process.env.FCM_SENDER_ID,
  },
});
