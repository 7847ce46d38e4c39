/*
 * Checks the calendar of the gallery in its two uses: showing availability, and picking the dates
 * of a sit. The clock is set before each test, so labels, taken days and weekdays are known in
 * advance. Days are found by the start of their accessible names, and a selection is read from the
 * pressed buttons.
 */
import type { Page } from '@playwright/test';
import { hexToRgba } from '../../app/design/theme/colors';
import { palette } from '../../artwork/drawing/palette';
import { boxOf, expect, test } from './hand';

// The days of the examples count from today. With this date, 9 to 11 March are taken.
test.beforeEach(({ page }) => page.clock.install({ time: new Date(2024, 2, 6, 12) }));

/**
 * The anchor keeps 3 from matching 13 March; the end stays open because a status such as
 * "unavailable" follows the date.
 */
const day = (page: Page, number: number) => page.getByLabel(new RegExp(`^${number} March 2024`));

const selectedDays = (page: Page) => page.getByRole('button', { pressed: true });

test('the calendar shows a sitter’s availability month by month', async ({ phone, page, show }) => {
  await (await show('Calendar', 'a sitter’s availability')).getByRole('button').click();
  await phone.sees('March 2024');
  await expect(page.getByRole('dialog')).toContainText('MTWTFSS');
  await expect(day(page, 6)).toHaveAccessibleName('6 March 2024, available, today');
  await expect(day(page, 10)).toHaveAccessibleName('10 March 2024, unavailable');
  await expect(day(page, 13)).toHaveCSS('background-color', hexToRgba(palette.teal, 0.35));
  expect((await boxOf(day(page, 13))).x).toBe((await boxOf(page.getByLabel('Wednesday'))).x);

  await day(page, 13).click({ force: true });
  // Each try scrolls further, and the short timeout lets a failed try end soon.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByLabel('31 March 2025')).toBeInViewport({ timeout: 200 });
  }).toPass();
  await phone.seesNo('April 2025');
  await page.getByLabel('31 March 2025').click();
  await expect(selectedDays(page)).toHaveCount(0);

  await page.getByRole('dialog').getByRole('button').first().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test.describe('On Android', () => {
  test.use({ os: 'android', tool: 'finger' });

  test('dates are picked between those that are taken', async ({ phone, page, show }) => {
    await (await show('Calendar', 'dates of a sit between others')).getByRole('button').tap();
    // 5 March is past, 6 March is today and 9 March is taken.
    for (const number of [5, 6, 9]) await expect(day(page, number)).toBeDisabled();

    await day(page, 7).tap();
    // A range from 7 to 12 would cross the taken days 9 to 11, so this tap starts a new choice at
    // 12.
    await day(page, 12).tap();
    await expect(selectedDays(page)).toHaveText(['12']);
    await phone.seesNo('Confirm dates');

    await day(page, 14).tap();
    await expect(selectedDays(page)).toHaveText(['12', '13', '14']);
    await expect(day(page, 13)).toHaveCSS('border-radius', '0px');
    await phone.sees('Confirm dates');

    await phone.text('Clear').tap();
    await expect(selectedDays(page)).toHaveCount(0);

    await page.evaluate(() => history.back());
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
});

test('dates are picked by keyboard', async ({ page, show }) => {
  await (await show('Calendar', 'dates of a sit between others')).getByRole('button').click();
  await expect(page.getByRole('dialog')).toHaveAccessibleName('Calendar');
  await day(page, 8).focus();
  // The right arrow skips the taken days, from 8 to 12, where Enter starts the range. Down leads
  // to 19, left to 18, and Enter ends it there.
  for (const key of ['ArrowRight', 'Enter', 'ArrowDown', 'ArrowLeft', 'Enter'])
    await page.keyboard.press(key);
  await expect(selectedDays(page)).toHaveText(['12', '13', '14', '15', '16', '17', '18']);
});
