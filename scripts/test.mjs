/** `npm test`: types, unit tests, the phones' app and, where there's a Chromium, the journeys through the exported one. */
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { findChromium } from './findChromium.mjs';
import { installPackages, startProgram } from './packages.mjs';
import './withoutSettings.mjs';

/** Runs one check and says how it went; all that the program wrote shows only when it failed. */
async function check(name, program, args, count, env) {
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

installPackages();
mkdirSync('test-results', { recursive: true });

await check('Types', 'node_modules/typescript/bin/tsc', ['--noEmit']);

const unitReport = 'test-results/unit-tests.json';
rmSync(unitReport, { force: true });
await check(
  'Unit tests',
  'node_modules/vitest/vitest.mjs',
  ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${unitReport}`],
  countIn(unitReport, ({ numPassedTests = 0, numFailedTests = 0 }) => [numPassedTests, numFailedTests]),
);

const phoneReport = 'test-results/phones.json';
rmSync(phoneReport, { force: true });
await check(
  'Phones',
  'node_modules/jest/bin/jest.js',
  ['--config=journeys/phones/jest.config.cjs', '--silent', '--json', `--outputFile=${phoneReport}`],
  countIn(phoneReport, ({ numPassedTests = 0, numFailedTests = 0 }) => [numPassedTests, numFailedTests]),
);

const journeyReport = 'test-results/journeys.json';
rmSync(journeyReport, { force: true });
if (!findChromium()) console.log('Journeys … left out: no Chromium found. CHROMIUM=/path/to/it names one.');
else
  await check(
    'Journeys',
    'node_modules/@playwright/test/cli.js',
    ['test', '--reporter=line,json'],
    countIn(journeyReport, ({ stats = { expected: 0, unexpected: 0 } }) => [stats.expected, stats.unexpected]),
    { PLAYWRIGHT_JSON_OUTPUT_NAME: journeyReport },
  );
