// A day ahead of UTC for part of the night, as in the school: a UTC day used by mistake shows.
process.env.TZ = 'Asia/Yangon';
// Its own cleaning up waits first, and screens go on meanwhile. `tests/setup.ts` does it at once.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';

module.exports = {
  preset: 'jest-expo/android',
  // The first test of a file reads most of the app, which a fresh clone has not translated yet.
  testTimeout: 90_000,
  clearMocks: true,
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@school/(.*)$': '<rootDir>/school/$1',
    '^@tests/(.*)$': '<rootDir>/tests/$1',
    // The package's other build is in a form that jest does not read.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  transform: { '\\.woff2$': 'jest-expo/src/preset/assetFileTransformer.js' },
  transformIgnorePatterns: [
    'node_modules/(?!(jest-)?react-native|@react-native|expo|@expo|@react-navigation|@fontsource|hono|axios)',
  ],
};
