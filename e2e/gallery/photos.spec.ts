/*
 * Measures where the viewer's photos lie while they are swiped, enlarged or changed by key. The
 * expected numbers belong to a screen 375 points wide, and expectAt retries until a movement has
 * come to rest there. Swipes and double taps run with each tool, pinches with a finger, and the
 * last test turns the wheel and presses a key.
 */
import type { Locator } from '@playwright/test';
import { boxOf, expect, TOOLS, test } from './hand';

const PHOTOS = ['Photo viewer', 'a listing’s photos, one of them broken'] as const;

const photo = (viewer: Locator, name: string) => viewer.getByLabel(`Photo ${name}`).locator('img');

/** Waits until the photo is at this horizontal position. */
const expectAt = (picture: Locator, x: number, width: number) =>
  expect(async () => {
    const box = await boxOf(picture);
    expect(box.width).toBeCloseTo(width);
    // The middle of the screen is between two points, but a mouse moves by whole points.
    expect(Math.abs(box.x - x)).toBeLessThan(1);
  }).toPass({ timeout: 10_000 });

for (const tool of TOOLS) {
  test.describe(`With a ${tool}`, () => {
    test.use({ tool });

    test('photos can be swiped and zoomed', async ({ show, hand }) => {
      const viewer = await show(...PHOTOS);
      const [room, beach] = [photo(viewer, 'room'), photo(viewer, 'beach')];
      await expectAt(room, 0, 375);

      // The pull holds on, so the next photo stays at 375 - 64 = 311. Let go there, the viewer
      // returns to the first photo, whereas the drag of 160 below moves on.
      await hand.pull(viewer, { x: -64 });
      await expectAt(beach, 375 - 64, 375);
      await hand.letGo();
      await expectAt(room, 0, 375);

      await hand.drag(viewer, { x: -160 });
      await expectAt(beach, 0, 375);
      await expect(viewer.getByText('2/7')).toBeInViewport();

      await hand.tapTwice(viewer);
      // The photo grows 2.5 times around its middle: 375 * 2.5 = 937.5, and (375 - 937.5) / 2 =
      // -281.25.
      await expectAt(beach, -281.25, 937.5);
      // An enlarged photo moves along with the drag, to -281.25 + 160 = -121.25, and the counter
      // stays at 2/7.
      await hand.drag(viewer, { x: 160 });
      await expectAt(beach, -121.25, 937.5);
      await expect(viewer.getByText('2/7')).toBeInViewport();
      await hand.tapTwice(viewer);
      await expectAt(beach, 0, 375);
    });
  });
}

test.describe('With two fingers', () => {
  test.use({ tool: 'finger' });

  test('a photo can be enlarged, and returns to its full size if it was made smaller', async ({
    show,
    hand,
  }) => {
    const viewer = await show(...PHOTOS);
    const room = photo(viewer, 'room');
    await expectAt(room, 0, 375);
    await hand.pinch(viewer, 100, 300);
    await expect.poll(async () => (await boxOf(room)).width).toBeGreaterThan(600);
    // This pinch is stronger than the first, so the photo would end up smaller than the screen if
    // it didn't return to 375.
    await hand.pinch(viewer, 320, 40);
    await expectAt(room, 0, 375);
  });
});

test('the wheel zooms, and the arrow keys change the photo', async ({ page, show }) => {
  const viewer = await show(...PHOTOS);
  await expectAt(photo(viewer, 'room'), 0, 375);
  await viewer.hover();
  await page.mouse.wheel(0, -400);
  await expect.poll(async () => (await boxOf(photo(viewer, 'room'))).width).toBe(750);
  await page.keyboard.press('ArrowRight');
  await expectAt(photo(viewer, 'beach'), 0, 375);
});
