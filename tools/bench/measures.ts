import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContext, Page } from '@playwright/test';

const PHONE = { width: 375, height: 812 };
const LONGEST_WAIT = 20_000;

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;

/** The page looks for the text itself, at every frame, and gives the moment on its own clock. */
async function drawnAt(page: Page, text: string): Promise<number> {
  const moment = await page.waitForFunction(
    (awaited) => document.body?.textContent.includes(awaited) && performance.now(),
    text,
    { polling: 'raf', timeout: LONGEST_WAIT },
  );
  return Number(await moment.jsonValue());
}

/** Milliseconds from opening the address, with nothing stored, until the text stands on the screen. */
export async function timeToText(browser: Browser, address: string, text: string): Promise<number> {
  const context = await browser.newContext({ viewport: PHONE });
  try {
    const page = await context.newPage();
    await page.goto(address, { waitUntil: 'commit' });
    return await drawnAt(page, text);
  } finally {
    await context.close();
  }
}

/** The same for a member who was signed in the last time; `prepare` leaves their session behind. */
export async function timeToTextAgain(
  browser: Browser,
  address: string,
  text: string,
  prepare: (context: BrowserContext) => Promise<void>,
): Promise<number> {
  const context = await browser.newContext({ viewport: PHONE });
  try {
    await prepare(context);
    const page = await context.newPage();
    await page.goto(address, { waitUntil: 'commit' });
    await drawnAt(page, text);
    // The store is written a little after its last change.
    await page.waitForTimeout(3000);
    await page.reload({ waitUntil: 'commit' });
    return await drawnAt(page, text);
  } finally {
    await context.close();
  }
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
