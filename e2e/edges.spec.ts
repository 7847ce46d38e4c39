/*
 * Measures where things lie on a phone with a notch, a home bar and sometimes a keyboard.
 * `expectBetweenBars` compares an element's box with the space between the bars. The toast tests
 * shrink the visible height with `showKeyboard`, provoke a failed request, and check that the
 * toast avoids both the keyboard and the field being typed in.
 */
import type { Locator, Page } from '@playwright/test';
import type { FailureRule } from '../sandbox/server/failures';
import { boxOf } from './gallery/hand';
import { pairOf } from './pair';
import { expect, type Phone, test } from './phone';

const SCREEN = 812;
const [NOTCH, HOME_BAR] = [59, 34];
const KEYBOARD = 336;

test.use({ hasBars: true, world: 'quiet', member: 'sitter@example.com' });

/**
 * An element passes if its top is at 59 or lower and its bottom is at 812 - 34 = 778 or higher up.
 * `below` replaces the upper limit when something else is pinned under the notch.
 */
async function expectBetweenBars(element: Locator, { below = NOTCH } = {}) {
  await expect(element).toBeInViewport();
  const { y, height } = await boxOf(element);
  expect(y).toBeGreaterThanOrEqual(below);
  expect(y + height).toBeLessThanOrEqual(SCREEN - HOME_BAR);
}

test('calendars, photos and pinned buttons are not under the notch or the home bar', async ({
  phone,
  page,
  sandbox,
}) => {
  const { make, home } = pairOf(sandbox);
  make.sit(home, { from: 10, to: 17 });
  await phone.open();
  await phone.press('Where would you like to go?');
  await phone.press('Anywhere');
  await phone.press('Filter');
  await expectBetweenBars(phone.text('Apply filters'));
  await phone.button('From').click();
  await phone.waitForTransition();
  const weekday = await boxOf(page.getByLabel('Monday'));
  // The month's heading has to start under the row of weekdays, not just under the notch.
  await expectBetweenBars(page.getByText(/^\w+ 20\d\d$/).first(), { below: weekday.y + weekday.height });
  await phone.scroll(20_000);
  await expectBetweenBars(page.getByRole('dialog').getByRole('button', { name: /^\d/ }).last());
  await phone.button('close').click();
  // The filter has a close button too, so the calendar must be gone before the next press.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await phone.button('close').click();

  await phone.press(home.title);
  await expectBetweenBars(phone.text('View date'));
  await phone.button('Photo 1 of 9').click();
  await expectBetweenBars(phone.text('1/9'));
});

/** Like a phone's keyboard, it covers the lower part of the app. */
const showKeyboard = (page: Page, height: number) =>
  page.evaluate((visible) => {
    // An own property hides the browser's built-in height, and `configurable` lets a later call
    // replace it. The event is sent by hand because nothing was really resized. A keyboard of 336
    // leaves 476 visible; 0 restores 812.
    Object.defineProperty(visualViewport, 'height', { configurable: true, value: visible });
    visualViewport?.dispatchEvent(new Event('resize'));
  }, SCREEN - height);

/**
 * Each case names the place, the request that fails, and the steps that lead to the field. The
 * first only opens the search; the second also sends a message, which is refused.
 */
const places: [string, FailureRule, (phone: Phone) => Promise<unknown>][] = [
  ['at the top', { path: '/locis/*', effect: 'fail' }, (phone) => phone.press('Where would you like to go?')],
  [
    'above the keyboard',
    { method: 'POST', path: '/api/*/conversations/*', effect: 'refuse' },
    async (phone) => {
      await phone.press('Inbox');
      await phone.press('Do come!');
      await phone.send('With pleasure.');
    },
  ],
];

for (const [place, failure, write] of places) {
  test(`a toast neither covers the field ${place} nor is behind the keyboard`, async ({
    phone,
    page,
    sandbox,
  }) => {
    const { make, owner, sitter } = pairOf(sandbox);
    make.message(owner, sitter, { by: 'owner', body: 'Do come!' });
    await phone.open();
    await phone.sees('Inbox');
    await showKeyboard(page, KEYBOARD);
    sandbox.control.fail(failure);
    await write(phone);
    // Screens behind the current one are inert, so this finds the field in use.
    const field = page.locator('main:not([inert])').getByRole('textbox');
    await field.pressSequentially('Lon');

    const toast = page.locator('[aria-live]').getByText(/^There was an error/);
    await expect(toast).toBeVisible();
    const [toastBox, fieldBox] = [await boxOf(toast), await boxOf(field)];
    expect(toastBox.y).toBeGreaterThanOrEqual(NOTCH);
    expect(toastBox.y + toastBox.height).toBeLessThanOrEqual(SCREEN - KEYBOARD);
    // The boxes do not overlap if the toast ends above the field or starts below it.
    expect(toastBox.y + toastBox.height <= fieldBox.y || toastBox.y >= fieldBox.y + fieldBox.height).toBe(
      true,
    );

    await showKeyboard(page, 0);
    // Hiding the keyboard must not make the toast jump.
    expect((await boxOf(toast)).y).toBe(toastBox.y);
  });
}
