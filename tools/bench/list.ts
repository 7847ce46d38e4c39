/** `npm run bench:list`: scrolls a sitter's 1,000 results with a slowed processor, in the client in `build/web`. */
import type { Page } from '@playwright/test';
import { seedSession } from '../../e2e/session';
import type { Sandbox } from '../../sandbox/start';
import { plainHome } from '../../sandbox/worlds/crowd';
import { coldStart, median, type Opening, onNewPage, slowProcessor } from './measures';
import { runBench } from './runBench';
import { jumpTo, POSSIBLE_FRAMES, SPEED, scrollSteadily } from './scrolling';

const RESULTS = 1000;
const ROWS = '[data-testid*="listings-search-item"]';
/** Each run scrolls another part of the list, whose photos haven't loaded yet. */
const STARTS = [10_000, 80_000, 150_000, 220_000, 290_000];
/** The runs that look for blank areas start this much further down, because those photos haven't loaded yet either. */
const BLANKS_OFFSET = 30_000;

function addHomes({ control: { make } }: Sandbox) {
  for (let nth = 0; nth < RESULTS; nth += 1) plainHome(make, nth, 'London');
}

/** Scrolls to the end until the last page has loaded. */
async function loadAll(page: Page) {
  const lastRow = page.locator(`[data-testid$="listings-search-item${RESULTS - 1}"]`);
  const giveUpAt = Date.now() + 120_000;
  while ((await lastRow.count()) === 0) {
    if (Date.now() > giveUpAt) throw new Error(`The list has never reached ${RESULTS} results`);
    await jumpTo(page, ROWS, 1e7);
    await page.waitForTimeout(200);
  }
}

async function measure(page: Page, opening: Opening) {
  // Makes the sandbox send bitmaps, as the image service does. Its usual vector images take a browser far longer to decode.
  await page.setExtraHTTPHeaders({ accept: '*/*' });
  await coldStart(page, opening);
  await loadAll(page);
  await slowProcessor(page);
  const frames: number[] = [];
  const blanks: number[] = [];
  for (const from of STARTS) {
    frames.push((await scrollSteadily(page, { rows: ROWS, from })).frames);
    blanks.push(
      ...(await scrollSteadily(page, { rows: ROWS, from: from + BLANKS_OFFSET, looksForBlanks: true }))
        .blanks,
    );
  }
  const share = Math.round((100 * median(frames)) / POSSIBLE_FRAMES);
  console.log(
    `${RESULTS} result cards, ${SPEED} points a second, processor slowed fourfold, ${STARTS.length} runs:`,
  );
  console.log(`frames drawn of ${POSSIBLE_FRAMES}: ${frames.join(', ')} (median ${share} %)`);
  console.log(
    `frames with a blank area: ${blanks.length}${blanks.length ? `, ${Math.max(...blanks)} points high at most` : ''}`,
  );
}

runBench(async ({ browser, serve }) => {
  const sandbox = await serve({ world: 'quiet' });
  addHomes(sandbox);
  const opening: Opening = {
    address: sandbox.url,
    texts: ['accepting applications'],
    prepare: (context) => seedSession(context, sandbox, 'sitter@example.com'),
  };
  await onNewPage(browser, opening, (page) => measure(page, opening));
});
