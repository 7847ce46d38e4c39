/*
 * Checks what the home screen offers to owners and sitters in different situations. The first test
 * uses the default world; the others start from a quiet one, make the member they need, and sign
 * in with `seedSession` before the app opens. They then move through the screen by swiping and
 * pressing, and compare what it shows with the records and, for the paged list, with the logged
 * requests.
 */
import { newListing } from '../../sandbox/marketplace/newRecords';
import { expect, test } from '../phone';
import { seedSession } from '../session';

test.describe('An owner', () => {
  test.use({ member: 'owner@example.com' });

  test('goes from the home screen to the applicants of paused dates, and to the past sitters', async ({
    phone,
  }) => {
    await phone.open();
    await phone.sees('MY DATES');
    await phone.sees('MY SITTERS');

    // The title exists in two copies, and the opacity of each copy's parent tells which one shows.
    // Before the swipe the second is transparent; afterwards the two have changed places.
    const titleLines = phone.page.getByText('Published dates').locator('..');
    await expect(titleLines.nth(1)).toHaveCSS('opacity', '0');
    await phone.swipe('My dates');
    await expect(titleLines.nth(0)).toHaveCSS('opacity', '0');
    await expect(titleLines.nth(1)).toHaveCSS('opacity', '1');

    await phone.press('Choose a sitter');
    await phone.sees('It’s time to choose your sitter!');
    await phone.press('OK');
    await phone.sees('5 applicants');
    await phone.button('close').click();
    await phone.seesNo('5 applicants');

    await phone.swipe('My sitters');
    await phone.sees('Past sitters');
    for (const counted of [/^sitters have cared for/, /^times I've been away/]) {
      // Both counters are padded to two digits, so three reads as 03.
      await expect(phone.page.getByText(counted).locator('..')).toContainText('03');
    }
    await phone.press('View all past sitters');
    await phone.seesNo('MY SITTERS');
    await phone.sees('Sam & Nell');
  });
});

test.describe('In a quiet marketplace', () => {
  test.use({ world: 'quiet' });

  test('a sitter swipes through 25 applications, which load ten at a time', async ({ phone, sandbox }) => {
    const { make, requests } = sandbox.control;
    const sitter = make.sitter({ name: 'Gus Reed' });
    make.profile(sitter);
    const home = make.listing(make.owner({ name: 'Ada Moss' }));
    // The current sit began two days ago and ends on day 5, which gives the text "Ends in 5 days".
    make.sit(home, { from: -2, to: 5, sitter });
    for (let week = 1; week <= 25; week += 1) {
      // Week 1 gives days 7 to 10 and week 25 gives days 175 to 178, so no application overlaps
      // another or the current sit.
      make.application(make.sit(home, { from: 7 * week, to: 7 * week + 3 }), sitter);
    }
    // The address follows from the name given to `make.sitter`, so the two must be changed
    // together.
    await seedSession(phone.page, sandbox, 'gus.reed@example.com');
    await phone.open();
    await phone.press('Your Sits');
    await phone.sees('Ends in 5 days');

    const row = phone.page.getByRole('group', { name: 'Your applications' });
    // Counts cards by width: the full scroll width divided by the width of one page, which the
    // list states in a data attribute. Rounding down ignores any part of a page left over.
    const cards = () => row.evaluate((list) => Math.floor(list.scrollWidth / Number(list.dataset.pageWidth)));
    const pages = () =>
      requests.entries().filter(({ path }) => path.endsWith('/sitter/applications/')).length;
    await phone.swipe('Your applications');
    expect([await cards(), pages()]).toEqual([10, 1]);

    // The wheel is turned again if the cards have not arrived within 1.5 seconds. The bar must be
    // gone before the next round, so that one page has finished loading before another is asked
    // for.
    for (const count of [20, 25]) {
      await expect(async () => {
        await phone.page.mouse.wheel(9000, 0);
        await expect.poll(cards, { timeout: 1500 }).toBeGreaterThanOrEqual(count);
      }).toPass();
      await expect(row.getByRole('progressbar')).toHaveCount(0);
    }
    // Ten, ten and five cards make 25 in exactly three requests, so nothing is requested beyond
    // the last page.
    expect([await cards(), pages()]).toEqual([25, 3]);
  });

  test.describe('on Android', () => {
    test.use({ os: 'android' });

    test('an owner creates and publishes the listing, and can then add dates', async ({ phone, sandbox }) => {
      const { make, marketplace } = sandbox.control;
      newListing(marketplace, make.owner({ name: 'Bea Holt', hasPhoto: false }).id);
      await seedSession(phone.page, sandbox, 'bea.holt@example.com');
      await phone.open();
      await phone.sees('It’s time to create your listing');
      await expect(phone.button('Notifications')).toHaveCount(0);
      await phone.seesNo('Add dates');

      await phone.press('Create your listing');
      const editor = await phone.webPage();
      await editor.getByLabel('Title').fill('A cottage with a cat');
      await editor.getByLabel('Town').fill('York');
      await editor.getByLabel('Introduction').fill('We live at the edge of the town.');
      await editor.getByRole('button', { name: 'Publish' }).click();

      await phone.sees('Add dates');
      // Ignoring case covers both the heading and the button that asked for a listing.
      await phone.seesNo(/your listing/i);
    });

    test('a sitter without sits is sent to search for one', async ({ phone, sandbox }) => {
      const { make } = sandbox.control;
      make.profile(make.sitter({ name: 'Hal New' }));
      await seedSession(phone.page, sandbox, 'hal.new@example.com');
      await phone.open();
      await phone.press('Your Sits');
      await phone.sees('No sits confirmed yet!');
      await phone.press('Search sits');
      // The pattern is tied only to the end, so the tab may have other text before its label.
      await expect(phone.page.getByRole('tab', { selected: true })).toHaveText(/Find a Sit$/);
    });
  });
});
