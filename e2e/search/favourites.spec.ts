import { expect, test } from '../phone';

test.use({ world: 'quiet' });

test.describe('A sitter', () => {
  test.use({ os: 'ios', member: 'sitter@example.com' });

  test('saves a sit, filters the favourites, and removes the filter', async ({ phone, sandbox }) => {
    const { make, marketplace } = sandbox.control;
    const [sought, quiet] = marketplace.listings.all();
    make.sit(sought, { from: 10, to: 15 });
    sandbox.control.member('sitter').favourites.sitter.push(quiet.id);
    await phone.open();
    await phone.button('Save to favourites').click();
    await phone.sees('Saved to favourites');

    await phone.press('Favourites');
    await phone.sees(sought.title);
    await phone.button('Filter').click();
    await phone.sees('See filtered favourites (2)');
    await phone.press('Currently seeking a sitter');
    await phone.sees('See filtered favourites (1)');
    await phone.button('close').click();
    await expect(phone.button('Filter')).toBeVisible();
    await expect(phone.text(quiet.title)).toBeVisible();
  });

  test('changes only one heart with a double tap, even if the next one moves into its place', async ({
    phone,
    sandbox,
  }) => {
    const { control } = sandbox;
    const homes = ['Ada', 'Bea', 'Cy'].map((name) => control.make.listing(control.make.owner({ name })));
    const { favourites } = control.member('sitter');
    favourites.sitter = homes.map(({ id }) => id);
    const countKept = () => favourites.sitter.length;
    await phone.open();
    await phone.press('Favourites');
    const hearts = phone.page.getByRole('button', { name: 'Remove from favourites' });
    await expect(hearts).toHaveCount(3);
    await phone.doubleTap(hearts.first());
    await expect(hearts).toHaveCount(2);
    // By now any request of the second tap would have arrived.
    await phone.page.waitForTimeout(500);
    await expect(hearts).toHaveCount(2);
    expect(countKept()).toBe(2);

    // The server is slow, and the next home moves up just before the second tap.
    control.fail({ path: '*/favourites/*', method: 'DELETE', effect: 'late', delay: 700 });
    await phone.doubleTap(hearts.first(), { after: 'Save to favourites' });
    await phone.page.waitForTimeout(1000);
    expect(countKept()).toBe(1);
    await expect(hearts).toHaveCount(1);

    await phone.text(/home in/).click();
    const heart = phone.button('Add to favourites').or(phone.button('Remove from favourites'));
    await phone.doubleTap(heart);
    await expect.poll(countKept).toBe(0);
    await phone.page.waitForTimeout(500);
    await heart.click();
    await expect.poll(countKept).toBe(1);
  });
});

test.describe('A premium owner', () => {
  test.use({ os: 'android', member: 'owner@example.com' });

  test('scrolls through all sitters who saved the listing, and saves one of them', async ({
    phone,
    sandbox,
  }) => {
    const { make, marketplace, requests } = sandbox.control;
    const [home] = marketplace.listings.all();
    for (let count = 0; count < 101; count++) {
      const saver = make.sitter({ name: 'Ivy Lane', email: `ivy${count}@example.com` });
      make.profile(saver);
      saver.favourites.sitter.push(home.id);
    }
    const requestedPages = () =>
      requests
        .entries()
        .filter(({ path }) => path.includes('favourited-you'))
        .map((request) => JSON.stringify(request).match(/page\W+(\d+)/)?.[1]);
    await phone.open();
    await phone.press('Favourites');
    await phone.sees('You haven’t saved any sitters');
    await phone.press('Saved your listing');
    await phone.page.getByRole('button', { name: 'Save to favourites' }).first().click();
    await phone.sees('Saved to favourites');

    // After a failure the app requests the same page again.
    sandbox.control.fail({ path: '*/favourited-you/', effect: 'refuse', times: 1 });
    await phone.page.mouse.move(180, 400);
    await expect(async () => {
      await phone.page.mouse.wheel(0, 20_000);
      await expect(phone.text('Try again')).toBeVisible({ timeout: 1000 });
    }).toPass();
    await phone.press('Try again');
    await expect.poll(requestedPages).toEqual(['1', '2', '2']);

    await phone.press('Sitters');
    await expect(phone.page.getByRole('button', { name: 'Remove from favourites' })).toHaveCount(1);
    await phone.sees('FAVOURITES');
  });

  test('sees newly sorted favourites from the top, and the same rows as before if no filter has changed', async ({
    phone,
    sandbox,
  }) => {
    const { control } = sandbox;
    const names = Array.from({ length: 20 }, (_, position) => `Ivy${position}`);
    control.member('owner').favourites.owner = names.map(
      (name) => control.make.profile(control.make.sitter({ name })).id,
    );
    await phone.open();
    await phone.press('Favourites');
    await phone.sees('Ivy0');
    await phone.scroll(5000);
    await phone.sees('Ivy19');

    await phone.button('Filter').click();
    await phone.button('close').click();
    await phone.waitForTransition();
    await phone.sees('Ivy19');

    await phone.button('Filter').click();
    await phone.press('Number of reviews');
    await phone.press('See filtered favourites (20)');
    await phone.sees('Ivy0');
  });
});
