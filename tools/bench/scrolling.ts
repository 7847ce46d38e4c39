import type { Page } from '@playwright/test';

/** In points per second. */
export const SPEED = 3000;
/** In ms. */
const DURATION = 3000;
export const POSSIBLE_FRAMES = (DURATION / 1000) * 60;

type Run = {
  /** The CSS selector of the list's rows. */
  rows: string;
  from: number;
  /** Measuring blank areas takes time itself, so count the frames in a run without it. */
  looksForBlanks?: boolean;
};

/**
 * The code that finds the scroll container of the rows, for the page. It is a text and not a function, because compiled
 * functions use helpers that don't exist in the page.
 */
const scrollerOf = (rows: string) => `(() => {
  let box = document.querySelector(${JSON.stringify(rows)});
  while (!/auto|scroll/.test(getComputedStyle(box).overflowY)) box = box.parentElement;
  return box;
})()`;

export const jumpTo = (page: Page, rows: string, offset: number) =>
  page.evaluate(`${scrollerOf(rows)}.scrollTop = ${offset}`);

/** Returns the number of rendered frames, and the height of the blank area for each frame that has one. */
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
      // Smaller gaps come from rounding the rows' positions.
      if (view.height - drawn > 3) blanks.push(Math.round(view.height - drawn));
    }
    return { frames, blanks };
  })()`);
}
