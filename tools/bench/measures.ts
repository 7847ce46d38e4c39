import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContext, Page } from '@playwright/test';
import { seedSession } from '../../e2e/session';
import type { Sandbox } from '../../sandbox/start';

export const PHONE_SIZE = { width: 375, height: 812 };
const LONGEST_WAIT = 60_000;

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;

export async function slowProcessor(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Simulates a 4G connection of 9 Mbit/s, and a processor that is four times as slow. */
async function throttle(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 60,
    downloadThroughput: 9_000_000 / 8,
    uploadThroughput: 1_500_000 / 8,
  });
  await slowProcessor(page);
}

/** Waits until the page shows the texts and no loader. Returns the time since the page was opened, in ms. */
async function renderedAt(page: Page, texts: string[]): Promise<number> {
  const moment = await page.waitForFunction(
    (awaited) =>
      awaited.every((text) => document.body?.textContent.includes(text)) &&
      !document.querySelector('[role=progressbar]') &&
      performance.now(),
    texts,
    { polling: 'raf', timeout: LONGEST_WAIT },
  );
  return Number(await moment.jsonValue());
}

/** The address of a client, and texts of its first screen. */
export type Opening = { address: string; texts: string[]; prepare?(context: BrowserContext): Promise<void> };

/** A member who is both owner and sitter. Each of the four texts shows only after its records have loaded. */
export const memberOpening = (sandbox: Sandbox): Opening => ({
  address: sandbox.url,
  texts: ['Published dates', 'Upcoming sitter', 'Your sits', 'Your applications'],
  prepare: (context) => seedSession(context, sandbox, 'combined@example.com'),
});

/** Runs a measurement on a page with an empty storage and cache. */
export async function onNewPage<Result>(
  browser: Browser,
  { prepare }: Opening,
  measure: (page: Page) => Promise<Result>,
) {
  const context = await browser.newContext({ viewport: PHONE_SIZE });
  try {
    await prepare?.(context);
    return await measure(await context.newPage());
  } finally {
    await context.close();
  }
}

/** Returns the ms from opening the address until the texts are on screen. */
export async function coldStart(page: Page, { address, texts }: Opening): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  return renderedAt(page, texts);
}

export async function throttledStart(page: Page, opening: Opening): Promise<number> {
  await throttle(page);
  return coldStart(page, opening);
}

/** Like `coldStart`, for the second start of the app, with the data that the first one has stored and cached. */
export async function warmStart(page: Page, opening: Opening, between?: typeof throttle): Promise<number> {
  await coldStart(page, opening);
  // The app persists the store shortly after its last change.
  await page.waitForTimeout(3000);
  await between?.(page);
  await page.reload({ waitUntil: 'commit' });
  return renderedAt(page, opening.texts);
}

export const throttledWarmStart = (page: Page, opening: Opening) => warmStart(page, opening, throttle);

/** The bytes of the scripts that load before the first screen, also compressed. */
export function firstBundleSizes(client: string): { size: number; compressed: number } {
  const page = readFileSync(join(client, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) =>
    readFileSync(join(client, path)),
  );
  const sum = (sizes: number[]) => sizes.reduce((total, size) => total + size, 0);
  return {
    size: sum(scripts.map((script) => script.length)),
    compressed: sum(scripts.map((script) => gzipSync(script).length)),
  };
}
