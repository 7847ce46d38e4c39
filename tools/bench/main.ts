import { execFileSync } from 'node:child_process';
import { cpus } from 'node:os';
import { type Browser, chromium } from '@playwright/test';
import { leaveSession } from '../../e2e/session';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import { stop } from '../start/settings';
import { browserPath } from '../test/browser';
import { buildApp, buildEmptyApp, EMPTY_TEXT } from './clients';
import { firstScript, median, memory, timeToText, timeToTextAgain } from './measures';

const ROUNDS = 7;

const INTRO = 'Hi there, fellow pet lover';
const MEMBER = 'combined@example.com';
const HOME = 'Dashboard';
/** Pressed one after the other; with the home scene, ten scenes in all. */
const TABS = ['Search', 'Inbox', 'Favourites', 'Me', 'Dashboard', 'Search', 'Inbox', 'Favourites', 'Me'];

async function memoryAfterTenScenes(browser: Browser, app: Sandbox): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  try {
    await leaveSession(context, app, MEMBER);
    const page = await context.newPage();
    await page.goto(app.url);
    for (const tab of TABS) {
      await page.getByText(tab, { exact: true }).filter({ visible: true }).last().click({ timeout: 20_000 });
      await page.waitForTimeout(1000);
    }
    return await memory(page);
  } finally {
    await context.close();
  }
}

async function memoryOfEmpty(browser: Browser, empty: Sandbox): Promise<number> {
  const page = await browser.newPage();
  await page.goto(empty.url);
  await page.getByText(EMPTY_TEXT).waitFor();
  const used = await memory(page);
  await page.close();
  return used;
}

/** A scene that isn't reached leaves its line without a figure; the others still count. */
async function attempt(measure: () => Promise<number>): Promise<number> {
  try {
    return await measure();
  } catch (error) {
    console.error((error as Error).message.split('\n')[0]);
    return Number.NaN;
  }
}

async function rounds(measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const value = await attempt(measure);
    if (Number.isNaN(value)) return value;
    values.push(value);
  }
  return median(values);
}

type Line = { what: string; app: number; empty: number; unit: string; scale: number };

const format = ({ what, app, empty, unit, scale }: Line) => {
  const figure = (value: number) => (Number.isNaN(value) ? '–' : `${(value / scale).toFixed(0)} ${unit}`);
  const ratio = Number.isNaN(app / empty) ? '–' : (app / empty).toFixed(2);
  return `| ${what} | ${figure(app)} | ${figure(empty)} | ${ratio} |`;
};

async function main() {
  const executablePath = browserPath();
  console.log('Building …');
  const clients = { app: buildApp(), empty: buildEmptyApp() };
  const app = await startSandbox({ client: clients.app });
  const empty = await startSandbox({ client: clients.empty });
  const browser = await chromium.launch({ executablePath });

  try {
    const toEmpty = await rounds(() => timeToText(browser, empty.url, EMPTY_TEXT));
    const toIntro = await rounds(() => timeToText(browser, app.url, INTRO));
    const toHome = await rounds(() =>
      timeToTextAgain(browser, app.url, HOME, (context) => leaveSession(context, app, MEMBER)),
    );
    const scripts = { app: firstScript(clients.app), empty: firstScript(clients.empty) };
    const used = {
      app: await attempt(() => memoryAfterTenScenes(browser, app)),
      empty: await memoryOfEmpty(browser, empty),
    };

    const time = { unit: 'ms', scale: 1 };
    const size = { unit: 'KB', scale: 1024 };
    const lines: Line[] = [
      { what: 'from the address to the intro', app: toIntro, empty: toEmpty, ...time },
      { what: 'from a signed-in reload to the home scene', app: toHome, empty: toEmpty, ...time },
      { what: 'first script', app: scripts.app.size, empty: scripts.empty.size, ...size },
      {
        what: 'first script, compressed',
        app: scripts.app.compressed,
        empty: scripts.empty.compressed,
        ...size,
      },
      { what: 'memory after ten scenes', ...used, ...size },
    ];
    const day = new Date().toISOString().slice(0, 10);
    console.log(`\n${day}, ${cpus().length} cores, median of ${ROUNDS} runs\n`);
    console.log(`| what | Kindlewick | empty app | ratio |\n|---|---|---|---|`);
    for (const line of lines) console.log(format(line));
  } finally {
    await browser.close();
    await Promise.all([app.close(), empty.close()]);
  }
  console.log('');
  execFileSync(process.execPath, ['--import', 'tsx', 'tools/bench/store.ts'], { stdio: 'inherit' });
}

main().catch((error: Error) => stop(error.message));
