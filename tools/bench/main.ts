import { execFileSync } from 'node:child_process';
import { cpus } from 'node:os';
import { type Browser, chromium, type Page } from '@playwright/test';
import { leaveSession } from '../../e2e/session';
import { startSandbox } from '../../sandbox/start';
import { stop } from '../start/settings';
import { browserPath } from '../test/browser';
import { buildApp, buildStarter, STARTER_TEXT } from './clients';
import {
  coldStart,
  firstScript,
  median,
  memory,
  onNewPage,
  throttledStart,
  type Visit,
  warmStart,
} from './measures';

const ROUNDS = 7;

const INTRO = 'Hi there, fellow pet lover';
const MEMBER = 'combined@example.com';
const HOME = 'Dashboard';
/** Pressed one after the other; with the home scene, ten scenes in all. */
const TABS = ['Search', 'Inbox', 'Favourites', 'Me', 'Dashboard', 'Search', 'Inbox', 'Favourites', 'Me'];
const STARTER_TABS = TABS.map((_, index) => (index % 2 ? 'Home' : 'Explore'));

type Pair<Value> = { app: Value; starter: Value };
type Measure = (page: Page, visit: Visit) => Promise<number>;

const memoryAfter =
  (tabs: string[]): Measure =>
  async (page, visit) => {
    await coldStart(page, visit);
    for (const tab of tabs) {
      await page.getByText(tab, { exact: true }).filter({ visible: true }).last().click({ timeout: 20_000 });
      await page.waitForTimeout(1000);
    }
    return memory(page);
  };

/** A scene that isn't reached leaves its line without a figure; the others still count. */
async function attempt(browser: Browser, visit: Visit, measure: Measure): Promise<number> {
  try {
    return await onNewPage(browser, visit, (page) => measure(page, visit));
  } catch (error) {
    console.error((error as Error).message.split('\n')[0]);
    return Number.NaN;
  }
}

/** In turn, so that whatever else the computer does slows both alike. The first round only warms the servers. */
async function inTurn(browser: Browser, visits: Pair<Visit>, measure: Measure): Promise<Pair<number>> {
  const rounds: Pair<number>[] = [];
  while (rounds.length <= ROUNDS) {
    const app = await attempt(browser, visits.app, measure);
    const starter = await attempt(browser, visits.starter, measure);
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
  const ratio = Number.isNaN(app / starter) ? '–' : (app / starter).toFixed(2);
  console.log(`| ${what} | ${figure(app)} | ${figure(starter)} | ${ratio} |`);
}

async function main() {
  const executablePath = browserPath();
  console.log('Building …');
  const clients = { starter: buildStarter(), app: buildApp() };
  const app = await startSandbox({ client: clients.app });
  const peer = await startSandbox({ client: clients.starter });
  const browser = await chromium.launch({ executablePath });

  const starter: Visit = { address: peer.url, text: STARTER_TEXT };
  const visitor: Visit = { address: app.url, text: INTRO };
  const member: Visit = {
    address: app.url,
    text: HOME,
    prepare: (context) => leaveSession(context, app, MEMBER),
  };

  try {
    const day = new Date().toISOString().slice(0, 10);
    console.log(`\n${day}, ${cpus().length} cores, median of ${ROUNDS} runs\n`);
    console.log(`| what | Kindlewick | starter | ratio |\n|---|---|---|---|`);

    for (const [what, visit, measure] of [
      ['cold, to the intro', visitor, coldStart],
      ['cold, to the intro, on 4G with a slowed processor', visitor, throttledStart],
      ['warm, to the intro', visitor, warmStart],
      ["warm, to a member's home scene", member, warmStart],
    ] as const) {
      print(what, await inTurn(browser, { app: visit, starter }, measure), 'ms');
    }

    const [ours, theirs] = [clients.app, clients.starter].map(firstScript);
    print('first script', { app: ours.size, starter: theirs.size }, 'KB');
    print('first script, compressed', { app: ours.compressed, starter: theirs.compressed }, 'KB');

    const used = {
      app: await attempt(browser, member, memoryAfter(TABS)),
      starter: await attempt(browser, starter, memoryAfter(STARTER_TABS)),
    };
    print('memory after ten scenes', used, 'KB');
  } finally {
    await browser.close();
    await Promise.all([app.close(), peer.close()]);
  }
  for (const part of ['store', 'typing', 'list']) {
    console.log('');
    execFileSync(process.execPath, ['--import', 'tsx', `tools/bench/${part}.ts`], { stdio: 'inherit' });
  }
}

main().catch((error: Error) => stop(error.message));
