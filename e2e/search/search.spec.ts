import { expect, type Phone, test } from '../phone';

const LISTINGS = '/api/v3/search/listings/';
const WORLDWIDE = /^\d+ sits worldwide accepting applications$/;

const tab = (phone: Phone, name: string) => phone.page.getByRole('tab', { name, exact: true });

async function choosePlace(phone: Phone, box: string, typed: string, place: RegExp) {
  await phone.press(box);
  await phone.page.getByRole('textbox').fill(typed);
  await phone.press(place);
}

test.describe('A sitter', () => {
  test.use({ member: 'sitter@example.com', world: 'crowded' });

  test('sees no sit move when the total number loads', async ({ phone, page }) => {
    let releaseCount = () => {};
    const countReleased = new Promise<void>((resolve) => {
      releaseCount = resolve;
    });
    const isCount = ({ search }: URL) => /confirmed/.test(search);
    await page.route(isCount, async (route) => {
      await countReleased;
      await route.continue();
    });
    await phone.open();
    const heart = page.getByRole('button', { name: 'Save to favourites' }).first();
    await heart.click({ trial: true });
    await phone.seesNo(WORLDWIDE);
    const before = await heart.boundingBox();

    releaseCount();
    await phone.sees(WORLDWIDE);
    expect(await heart.boundingBox()).toEqual(before);
  });

  test('finds sits, filters them and saves the search, until the plan allows no more', async ({
    phone,
    sandbox,
  }) => {
    const sitter = sandbox.control.member('sitter');
    sitter.membership.tier = 'basic';
    while (sitter.savedSearches.length < 9) sandbox.control.make.savedSearch(sitter, 'An old one', {});
    await phone.open();
    await phone.sees(WORLDWIDE);
    await phone.seesNo('Save');

    await choosePlace(phone, 'Where would you like to go?', 'Lon', /^London, United/);
    await expect(phone.button('London, UK')).toBeInViewport();
    await phone.sees(/^\d{3} sits in London, United Kingdom accepting applications$/);
    await phone.press('Filter');
    await phone.press('Birds');
    await phone.press('Apply filters');
    await phone.sees('Filter 1');
    await phone.sees(/^\d{2} sits in London/);
    const found = phone.page
      .getByText(/^\w+ \w+ with \w+$/)
      .filter({ visible: true })
      .first();
    const title = await found.innerText();

    await phone.press('Save');
    await phone.sees('Saving this search');
    await expect(phone.button('OK')).toBeDisabled();
    await phone.fill('New search name', 'Birds in town');
    await phone.press('OK');
    await phone.sees('New saved search created');

    await phone.press('Save');
    await phone.sees("You've reached your limit on saved searches");
    await phone.button('close').click();
    await phone.button('Reset the search').click();
    await phone.sees(WORLDWIDE);
    await phone.button('Your saved searches').click();
    const row = phone.page.getByRole('button', { name: /^Birds in town/ });
    const dot = row.getByRole('img', { name: 'New results' });
    await expect(dot).toBeVisible();
    await expect(row).toContainText('Pets: Birds');

    await row.click();
    await expect(phone.page.getByRole('heading', { name: 'Birds in town' })).toBeVisible();
    await expect(found).toHaveText(title);
    await phone.button('Back').click();
    await expect(row).toBeVisible();
    await expect(dot).toHaveCount(0);
  });
});

test.describe('A combined member', () => {
  test.use({ member: 'combined@example.com', world: 'crowded', os: 'android' });

  test('looks through sits and sitters, and clears the saved searches', async ({ phone, sandbox }) => {
    const { make, requests } = sandbox.control;
    for (const letter of 'ABCDEFGHIJKLM')
      make.profile(make.sitter({ name: `Sam${letter} Reed` }), { town: 'Fremantle' });
    for (const name of ['With a car', 'By the sea'])
      make.savedSearch(sandbox.control.member('combined'), name, {});
    await phone.open();
    await tab(phone, 'Search').click();
    await phone.sees(WORLDWIDE);

    const furtherPages = () =>
      requests
        .entries()
        .filter(({ path, query }) => path === LISTINGS && /starting/i.test(JSON.stringify(query))).length;
    expect(furtherPages()).toBe(0);
    await expect(async () => {
      await phone.scroll(100_000);
      expect(furtherPages()).toBe(2);
      await expect(phone.page.getByRole('progressbar')).toHaveCount(0, { timeout: 100 });
    }).toPass({ intervals: [200] });

    await tab(phone, 'Sitters').click();
    await choosePlace(phone, 'Search sitter by location', 'Frem', /^Fremantle, WA/);
    const rowOf = new Map<string, number>();
    await expect(async () => {
      const cards = await phone.page
        .getByText(/^Sam[A-M]$/)
        .evaluateAll((names) =>
          names.map(
            (name) =>
              [
                name.textContent,
                name.closest<HTMLElement>('[style*="position: absolute"]')?.offsetTop ?? 0,
              ] as const,
          ),
        );
      for (const [name, top] of cards) rowOf.set(name, top);
      if (rowOf.size) await phone.scroll(400);
      expect(rowOf.size).toBe(13);
    }).toPass({ intervals: [200] });
    expect(new Set(rowOf.values()).size).toBe(7);

    await tab(phone, 'Saved').click();
    await phone.press('Edit');
    await expect(tab(phone, 'Favourites')).not.toBeInViewport();
    await phone.press('Select all');
    await phone.sees('Select none');
    await phone.press('Delete');
    await phone.sees(/^Don’t waste valuable exploring time/);
    await expect(tab(phone, 'Favourites')).toBeInViewport();
  });

  test('can continue after a failed search, a rejected favourite and a lost connection', async ({
    phone,
    sandbox,
  }) => {
    const { control } = sandbox;
    const searches = () => control.requests.entries().filter(({ path }) => path === LISTINGS).length;
    const stopFailing = control.fail({ path: LISTINGS, effect: 'refuse', status: 500 });
    await phone.open();
    await tab(phone, 'Search').click();
    await expect.poll(searches).toBeGreaterThan(0);
    await phone.sees('This screen could not be loaded. Please check your connection.');
    stopFailing();
    await phone.press('Try again');
    await phone.sees(WORLDWIDE);

    control.fail({ path: '/api/v3/sitter/favourites/', method: 'POST', effect: 'refuse', times: 1 });
    const heart = phone.page.getByRole('button', { name: /favourites$/ }).first();
    await Promise.all([phone.page.waitForResponse(/sitter\/favourites/), heart.click()]);
    await expect(heart).toHaveAccessibleName('Save to favourites');
    await phone.seesNo('Saved to favourites');

    await phone.goOffline();
    await tab(phone, 'Sitters').click();
    await phone.sees(/^There was an error/);
  });
});
