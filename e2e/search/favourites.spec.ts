import { expect, test } from '../phone';

test.use({ world: 'quiet' });

test.describe('A sitter', () => {
  test.use({ os: 'ios', member: 'sitter@example.com' });

  test('saves a sit, narrows the favourites, and takes that back', async ({ phone, sandbox }) => {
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
});

test.describe('A premium owner', () => {
  test.use({ os: 'android', member: 'owner@example.com' });

  test('reads on through all who saved the listing, and keeps one of them', async ({ phone, sandbox }) => {
    const { make, marketplace, requests } = sandbox.control;
    const [home] = marketplace.listings.all();
    for (let count = 0; count < 101; count++) {
      const saver = make.sitter({ name: 'Ivy Lane', email: `ivy${count}@example.com` });
      make.profile(saver);
      saver.favourites.sitter.push(home.id);
    }
    const pagesAsked = () =>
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

    // The page that fails is asked for again, as the same page.
    sandbox.control.fail({ path: '*/favourited-you/', effect: 'refuse', times: 1 });
    await phone.page.mouse.move(180, 400);
    await expect(async () => {
      await phone.page.mouse.wheel(0, 20_000);
      await expect(phone.text('Try again')).toBeVisible({ timeout: 1000 });
    }).toPass();
    await phone.press('Try again');
    await expect.poll(pagesAsked).toEqual(['1', '2', '2']);

    await phone.press('Sitters');
    await expect(phone.page.getByRole('button', { name: 'Remove from favourites' })).toHaveCount(1);
    await phone.sees('FAVOURITES');
  });
});
