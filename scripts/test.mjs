/** `npm test`: types, unit tests, the phones' app and, where there's a Chromium, the journeys through the exported one. */
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './findChromium.mjs';
import { installPackages, startProgram } from './packages.mjs';

/** Runs one check and says how it went; all that the program wrote shows only when it failed. */
async function check(name, program, args, env, count) {
  process.stdout.write(`${name} … `);
  const child = startProgram(program, args, env);
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => output.push(part));
  const passed = (await new Promise((resolve) => child.on('close', resolve))) === 0;
  console.log(count?.(passed) ?? (passed ? 'done' : 'failed'));
  if (!passed) {
    process.exitCode = 1;
    console.log(`\n${Buffer.concat(output)}`);
  }
  return passed;
}

/** Reads a runner's report; a run can fail without a failed test, when a file can't be loaded, say. */
const countIn = (file, read) => (allPassed) => {
  const [passed, failed] = read(readReport(file));
  return allPassed ? `${passed} passed` : `${passed} passed, ${failed || 1} failed`;
};

function readReport(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return {};
  }
}

function filesIn(path) {
  const found = statSync(path, { throwIfNoEntry: false });
  if (!found) return [];
  return found.isDirectory() ? readdirSync(path).flatMap((name) => filesIn(join(path, name))) : [path];
}

/** Tests talk to the stand-in airline, whatever this machine's own settings say. */
const noSettings = { EXPO_NO_DOTENV: '1' };
for (const name in process.env) if (name.startsWith('EXPO_PUBLIC_')) noSettings[name] = '';

/** Exports the app for the browser, unless the last export was made from the very same sources. */
async function exportApp() {
  const hash = createHash('sha1');
  const sourcesOfApp = ['src', 'index.ts', 'app.json', 'app.config.ts', 'metro.config.cjs', 'package-lock.json'];
  for (const file of sourcesOfApp.flatMap(filesIn))
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file));
  const sources = hash.digest('hex');
  if (readReport('dist/.sources.json').sources === sources) return true;

  rmSync('dist', { recursive: true, force: true });
  const done = await check('Building the app', 'node_modules/expo/bin/cli', ['export', '--platform', 'web'], {
    ...noSettings,
    CI: '1',
  });
  if (done) writeFileSync('dist/.sources.json', JSON.stringify({ sources }));
  return done;
}

installPackages();
mkdirSync('test-results', { recursive: true });

await check('Types', 'node_modules/typescript/bin/tsc', ['--noEmit']);

const unitReport = 'test-results/unit-tests.json';
rmSync(unitReport, { force: true });
await check(
  'Unit tests',
  'node_modules/vitest/vitest.mjs',
  ['run', '--silent=passed-only', '--reporter=default', '--reporter=json', `--outputFile.json=${unitReport}`],
  noSettings,
  countIn(unitReport, ({ numPassedTests = 0, numFailedTests = 0 }) => [numPassedTests, numFailedTests]),
);

const phoneReport = 'test-results/phones.json';
rmSync(phoneReport, { force: true });
await check(
  'Phones',
  'node_modules/jest/bin/jest.js',
  ['--config=journeys/phones/jest.config.cjs', '--silent', '--json', `--outputFile=${phoneReport}`],
  noSettings,
  countIn(phoneReport, ({ numPassedTests = 0, numFailedTests = 0 }) => [numPassedTests, numFailedTests]),
);

const journeyReport = 'test-results/journeys.json';
rmSync(journeyReport, { force: true });
if (!findChromium()) console.log('Journeys … left out: no Chromium found. CHROMIUM=/path/to/it names one.');
else if (await exportApp())
  await check(
    'Journeys',
    'node_modules/@playwright/test/cli.js',
    ['test', '--reporter=line,json'],
    { ...noSettings, PLAYWRIGHT_JSON_OUTPUT_NAME: journeyReport },
    countIn(journeyReport, ({ stats = { expected: 0, unexpected: 0 } }) => [stats.expected, stats.unexpected]),
  );
