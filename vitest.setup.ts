/**
 * Each test process has an airline address of its own. `startSandbox` listens there, once a test asks for it; the
 * app's settings read the address when they're first loaded. From 32768 on, systems give ports to outgoing connections,
 * and nothing is ever fetched from port 10080.
 */
process.env.EXPO_PUBLIC_STAND_IN = `http://127.0.0.1:${10_100 + (process.pid % 20_000)}`;
