import type { Locator } from '@playwright/test';
import { boxOf } from './gallery/hand';
import { pairOf } from './pair';
import { expect, test } from './phone';

const SCREEN = 812;
const [NOTCH, HOME_BAR] = [59, 34];

test.use({ hasBars: true, world: 'quiet', member: 'sitter@example.com' });

async function liesBetweenBars(element: Locator, { below = NOTCH } = {}) {
  await expect(element).toBeInViewport();
  const { y, height } = await boxOf(element);
  expect(y).toBeGreaterThanOrEqual(below);
  expect(y + height).toBeLessThanOrEqual(SCREEN - HOME_BAR);
}

test('calendars, photos and pinned buttons keep clear of the notch and the home bar', async ({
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
  await liesBetweenBars(phone.text('Apply filters'));
  await phone.button('From').click();
  await phone.arrived();
  const weekday = await boxOf(page.getByLabel('Monday'));
  await liesBetweenBars(page.getByText(/^\w+ 20\d\d$/).first(), { below: weekday.y + weekday.height });
  await phone.scroll(20_000);
  await liesBetweenBars(page.getByRole('dialog').getByRole('button', { name: /^\d/ }).last());
  await phone.button('close').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await phone.button('close').click();

  await phone.press(home.title);
  await liesBetweenBars(phone.text('View date'));
  await phone.button('Photo 1 of 9').click();
  await liesBetweenBars(phone.text('1/9'));
});
