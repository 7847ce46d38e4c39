import type { Control } from '../../sandbox/server/control';
import { expect, type Phone, test } from '../phone';

test.use({ os: 'android', world: 'quiet', member: 'owner@example.com' });

/** Adds open dates to the owner's home, and a sitter who is free for them. */
function makeSitAndSitter(control: Control) {
  const { make, marketplace } = control;
  const owner = control.member('owner');
  const [home] = marketplace.listingsOf(owner.id);
  const sit = make.sit(home, { from: 10, to: 17 });
  const sitter = make.sitter({ name: 'Gus Reed' });
  return { make, owner, home, sit, sitter, profile: make.profile(sitter) };
}

const openProfile = (phone: Phone, id: string) =>
  phone.open(`/house-and-pet-sitters/united-kingdom/bristol/l/${id}/`);

test('an owner saves a sitter as a favourite, opens the calendar and starts an invitation', async ({
  phone,
  page,
  sandbox,
}) => {
  await openProfile(phone, makeSitAndSitter(sandbox.control).profile.id);
  await phone.button('Add to favourites').click();
  await phone.sees('Saved to favourites');
  await expect(phone.button('Remove from favourites')).toBeVisible();

  await phone.press('View');
  await phone.sees(/^Available on these dates/);
  await page.goBack();
  await phone.press('Invite to sit');
  await expect(page.getByRole('checkbox').first()).toBeVisible();
});

test('an owner of two homes chooses one of them first', async ({ phone, page, sandbox }) => {
  const { make, owner, home, profile } = makeSitAndSitter(sandbox.control);
  home.isApproved = false;
  make.sit(make.listing(owner, { town: 'Ludlow' }), { from: 30, to: 33 });
  await openProfile(phone, profile.id);
  await phone.press('Invite to sit');
  await phone.sees('Going away?');
  await phone.press('My home in Ludlow');
  await expect(page.getByRole('checkbox')).toHaveCount(1);
});

test('an owner whose listing is not live is asked to wait', async ({ phone, sandbox }) => {
  const { home, profile } = makeSitAndSitter(sandbox.control);
  home.isApproved = false;
  await openProfile(phone, profile.id);
  await phone.press('Invite to sit');
  await phone.sees('You can chat to the sitter as soon as your listing is live');
  await phone.press('Got it');
  await phone.seesNo('Got it');
});

test('a favourite is added, removed and added again from the conversation', async ({
  phone,
  sandbox: { control },
}) => {
  const { make, sit, sitter } = makeSitAndSitter(control);
  make.application(sit, sitter);
  await phone.open();
  await phone.press('Inbox');
  await phone.press('Gus');
  const favourites = () =>
    control.requests
      .entries()
      .filter(({ method, path }) => method !== 'GET' && path.includes('favourite'))
      .map(({ method }) => method);

  await phone.button('Menu').click();
  await phone.press('Add to favourites');
  await phone.sees('Saved to favourites');
  await phone.button('Menu').click();
  await phone.press('Remove from favourites');
  await phone.press('Add to favourites');
  await expect.poll(favourites).toEqual(['POST', 'DELETE', 'POST']);
});
