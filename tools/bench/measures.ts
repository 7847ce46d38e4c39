import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContext, Page } from '@playwright/test';

export const PHONE = { width: 375, height: 812 };
const LONGEST_WAIT = 60_000;

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;

export async function slowProcessor(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** A 4G line of 9 Mbit/s, and a processor slowed fourfold. */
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

/** The page itself looks, at every frame, for the text with no loader beside it, and gives the moment on its own clock. */
async function drawnAt(page: Page, text: string): Promise<number> {
  const moment = await page.waitForFunction(
    (awaited) =>
      document.body?.textContent.includes(awaited) &&
      !document.querySelector('[role=progressbar]') &&
      performance.now(),
    text,
    { polling: 'raf', timeout: LONGEST_WAIT },
  );
  return Number(await moment.jsonValue());
}

/** A client, and the text by which its first screen is known. */
export type Visit = { address: string; text: string; prepare?(context: BrowserContext): Promise<void> };

/** Lends a page of a browser that has nothing stored and nothing cached. */
export async function onNewPage<Result>(
  browser: Browser,
  { prepare }: Visit,
  measure: (page: Page) => Promise<Result>,
) {
  const context = await browser.newContext({ viewport: PHONE });
  try {
    await prepare?.(context);
    return await measure(await context.newPage());
  } finally {
    await context.close();
  }
}

/** Milliseconds from opening the address until the text stands on the screen. */
export async function coldStart(page: Page, { address, text }: Visit): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  return drawnAt(page, text);
}

export async function throttledStart(page: Page, visit: Visit): Promise<number> {
  await throttle(page);
  return coldStart(page, visit);
}

/** The same for a second opening, with all that the first has stored and cached. */
export async function warmStart(page: Page, visit: Visit): Promise<number> {
  await coldStart(page, visit);
  // The store is written a little after its last change.
  await page.waitForTimeout(3000);
  await page.reload({ waitUntil: 'commit' });
  return drawnAt(page, visit.text);
}

/** Bytes that the page's own scripts hold and that travel, compressed, before anything is drawn. */
export function firstScript(client: string): { size: number; compressed: number } {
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

/** Bytes in use once everything that nobody holds is gone. */
export async function memory(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize;
}
