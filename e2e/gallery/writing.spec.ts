/*
 * Checks the gallery's text fields and links as a finger uses them, and the links with a click and
 * a key too. The test browser shows no keyboard of its own, so raiseKeyboard shrinks the visual
 * viewport instead. The links are followed without leaving the page, because window.open is
 * replaced by a function that writes the address into the title.
 */
import type { Page } from '@playwright/test';
import { boxOf, expect, test } from './hand';

test.use({ tool: 'finger' });

/** Does what a phone's browser does for its keyboard: the page keeps its size, and its visible part shrinks. */
const raiseKeyboard = (page: Page, height: number) =>
  page.evaluate((covered) => {
    const visible = window.visualViewport!;
    // The viewport's own height can't be assigned, so a property on the object hides it. It has to
    // be configurable, because the second call defines it again.
    Object.defineProperty(visible, 'height', { value: window.innerHeight - covered, configurable: true });
    // Defining the property fires no event, so the page wouldn't notice the new height without
    // this one.
    visible.dispatchEvent(new Event('resize'));
  }, height);

test("the editor's field ends above the keyboard, and its text is sent", async ({ show, phone, page }) => {
  const example = await show('Writing', 'MessageEditor');
  const field = example.getByRole('textbox', { name: 'Write your message' });
  const height = async () => (await boxOf(field)).height;
  const full = await height();
  await field.fill('Sorry, Ann');

  await raiseKeyboard(page, 200);
  await expect.poll(height).toBeCloseTo(full - 200, 0);
  await raiseKeyboard(page, 0);
  await expect.poll(height).toBeCloseTo(full, 0);

  await example.getByRole('button', { name: 'Send' }).tap();
  await phone.button('OK').tap();
  await expect(example).toContainText('Sent: Sorry, Ann');
});

test('a field grows with its text up to its limit, and shrinks again', async ({ show }) => {
  const example = await show('Writing', 'MessageField that grows to four lines, over a KeyboardSpacer');
  const field = example.getByRole('textbox');
  for (const [lines, shown] of [
    [3, 3],
    [9, 4],
    [1, 1],
  ]) {
    // A line is 26 points high. Nine lines stop at the limit of 4 * 26 = 104, and a single line
    // after them must bring the field back to 26.
    await field.fill(Array(lines).fill('Hello').join('\n'));
    expect((await boxOf(field)).height).toBe(shown * 26);
  }
});

test('a link in a text can be opened with a finger, a mouse and the keyboard', async ({ show, page }) => {
  // The script runs in pages that load after this call, so it has to come before show.
  await page.addInitScript(() => {
    window.open = (address) => {
      document.title = String(address);
      return null;
    };
  });
  const example = await show('Texts', 'LinkedText');
  await example.getByRole('link', { name: 'ann@example.org' }).tap();
  await expect(page).toHaveTitle('mailto:ann@example.org');
  // This link also changes the title between the two mail checks, so the last check can't pass on
  // the result of the first.
  await example.getByRole('link', { name: 'www.example.com/our-home' }).click();
  await expect(page).toHaveTitle('https://www.example.com/our-home');
  await example.getByRole('link', { name: 'ann@example.org' }).press('Enter');
  await expect(page).toHaveTitle('mailto:ann@example.org');
});
