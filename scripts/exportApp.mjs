/*
 * Exports the web app only when its sources have changed. A hash over them is compared with the
 * stamp that the last finished export left in dist. If they differ, dist is built anew and
 * stamped.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { startProgram } from './packages.mjs';

/**
 * A file missing from this list can change without causing a new export.
 */
const sourcesOfApp = ['src', 'index.ts', 'app.json', 'app.config.ts', 'metro.config.cjs', 'package-lock.json'];
const stamp = 'dist/.sources';

function filesIn(path) {
  return statSync(path).isDirectory() ? readdirSync(path).flatMap((name) => filesIn(join(path, name))) : [path];
}

function sourcesNow() {
  const hash = createHash('sha1');
  // The path is hashed along with the content, so a renamed file counts as a change.
  for (const file of sourcesOfApp.flatMap(filesIn))
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

function sourcesOfExport() {
  try {
    return readFileSync(stamp, 'utf8');
  } catch {
    return '';
  }
}

/** Before the journeys: exports the app for the browser, unless the last export was made from the very same sources. */
export default async function exportApp() {
  const sources = sourcesNow();
  if (sourcesOfExport() === sources) return;
  console.log('Building the app: half a minute, whenever it has changed');
  // The old stamp goes too: after a failed build the next run tries again.
  rmSync('dist', { recursive: true, force: true });
  const build = startProgram('node_modules/expo/bin/cli', ['export', '--platform', 'web'], { CI: '1' });
  const output = [];
  for (const stream of [build.stdout, build.stderr]) stream.on('data', (part) => output.push(part));
  if (await new Promise((resolve) => build.on('close', resolve))) throw new Error(`${Buffer.concat(output)}`);
  writeFileSync(stamp, sources);
}
