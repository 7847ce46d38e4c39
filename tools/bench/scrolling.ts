import type { Page } from '@playwright/test';

/** A steady scroll: points a second, for so many milliseconds. */
export const SPEED = 3000;
const DURATION = 3000;
export const POSSIBLE_FRAMES = (DURATION / 1000) * 60;

type Run = {
  /** Selects the rows of the list. */
  rows: string;
  from: number;
  /** Looking costs time of its own, so frames are counted in a run without it. */
  looksForBlanks?: boolean;
};

/** As text, because the helpers that TypeScript's loader puts into functions don't exist in the page. */
const scrollerOf = (rows: string) => `(() => {
  let box = document.querySelector(${JSON.stringify(rows)});
  while (!/auto|scroll/.test(getComputedStyle(box).overflowY)) box = box.parentElement;
  return box;
})()`;

export const jumpTo = (page: Page, rows: string, offset: number) =>
  page.evaluate(`${scrollerOf(rows)}.scrollTop = ${offset}`);

/** How many frames were drawn, and for each that no row covered whole, the points of height left blank. */
export async function scrollSteadily(page: Page, { rows, from, looksForBlanks = false }: Run) {
  await jumpTo(page, rows, from);
  await page.waitForTimeout(1500);
  return page.evaluate<{ frames: number; blanks: number[] }>(`(async () => {
    const scroller = ${scrollerOf(rows)};
    const view = scroller.getBoundingClientRect();
    const covered = (row) => {
      const { top, bottom } = row.getBoundingClientRect();
      return Math.max(0, Math.min(bottom, view.bottom) - Math.max(top, view.top));
    };
    const nextFrame = () => new Promise(requestAnimationFrame);
    const blanks = [];
    let frames = 0;
    const start = await nextFrame();
    for (let now = await nextFrame(); now - start <= ${DURATION} + 1; now = await nextFrame()) {
      frames += 1;
      scroller.scrollTop = ${from} + (now - start) * ${SPEED / 1000};
      if (!${looksForBlanks}) continue;
      const drawn = [...scroller.querySelectorAll(${JSON.stringify(rows)})].reduce((sum, row) => sum + covered(row), 0);
      // Rows are placed by whole points.
      if (view.height - drawn > 3) blanks.push(Math.round(view.height - drawn));
    }
    return { frames, blanks };
  })()`);
}
