/**
 * Each test process has an airline address of its own. `startSandbox` listens there, once a test asks for it; the
 * app's settings read the address when they're first loaded.
 */
process.env.EXPO_PUBLIC_STAND_IN = `http://127.0.0.1:${20000 + (process.pid % 30000)}`;
