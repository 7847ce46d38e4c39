/*
 * Checks two calendars on both systems: the one of a profile, which shows when a sitter is free,
 * and the one of the dates editor, in which an owner picks a range. The sandbox gets its dates as
 * day numbers, and the same numbers find the day buttons. The editor's test also looks for days
 * hidden behind other elements, and ends with the stored sit.
 */
import type { Page } from '@playwright/test';
import { pairOf } from './pair';
import { expect, test } from './phone';

/** The days that are in view, but covered in the middle. An iPhone's screen reader presses the middle of an element. */
const coveredDays = (page: Page) =>
  page
    .getByRole('dialog')
    .getByRole('button', { name: /^\d/ })
    .evaluateAll(async (days) => {
      const seen = await new Promise<IntersectionObserverEntry[]>((resolve) => {
        const observer = new IntersectionObserver(resolve);
        for (const day of days) observer.observe(day);
      });
      return seen
        .filter(({ intersectionRatio, boundingClientRect: { x, y, width, height }, target }) => {
          // The topmost element at the middle must be the day or lie inside it. Days with 60% or
          // less in view are left out: one 50 high that shows 20 has 0.4, and its middle is out of
          // view.
          const middle = document.elementFromPoint(x + width / 2, y + height / 2);
          return intersectionRatio > 0.6 && !target.contains(middle);
        })
        .map(({ target }) => target.ariaLabel);
    });

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, world: 'quiet', member: 'owner@example.com' });

    test('a profile’s calendar shows when the sitter is free', async ({ phone, page, sandbox }) => {
      const { make, owner, sitter, profile } = pairOf(sandbox);
      // Days 2 to 8 are free except 5 and 6, so 2, 4, 7 and 8 are available while 1 and 9 lie
      // outside.
      profile.availabilities = [make.period(2, 8), make.period(5, 6, false)];
      make.message(owner, sitter, { by: 'sitter', body: 'Do look at our calendar.' });
      await phone.open();
      await phone.press('Inbox');
      await phone.press('Do look at our calendar.');
      await phone.button(/^Sam & Nell/).click();
      await phone.press('View');

      await phone.sees(/^Available on these dates/);
      for (const day of [2, 4, 7, 8]) await expect(phone.day(day)).toHaveAccessibleName(/, available/);
      for (const day of [1, 5, 6, 9]) await expect(phone.day(day)).not.toHaveAccessibleName(/, available/);

      await (os === 'ios' ? phone.button('close').click() : page.goBack());
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await phone.sees('Invite to sit');
    });

    test('the dates editor’s calendar offers only days that are free', async ({ phone, page, sandbox }) => {
      const { marketplace, make, clock, home, sitter } = pairOf(sandbox);
      make.sit(home, { from: 3, to: 4 });
      make.sit(home, { from: 10, to: 11, sitter });
      const chosen = page.getByRole('button', { pressed: true });
      await phone.open();
      await phone.sees('Upcoming sitter');
      await phone.press('Add dates');
      await phone.button(/^From/).click();
      for (const day of [0, 3, 4, 10, 11]) await expect(phone.day(day)).toBeDisabled();

      // A range can't include dates that are taken. So the second press starts a new range.
      await phone.day(1).click();
      // A range from 1 to 6 would include days 3 and 4, which have a sit already, so day 6 alone
      // stays pressed. Day 8 then completes a free range.
      await phone.day(6).click();
      await expect(chosen).toHaveCount(1);
      await phone.seesNo('Confirm dates');
      await phone.day(8).click();
      await phone.scroll(300);
      expect(await coveredDays(page)).toEqual([]);
      await phone.press('Confirm dates');
      await expect(page.getByRole('dialog')).toHaveCount(0);

      await phone.button(/^From/).click();
      // The confirmed range of 6, 7 and 8 is still chosen when the calendar opens again.
      await expect(chosen).toHaveCount(3);
      await (os === 'ios' ? phone.button('close').click() : page.goBack());
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await phone.press('Publish your dates');
      await phone.confirmPopup('It’s a date... nearly');
      await expect
        .poll(() => marketplace.sitsOf(home.id))
        .toContainEqual(expect.objectContaining({ startDate: clock.day(6), endDate: clock.day(8) }));
    });
  });
}
