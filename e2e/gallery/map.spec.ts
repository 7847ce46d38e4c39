/*
 * Checks how the gallery's map follows the choice of a town, and how it reports the region in view
 * once it was moved by hand. The first test runs with each tool. The other two use the page
 * directly, to hold a script back or to turn the wheel. Before a test moves the map by hand, it
 * waits with expectCentred, so that the camera has arrived first.
 */
import type { Locator } from '@playwright/test';
import { boxOf, expect, TOOLS, test } from './hand';

const SEARCH = ['Maps', 'results of a search'] as const;

const mapOf = (example: Locator) => example.locator('.leaflet-container');
const pin = (example: Locator, town: string) => example.getByTitle(town).locator('> *');

async function expectCentred(example: Locator, town: string) {
  await expect(async () => {
    const [map, { x, y, width, height }] = [await boxOf(mapOf(example)), await boxOf(pin(example, town))];
    // The middle of the pin's bottom edge has to meet the middle of the map. With the map's middle
    // at (100, 100), a pin of 20 by 30 fits at x 90, y 70.
    const distance = Math.hypot(x + width / 2 - map.x - map.width / 2, y + height - map.y - map.height / 2);
    expect(distance).toBeLessThan(2);
  }).toPass({ timeout: 10_000 });
}

for (const tool of TOOLS) {
  test.describe(`With a ${tool}`, () => {
    test.use({ tool });

    test('the region is reported after a drag, and never after a move of the camera', async ({
      show,
      hand,
    }) => {
      const example = await show(...SEARCH);
      await pin(example, 'Brighton')[tool === 'finger' ? 'tap' : 'click']();
      await expectCentred(example, 'Brighton');
      await expect(example).toContainText('Brighton, zoom 5, not moved by hand');

      await hand.drag(mapOf(example), { x: -120 });
      const report = example.getByText(/moved to/);
      await expect(report).toHaveText(/moved to -?\d° … \d\d°/);
      // The text splits at its commas into town, zoom and region. The region is kept to show that
      // the camera's move to Sydney leaves it as it was.
      const region = (await report.innerText()).split(', ')[2];

      await example.getByText('Sydney', { exact: true }).click();
      await expectCentred(example, 'Sydney');
      await expect(report).toHaveText(`Sydney, zoom 5, ${region}`);
    });
  });
}

test('a centre that changes while the map is still loading is not lost', async ({ page, show }) => {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(/BrowserMap.*\.js/, (route) => released.then(() => route.continue()));
  const example = await show(...SEARCH);
  await example.getByText('Sydney', { exact: true }).click();
  // Without a map in the page, the press on Sydney surely came before the script had loaded.
  await expect(mapOf(example)).toHaveCount(0);
  release();
  await expectCentred(example, 'Sydney');
});

test('a region across the date line is reported with valid longitudes', async ({ page, show }) => {
  const example = await show(...SEARCH);
  await example.getByText('Sydney', { exact: true }).click();
  await expectCentred(example, 'Sydney');
  await mapOf(example).hover();
  // One turn of the wheel may not zoom out far enough, so it is repeated until the view crosses
  // 180°. The eastern edge must then be negative: -150°, not 210°.
  await expect(async () => {
    await page.mouse.wheel(0, 100);
    await expect(example).toContainText(/moved to \d+° … -\d+°/, { timeout: 1000 });
  }).toPass({ timeout: 20_000 });
});
