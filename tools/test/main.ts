import { mkdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { checkBuildSettings, stop } from '../start/settings';
import { browserPath } from './browser';
import { appClient, galleryClient } from './clients';
import { copyConfiguration } from './configuration';
import { type Result, readable, run, type Step } from './steps';

const OUT = 'build/test';
const EXPO = 'expo/bin/cli';
const NATIVE = `${OUT}/native`;

type JestReport = { numPassedTests: number; numFailedTests: number };
type JourneysReport = { stats: { expected: number; unexpected: number; flaky: number } };

const checks: Step[] = [
  { name: 'format and lint', script: ['@biomejs/biome/bin/biome', 'check', '.'] },
  {
    name: 'import rules',
    script: [
      'dependency-cruiser/bin/dependency-cruise.mjs',
      ...['app', 'artwork', 'sandbox', 'e2e', 'tools', 'index.ts'],
    ],
  },
  { name: 'types', script: ['typescript-native/bin/tsc', '--noEmit'] },
  // Otherwise, from Node.js 22 on, Knip's parser would allocate buffers of several gigabytes.
  { name: 'unused code', script: ['knip/bin/knip.js'], env: { KNIP_DISABLE_RAW_TRANSFER: '1' } },
  {
    name: 'unit tests',
    // The default reporter prints each failure twice.
    script: ['jest/bin/jest.js', '--reporters=summary', '--json', `--outputFile=${OUT}/unit.json`],
    report: {
      file: `${OUT}/unit.json`,
      read: ({ numPassedTests, numFailedTests }: JestReport) => ({
        passed: numPassedTests,
        failed: numFailedTests,
      }),
    },
  },
];

const bundles: Step[] = [
  appClient,
  galleryClient,
  {
    name: 'Android and iOS bundles',
    script: [
      EXPO,
      'export',
      ...['--platform', 'android', '--platform', 'ios'],
      ...['--output-dir', `${OUT}/phones`],
    ],
  },
  {
    name: 'native projects',
    prepare: () => copyConfiguration(NATIVE),
    script: [EXPO, 'prebuild', NATIVE, '--no-install', '--clean'],
  },
];

/** Always the same hundred seeds. Developers run others by hand. */
const simulation: Step = {
  name: 'simulated members',
  script: ['tsx/dist/cli.mjs', 'tools/simulate/main.ts', '--seed', '1', '--runs', '100'],
};

const journeys: Step = {
  name: 'browser journeys',
  script: ['@playwright/test/cli.js', 'test', '--config', 'e2e/playwright.config.ts', '--reporter=dot,json'],
  env: { PLAYWRIGHT_JSON_OUTPUT_NAME: resolve(OUT, 'journeys.json') },
  report: {
    file: `${OUT}/journeys.json`,
    read: ({ stats }: JourneysReport) => ({
      passed: stats.expected,
      failed: stats.unexpected + stats.flaky,
    }),
  },
};

function printResult(result: Result): Result {
  const { name, seconds, passed, failed, output } = result;
  if (failed) console.log(`\n── ${name} ──\n${readable(output)}\n`);
  const state = failed ? `${failed} FAILED` : 'ok';
  console.log(
    `${name.padEnd(26)}${`${seconds.toFixed(1)} s`.padStart(8)}   ${state.padEnd(10)} ${passed} passed`,
  );
  return result;
}

async function runInOrder(steps: Step[]): Promise<Result[]> {
  const results: Result[] = [];
  for (const step of steps) results.push(printResult(await run(step)));
  return results;
}

async function main() {
  checkBuildSettings();
  browserPath(); // installs a missing browser now, because the journeys come last
  mkdirSync(OUT, { recursive: true });
  const started = Date.now();

  const results = (await Promise.all([runInOrder(checks), runInOrder([...bundles, simulation])])).flat();
  // Journeys run alone, because they would reach their timeouts on a busy computer.
  results.push(...(await runInOrder([journeys])));

  const total = (key: 'passed' | 'failed') => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`${'all'.padEnd(26)}${`${((Date.now() - started) / 1000).toFixed(1)} s`.padStart(8)}\n`);
  console.log(`${total('passed')} passed, ${total('failed')} failed`);
  process.exitCode = total('failed') ? 1 : 0;
}

main().catch((error: Error) => stop(error.message));
