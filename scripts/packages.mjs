import { execSync, spawn } from 'node:child_process';
import { statSync } from 'node:fs';

const modified = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Installs what package-lock.json names and node_modules lacks. */
export function installPackages() {
  if (modified('node_modules/.package-lock.json') >= modified('package-lock.json')) return;
  console.log('Installing packages: about a minute the first time');
  // Without "--no-save", another version of npm would write package-lock.json anew
  execSync('npm install --no-save', { stdio: ['ignore', 'ignore', 'inherit'] });
}

/** Starts a program with the Node that comes with the packages: it's newer and runs TypeScript as it is. */
export const startProgram = (program, args = [], env = {}) =>
  spawn('node_modules/node/bin/node', [program, ...args], {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
