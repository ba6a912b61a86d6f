/**
 * Each test process has an airline address of its own. `startSandbox` listens there, once a test asks for it; the
 * app's settings read the address when they're first loaded. From 32768 on, systems give ports to outgoing connections.
 */
process.env.EXPO_PUBLIC_STAND_IN = `http://127.0.0.1:${10000 + (process.pid % 20000)}`;
