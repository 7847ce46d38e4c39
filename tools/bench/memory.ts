/** `npm run bench:memory`: the memory of a member's page after 10 and after 100 scenes, in the client in `build/web`. */
import type { Locator, Page } from '@playwright/test';
import { coldStart, memberOpening, onNewPage } from './measures';
import { runBench } from './runBench';

const ROUNDS = 10;
/** In ms, longer than the transition of a scene. */
const TRANSITION = 700;
/** In ms. By then toasts, delayed loads and the next write of the store are over. */
const IDLE_TIME = 5000;

/** Ten scenes: each tab, which closes the one before it, and the scenes that its buttons open. */
const ROUND: Record<string, (string | RegExp)[]> = {
  Search: [/Georgian terrace/, 'Filter'],
  Inbox: [/^Theo/],
  Me: ['View & edit profile'],
  Dashboard: ['Add dates', 'Notifications'],
};

/** Presses a control, and waits until `scenesOpen` scenes are open and the top one has loaded. */
async function press(page: Page, control: Locator, scenesOpen: number) {
  await control.and(page.locator(':not([inert] *)')).last().click();
  await page.waitForTimeout(TRANSITION);
  await page.waitForFunction(
    `document.querySelectorAll('[role=main]').length === ${scenesOpen} &&
      !document.querySelector('[role=main]:not([inert]) [role=progressbar]')`,
  );
}

async function goRound(page: Page) {
  for (const [tab, buttons] of Object.entries(ROUND)) {
    await press(page, page.getByRole('tab', { name: tab }), 1);
    for (const name of buttons) {
      await press(page, page.getByRole('button', { name, exact: true }), 2);
      await press(page, page.getByRole('button', { name: /^(back|close)$/i }), 1);
    }
  }
}

/** Measures the page's memory after garbage collection: the heap of its scripts and that of the browser for it. */
async function measureMemory(page: Page) {
  await page.waitForTimeout(IDLE_TIME);
  const session = await page.context().newCDPSession(page);
  // DOM nodes and their JavaScript wrappers hold each other, so it takes several collections to free both.
  for (let pass = 0; pass < 3; pass += 1) await session.send('HeapProfiler.collectGarbage');
  const { usedSize, embedderHeapUsedSize } = await session.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  await session.detach();
  return { 'memory, KB': (usedSize + embedderHeapUsedSize) / 1024, nodes, listeners: jsEventListeners };
}

runBench(async ({ browser, serve }) => {
  const opening = memberOpening(await serve());
  await onNewPage(browser, opening, async (page) => {
    await coldStart(page, opening);
    await goRound(page);
    const early = await measureMemory(page);
    for (let round = 1; round < ROUNDS; round += 1) await goRound(page);
    const late = await measureMemory(page);

    console.log('| what | after 100 scenes | after 10 | ratio |\n|---|---|---|---|');
    for (const what of Object.keys(early) as (keyof typeof early)[]) {
      const figures = [late[what].toFixed(0), early[what].toFixed(0), (late[what] / early[what]).toFixed(2)];
      console.log(`| ${what} | ${figures.join(' | ')} |`);
    }
  });
});
