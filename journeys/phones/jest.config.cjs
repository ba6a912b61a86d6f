const { join } = require('node:path');
const { getAndroidPreset, getIOSPreset } = require('jest-expo/config');
require('../../scripts/withoutSettings.mjs');

// Leaves Node's own fetch in place until `setup.cjs` has put it behind Expo's
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

// The same for the phones and the airline
process.env.TZ = 'Africa/Tunis';

const rootDir = join(__dirname, '../..');
const script = '\\.[jt]sx?$';

const phone = ({ passWithNoTests, watchPlugins, snapshotResolver, ...preset }) => {
  const [transformer, options] = preset.transform[script];
  return {
    ...preset,
    rootDir,
    testMatch: ['<rootDir>/journeys/phones/*.test.tsx'],
    testEnvironment: '<rootDir>/journeys/phones/airline.mjs',
    resolver: 'react-native-reanimated/jest/resolver',
    setupFiles: [...preset.setupFiles, '<rootDir>/journeys/phones/device.cjs'],
    transform: {
      ...preset.transform,
      [script]: [transformer, { ...options, plugins: ['@babel/plugin-transform-dynamic-import'] }],
      '\\.css$': 'jest-expo/src/preset/assetFileTransformer.js',
    },
    // Packages that come as ES modules, and pictures wherever they lie
    transformIgnorePatterns: [
      '/node_modules/(?!@?(react-|expo|redux|typed-redux)).*\\.[cm]?js$',
      '/node_modules/(react-native-reanimated/plugin|@react-native/babel-preset)/',
    ],
  };
};

module.exports = {
  rootDir,
  projects: [phone(getAndroidPreset()), phone(getIOSPreset())],
  testTimeout: 600_000,
  // The app listens and counts for as long as its process lives
  forceExit: true,
};
