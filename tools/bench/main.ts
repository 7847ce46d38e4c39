/*
 * Compares the start-up times and bundle sizes of our app with those of Expo's starter template,
 * and prints them as one Markdown table. Both clients are built before any timing and served by
 * separate sandboxes. Each timed row passes a pair of openings and a measure through alternating
 * rounds to medians, while the sizes are read straight from the builds. The other benchmarks then
 * run one after another, so their output follows the table.
 */
import { execFileSync } from 'node:child_process';
import { cpus } from 'node:os';
import type { Browser, Page } from '@playwright/test';
import { appClient, buildIfOutdated } from '../test/clients';
import { androidBytecode, buildStarter, STARTER_TEXT } from './clients';
import {
  coldStart,
  firstBundleSizes,
  median,
  memberOpening,
  type Opening,
  onNewPage,
  throttledStart,
  throttledWarmStart,
  warmStart,
} from './measures';
import { runBench } from './runBench';

const ROUNDS = 7;

const INTRO = 'Hi there, fellow pet lover';

type Pair<Value> = { app: Value; starter: Value };
type Measure = (page: Page, opening: Opening) => Promise<number>;

/** Returns NaN if the app doesn't reach its first screen, so that the other measurements still count. */
async function attempt(browser: Browser, opening: Opening, measure: Measure): Promise<number> {
  try {
    return await onNewPage(browser, opening, (page) => measure(page, opening));
  } catch (error) {
    console.error((error as Error).message.split('\n')[0]);
    return Number.NaN;
  }
}

/** Measures both apps alternately, so that other load on the computer slows both. The first round doesn't count. */
async function measureAlternately(
  browser: Browser,
  openings: Pair<Opening>,
  measure: Measure,
): Promise<Pair<number>> {
  const rounds: Pair<number>[] = [];
  // Runs ROUNDS + 1 = 8 rounds. The slice below drops the first, so the median is the fourth of
  // seven sorted times.
  while (rounds.length <= ROUNDS) {
    const app = await attempt(browser, openings.app, measure);
    const starter = await attempt(browser, openings.starter, measure);
    // A NaN on either side makes the sum NaN, so one failure ends the series for both. The side
    // that worked then reports this round's time, not a median.
    if (Number.isNaN(app + starter)) return { app, starter };
    rounds.push({ app, starter });
  }
  const middle = (side: keyof Pair<number>) => median(rounds.slice(1).map((round) => round[side]));
  return { app: middle('app'), starter: middle('starter') };
}

const SCALES = { ms: 1, KB: 1024 };

function print(what: string, { app, starter }: Pair<number>, unit: keyof typeof SCALES) {
  const figure = (value: number) =>
    Number.isNaN(value) ? '–' : `${(value / SCALES[unit]).toFixed(0)} ${unit}`;
  // Above 1 means that our app is slower or larger: 1500 ms against 1000 ms gives 1.50. NaN on
  // either side gives a dash.
  const ratio = Number.isNaN(app / starter) ? '–' : (app / starter).toFixed(2);
  console.log(`| ${what} | ${figure(app)} | ${figure(starter)} | ${ratio} |`);
}

runBench(async ({ browser, serve }) => {
  console.log('Building …');
  const clients = { starter: buildStarter(), app: await buildIfOutdated(appClient) };
  const bytecode = androidBytecode();
  const app = await serve();
  const peer = await serve({ client: clients.starter });

  const starter: Opening = { address: peer.url, texts: [STARTER_TEXT] };
  const visitor: Opening = { address: app.url, texts: [INTRO] };

  const day = new Date().toISOString().slice(0, 10);
  console.log(`\n${day}, ${cpus().length} cores, median of ${ROUNDS} runs\n`);
  console.log(`| what | Kindlewick | starter | ratio |\n|---|---|---|---|`);

  for (const [what, opening, measure] of [
    ['cold, to the intro', visitor, coldStart],
    ['cold, to the intro, on 4G with a slowed processor', visitor, throttledStart],
    ['warm, to the intro', visitor, warmStart],
    ["warm, to a member's home scene with its records", memberOpening(app), warmStart],
    ['the same, on 4G with a slowed processor', memberOpening(app), throttledWarmStart],
  ] as const) {
    // The starter has just one opening, so the member rows also compare with its welcome text.
    print(what, await measureAlternately(browser, { app: opening, starter }, measure), 'ms');
  }

  const [ours, theirs] = [clients.app, clients.starter].map(firstBundleSizes);
  print('first bundle', { app: ours.size, starter: theirs.size }, 'KB');
  print('first bundle, compressed', { app: ours.compressed, starter: theirs.compressed }, 'KB');
  console.log(`| Android bytecode | ${(bytecode / 1e6).toFixed(2)} MB | – | – |`);

  for (const part of ['memory', 'store', 'typing', 'list']) {
    console.log('');
    // Runs in a process of its own, with tsx to load the TypeScript. A failing part throws here,
    // so the parts after it don't run.
    execFileSync(process.execPath, ['--import', 'tsx', `tools/bench/${part}.ts`], { stdio: 'inherit' });
  }
});
