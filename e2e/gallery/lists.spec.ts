/*
 * Checks lists while they scroll: that no blank areas appear, that further pages load, and that
 * pulls and snaps follow the hand. gapsOnTheWay runs inside the browser, where it can look at the
 * list after each step; the other tests use a wheel or the simulated hand, and check the offsets
 * or texts that result.
 */
import type { Locator } from '@playwright/test';
import { boxOf, expect, TOOLS, test } from './hand';

/** Scrolls frame by frame until a row is rendered. Returns the offsets at which there was a gap at the top or bottom. */
const gapsOnTheWay = (list: Locator, step: number, lastRow: number) =>
  list.evaluate(
    async (scroller, way) => {
      const gaps: number[] = [];
      const { left, top, bottom } = scroller.getBoundingClientRect();
      const rowAt = (y: number) => document.elementFromPoint(left + 5, y)?.closest('[data-testid="row"]');
      // A digit before the number is ruled out, so that 700 is not found in 1700.
      const isThere = () => scroller.textContent?.match(new RegExp(`(^|\\D)${way.lastRow}\\. `));
      // If the row never appears, only the test's timeout ends this loop.
      while (!isThere()) {
        scroller.scrollTop += way.step;
        await new Promise(requestAnimationFrame);
        // Once the last row is there the check is left out, since the content may end above the
        // lower point.
        if (!isThere() && !(rowAt(top + 200) && rowAt(bottom - 60))) gaps.push(scroller.scrollTop);
      }
      return gaps;
    },
    { step, lastRow },
  );

test('1,000 rows scroll without a blank area, and few of them are rendered at a time', async ({ show }) => {
  test.slow();
  const list = (await show('Lists', '1,000 rows under a collapsing header')).getByTestId('list');
  expect(await gapsOnTheWay(list, 150, 1000)).toEqual([]);
  await expect.poll(() => list.getByTestId('row').count()).toBeLessThan(200);
  // Fewer than 200 rows remain rendered around row 1,000, so row 700 has to be rendered again on
  // the way up.
  expect(await gapsOnTheWay(list, -150, 700)).toEqual([]);
});

for (const [caption, direction, row] of [
  ['page by page', 1, (number: number) => new RegExp(`^${number}\\. `)],
  ['mirrored, as a conversation', -1, (number: number) => new RegExp(`^Message ${number}$`)],
] as const) {
  test(`the list "${caption}" loads its next page near its end`, async ({ page, show }) => {
    // The clock has to be installed before the example opens, so that the page's timers obey it
    // from the start.
    await page.clock.install();
    const example = await show('Lists', caption);
    await expect(example.getByText(row(20))).toBeAttached();
    const [first, second] = [await boxOf(example.getByText(row(1))), await boxOf(example.getByText(row(2)))];
    // In the mirrored list message 2 lies above message 1, so the sign is -1.
    expect(Math.sign(second.y - first.y)).toBe(direction);
    await expect(example.getByRole('progressbar')).toHaveCount(0);

    // The next page loads when the clock runs again.
    await page.clock.pauseAt(Date.now() + 60_000);
    await example.getByTestId('list').hover();
    await expect(async () => {
      await page.mouse.wheel(0, direction * 400);
      // Time moves by only 50 ms per try, so the progress bar can be seen before the next page
      // arrives.
      await page.clock.runFor(50);
      await expect(example.getByRole('progressbar')).toBeInViewport({ timeout: 200 });
    }).toPass();
    await page.clock.resume();
    await expect(example.getByText(row(21))).toBeInViewport();
    await expect(example.getByRole('progressbar')).toHaveCount(0);
  });
}

for (const tool of TOOLS) {
  test.describe(`With a ${tool}`, () => {
    test.use({ tool, os: 'android' });

    test('a pull at the newest end of a conversation is reported until it ends', async ({ show, hand }) => {
      const example = await show('Lists', 'mirrored, as a conversation');
      await hand.pull(example.getByTestId('list'), { y: -96 });
      // The hand moves in eight steps of -12, which add up to -96.
      await expect(example).toContainText('dragged by -96');
      await hand.letGo();
      await expect(example).toContainText('dragged by 0');
    });
  });
}

test.describe('With a finger', () => {
  test.use({ tool: 'finger' });

  test('a list opens past its list header, which snaps in or out when a drag has ended', async ({
    page,
    show,
    hand,
  }) => {
    const list = (await show('Lists', 'sections under a hidden list header')).getByTestId('list');
    const offset = () => list.evaluate(({ scrollTop }) => scrollTop);
    await expect.poll(offset).toBe(72);
    await hand.pull(list, { y: 64 });
    // The list is held at 72 - 64 = 8 or a little more. A snap before the release would show
    // within this time.
    await page.waitForTimeout(400);
    expect(await offset()).toBeGreaterThan(0);
    await hand.letGo();
    await expect.poll(offset).toBe(0);
    await hand.drag(list, { y: -64 });
    await expect.poll(offset).toBe(72);
  });
});
