import { transformWithOxc } from 'vite';
import { defineConfig } from 'vitest/config';
import './scripts/withoutSettings.mjs';

/** This package is published as it was written. */
const jsxInScripts = {
  name: 'jsx-in-scripts',
  enforce: 'pre' as const,
  transform: (code: string, file: string) =>
    /react-native-qrcode-svg.*\.js$/.test(file) ? transformWithOxc(code, file, { lang: 'jsx' }) : undefined,
};

export default defineConfig({
  plugins: [jsxInScripts],
  // Packages name sources that they don't bring along; Vite warns of each
  logLevel: 'error',
  test: {
    include: ['{src,sandbox}/**/*.test.ts?(x)'],
    environment: 'node',
    // The platform that Expo's packages are built for, and one time zone for all machines
    env: { EXPO_OS: 'web', TZ: 'Africa/Tunis' },
    setupFiles: ['./vitest.setup.ts'],
    // The first run on a new machine still has all packages to read, and a busy one is slow
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // Many tests let something fail on purpose, and the app tells developers. `--silent=false` shows that of all tests
    silent: 'passed-only',
    server: { deps: { inline: [/react-native/, /@react-navigation/, /^expo/] } },
  },
  define: { __DEV__: 'true' },
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      // All that its packages need of it; the rest talks to a development server
      { find: /^expo$/, replacement: 'expo-modules-core' },
      { find: '@react-native/assets-registry/registry', replacement: 'react-native-web/dist/modules/AssetRegistry' },
    ],
    // Packages as modules: as CommonJS they'd fetch React Native past the alias
    mainFields: ['module', 'main'],
    extensions: ['.web.ts', '.web.tsx', '.web.js', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
});
