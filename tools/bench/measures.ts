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

/** The page itself looks, at every frame, for the texts with no loader beside it, and gives the moment on its own clock. */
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

/** A client, and the texts by which its first screen is known. */
export type Opening = { address: string; texts: string[]; prepare?(context: BrowserContext): Promise<void> };

/** A member who both owns and sits. Each of the four rows of their home scene is drawn only with its records. */
export const memberOpening = (sandbox: Sandbox): Opening => ({
  address: sandbox.url,
  texts: ['Published dates', 'Upcoming sitter', 'Your sits', 'Your applications'],
  prepare: (context) => seedSession(context, sandbox, 'combined@example.com'),
});

/** Lends a page of a browser that has nothing stored and nothing cached. */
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

/** Milliseconds from opening the address until the texts stand on the screen. */
export async function coldStart(page: Page, { address, texts }: Opening): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  return renderedAt(page, texts);
}

export async function throttledStart(page: Page, opening: Opening): Promise<number> {
  await throttle(page);
  return coldStart(page, opening);
}

/** The same for a second opening, with all that the first has stored and cached. */
export async function warmStart(page: Page, opening: Opening, between?: typeof throttle): Promise<number> {
  await coldStart(page, opening);
  // The store is written a little after its last change.
  await page.waitForTimeout(3000);
  await between?.(page);
  await page.reload({ waitUntil: 'commit' });
  return renderedAt(page, opening.texts);
}

export const throttledWarmStart = (page: Page, opening: Opening) => warmStart(page, opening, throttle);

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
