/*
 * Drives the search for sits as a sitter would, once through the filters and once through the map.
 * Both tests open the app, type a place and pick London before they narrow the results. The first
 * adds its own homes to a quiet world through the sandbox, so it can expect an exact count; the
 * second relies on a crowded one, where there are enough sits for clusters.
 */
import { expect, test } from '../gallery/hand';

test.use({ client: 'web', member: 'sitter@example.com', world: 'crowded' });

test.describe('On Android', () => {
  test.use({ os: 'android', tool: 'finger', world: 'quiet' });

  test('a sitter sets filters, and sees them again when the filters are reopened', async ({
    phone,
    page,
    hand,
    sandbox,
  }) => {
    const { make } = sandbox.control;
    // The defaults pass every choice made below, and each call but the first changes one aspect,
    // so a home that slips through points to the choice that had no effect.
    const home = (
      title: string,
      { animal = 'dog' as 'dog' | 'cat', from = 5, to = 10, town = 'London' } = {},
    ) => {
      const pets = [make.pet(animal, 'Pip')];
      const listing = make.listing(make.owner({ name: `Ada ${title}` }), { title, town, pets });
      make.sit(Object.assign(listing, { homeType: 'house' }), { from, to });
    };
    home('Just right');
    home('Wrong pet', { animal: 'cat' });
    home('Wrong dates', { from: 30, to: 35 });
    home('Wrong length', { from: 5, to: 6 });
    home('Wrong place', { town: 'York' });
    const choice = (name: string) => page.getByRole('checkbox', { name });
    await phone.open();
    await phone.press('Where would you like to go?');
    await page.keyboard.type('Lon');
    await phone.press('London, United Kingdom');

    await phone.press('Filter');
    await choice('Dogs').tap();
    await phone.button('From').tap();
    for (const day of [2, 20]) await phone.day(day).tap();
    await phone.press('Done');
    // After the calendar has closed, the focus returns to the dates, and the page scrolls to them.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await hand.drag(page.getByRole('slider', { name: 'Longest sit' }), { x: -130 });
    await page.getByRole('slider', { name: 'Shortest sit' }).press('ArrowRight');
    // The sit from day 5 to day 10 fits this range, while the one from day 5 to day 6 is too
    // short.
    await phone.sees('3 days - 2 weeks');
    await choice('House').tap();
    await phone.press('Apply filters');

    await phone.sees('London, United Kingdom');
    // Dogs, the dates, the length and House make four, with both sliders counted as one.
    await phone.sees('Filter 4');
    await phone.sees('Just right');
    await phone.sees(/^1 sit in London/);

    await phone.press('Filter 4');
    await expect(page.getByRole('checkbox', { checked: true })).toHaveText([/Dogs/, /House/]);
    await phone.press('Clear');
    await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['All pets']);
    // Closing without applying drops the cleared state, so the count is still 4.
    await phone.button('close').tap();
    await phone.sees('Filter 4');
  });
});

test('a sitter goes from clusters to a home on the map', async ({ phone, page, hand, sandbox }) => {
  const markers = page.locator('.leaflet-marker-icon > div');
  const selectedPin = markers.filter({ has: page.locator('[src*="pin-selected"]') });
  const cards = page.getByRole('group', { name: 'Sits' });
  await phone.open();
  await phone.press('Where would you like to go?');
  await page.keyboard.type('Lon');
  await phone.press('London, United Kingdom');
  await phone.sees(/^\d{3} sits in London/);
  await phone.press('Map');

  await expect(markers).toHaveText([/^\d\d$/, /^\d\d$/]);
  // allTextContents does not wait, so both clusters must have been seen before. With 12 and 88,
  // the cluster of 12 is opened and 12 markers are expected.
  const fewest = Math.min(...(await markers.allTextContents()).map(Number));
  await markers.filter({ hasText: String(fewest) }).click();
  await expect(markers).toHaveCount(fewest);
  await phone.seesNo('Redo the search');

  await expect(selectedPin).toHaveCount(0);
  await hand.drag(cards, { x: -150 });
  await expect(selectedPin).toHaveCount(1);
  await phone.seesNo('Redo the search');

  // The label belongs to the marker's outer element, one level above the matched div.
  const name = await selectedPin.locator('..').getAttribute('aria-label');
  await cards.getByText(String(name)).first().click();
  await phone.sees(/^View date/);
  await phone.button('Back').click();
  await phone.seesNo(/^View date/);

  await hand.drag(page.locator('.leaflet-container').first(), { y: -80 });
  // The delay has to be set before the press, or the busy state could pass unseen.
  sandbox.control.fail({ path: '/api/v3/search/listings/', effect: 'late', delay: 1500, times: 2 });
  await phone.press('Redo the search');
  await expect(phone.button('Redo the search')).toHaveAttribute('aria-busy', 'true');
  await phone.seesNo('Redo the search');

  await phone.button('close').click();
  await expect(page.getByText('Map area', { exact: true }).first()).toBeInViewport();
});
