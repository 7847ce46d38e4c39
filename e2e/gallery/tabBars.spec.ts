/*
 * Checks that a tab bar, its indicator and a pager stay together while they are dragged, swiped or
 * pressed. A tab passes expectActive once its selected state, its colour, the indicator's place
 * and its visibility agree. The first two tests run with each tool, and the last one sends several
 * swipes without a pause.
 */
import type { Locator } from '@playwright/test';
import { hexToRgb } from '../../app/design/theme/colors';
import { palette } from '../../artwork/drawing/palette';
import { boxOf, expect, TOOLS, test } from './hand';

const tab = (bar: Locator, name: string) => bar.getByRole('tab', { name }).getByText(name);
/**
 * The indicator is found by its place in the page, as what follows the parent of the first tab. A
 * change of that structure breaks this locator.
 */
const indicator = (bar: Locator) => bar.getByRole('tab').first().locator('xpath=../following-sibling::*');

/** The distance between the indicator and its place under a tab's text, in whole points. */
async function distance(bar: Locator, name: string) {
  const [line, text] = [await boxOf(indicator(bar)), await boxOf(tab(bar, name))];
  // The larger difference counts, so 0 means that position and width both fit: 0.4 and 0.9 give 0,
  // but 0.4 and 1.2 give 1.
  return Math.floor(Math.max(Math.abs(line.x - text.x), Math.abs(line.width - text.width)));
}

async function expectActive(bar: Locator, name: string) {
  await expect(bar.getByRole('tab', { selected: true })).toHaveText(name);
  await expect(tab(bar, name)).toHaveCSS('color', hexToRgb(palette.teal));
  await expect.poll(() => distance(bar, name)).toBe(0);
  await expect(tab(bar, name)).toBeInViewport({ ratio: 1 });
}

for (const tool of TOOLS) {
  test.describe(`With a ${tool}`, () => {
    test.use({ tool });

    test('the bar follows a pager that is dragged, and the pager follows a pressed tab', async ({
      show,
      hand,
    }) => {
      const bar = await show('Tab bars', 'following a pager');
      const pager = bar.getByTestId('pager');
      await expectActive(bar, 'About');

      await hand.pull(pager, { x: -120 });
      // The pager is still held here. Indicator and colour have already left the tab, but it
      // remains the selected one.
      await expect.poll(() => distance(bar, 'About')).toBeGreaterThan(20);
      await expect(tab(bar, 'About')).not.toHaveCSS('color', hexToRgb(palette.teal));
      await expect(bar.getByRole('tab', { selected: true })).toHaveText('About');
      await hand.letGo();

      await tab(bar, 'Location').click();
      await expectActive(bar, 'Location');
      await expect(pager.getByText('Location')).toBeInViewport({ ratio: 1 });
    });

    test('a wide row of tabs can be dragged sideways without pressing a tab', async ({ show, hand }) => {
      const bar = await show('Tab bars', 'wider than the window');
      await expectActive(bar, 'Responsibilities');
      // Both drags begin on a tab, where letting go could pass for a press. The selection must be
      // the same afterwards.
      await hand.drag(tab(bar, 'Responsibilities'), { x: -160 });
      await hand.drag(tab(bar, 'Location'), { x: -80 });
      await expect(tab(bar, 'Reviews')).toBeInViewport({ ratio: 1 });
      await expect(bar.getByRole('tab', { selected: true })).toHaveText('Responsibilities');
    });
  });
}

test('each swipe with a mouse moves on by one page, even right after another swipe', async ({
  show,
  hand,
}) => {
  const bar = await show('Tab bars', 'following a pager');
  const pager = bar.getByTestId('pager');
  // From page 0 the swipes lead to 1, 2, 3, 2 and 3. The last one is too short to turn the page,
  // so the pager ends at 3 * 375 = 1125.
  for (const x of [-100, -100, -100, 100, -100, -20]) await hand.drag(pager, { x });
  await expectActive(bar, 'Responsibilities');
  await expect(pager).toHaveJSProperty('scrollLeft', 3 * 375);
  await expect(pager).toHaveCSS('scroll-snap-type', 'x mandatory');
});
