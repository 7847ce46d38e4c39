/*
 * Checks how carousels and photo headers answer to swipes, wheels and presses. The first group
 * runs once for a finger and once for a mouse, with the same gestures. The examples write their
 * state as text, and the tests compare it with where the cards and photos really are.
 */
import { boxOf, expect, TOOLS, test } from './hand';

for (const tool of TOOLS) {
  test.describe(`With a ${tool}`, () => {
    test.use({ tool });

    test('a carousel snaps to a card only after it is released, one card at a time', async ({
      page,
      show,
      hand,
    }) => {
      const example = await show('Carousels', 'large cards');
      const row = example.getByRole('group', { name: 'Sits' });
      await hand.pull(row, { x: -220 });
      // Time for a wrong snap to happen: the card is still held, so the row must not come to rest.
      await page.waitForTimeout(400);
      await expect(example).toContainText('moving');
      await hand.letGo();
      // Pages count from 0, so page 1 is the card "Sit 2".
      await expect(example.getByText('rests on page 1', { exact: true })).toBeVisible();
      await expect.poll(async () => (await boxOf(example.getByRole('button', { name: 'Sit 2' }))).x).toBe(34);

      await hand.drag(row, { x: -220 });
      await expect(example).toContainText('rests on page 2');
      await hand.drag(row, { x: -220 });
      await expect(example).toContainText('rests on page 3');
    });

    test('the photos of a header can be swiped, and a press opens the one in view', async ({
      show,
      hand,
    }) => {
      const example = await show('Collapsing headers', 'a listing');
      const second = example.getByRole('button', { name: 'Photo 2 of 3' });
      await hand.drag(example.getByRole('group', { name: 'Photos' }), { x: -240 });
      await expect.poll(async () => (await boxOf(second)).x).toBe(0);
      // The swipe begins and ends on the photos, but must not count as a press on one.
      await expect(example).not.toContainText('Opens photo');
      await second.click();
      await expect(example).toContainText('Opens photo 1');
    });
  });
}

test('a carousel scrolls to a card that is not rendered yet, and stops at its end', async ({
  page,
  show,
}) => {
  const example = await show('Carousels', 'a hundred small cards');
  await example.getByRole('button', { name: 'To sit 80' }).click();
  await expect.poll(async () => (await boxOf(example.getByText('Sit 80', { exact: true }))).x).toBe(24 + 16);
  await page.waitForTimeout(400);
  // A scroll started by the button is not reported as a rest, unlike one by hand or wheel.
  await expect(example).not.toContainText('rests');

  await example.getByRole('group', { name: 'Sits' }).hover();
  // Far more than the remaining distance, so the row stops at the last of its hundred cards, page
  // 99.
  await page.mouse.wheel(9000, 0);
  await expect(example).toContainText('rests on page 99, the end');
});

test.describe('With a finger', () => {
  test.use({ tool: 'finger', os: 'android' });

  for (const [caption, handle] of [
    ['a listing', 'Photo 1 of 3'],
    ['a large title', 'My previous sitters'],
  ]) {
    test(`a drag that begins on the header of ${caption} scrolls the page`, async ({ show, hand }) => {
      const example = await show('Collapsing headers', caption);
      const line = example.getByText(/^1\. /);
      const before = await boxOf(line);
      await hand.drag(example.getByLabel(handle).or(example.getByText(handle)), { y: -80 });
      // Less than the full 80, since a browser can use up part of a touch drag before it begins to
      // scroll.
      await expect.poll(async () => before.y - (await boxOf(line)).y).toBeGreaterThan(50);
    });
  }
});
