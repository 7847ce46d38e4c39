import type { Sandbox } from '../../sandbox/start';
import { expect, test } from '../phone';

/** Adds a profile on another website to the sitter of the default world. */
function linkProfile({ control }: Sandbox) {
  const profile = control.marketplace.profileOf(control.member('sitter').id);
  if (!profile) throw new Error('The sitter has no profile');
  profile.socialVerifications = { linkedin: { platformIdentifier: 'sam-whitlock' } };
  return profile;
}

test.describe('An owner', () => {
  test.use({ member: 'owner@example.com' });

  test('reads about the verifications of a past sitter, and opens their profile on another website', async ({
    phone,
    sandbox,
  }) => {
    linkProfile(sandbox);
    await phone.open();
    await phone.press('Me');
    await phone.press('Reviews');
    await phone.press('Sam & Nell');
    await phone.press('ID verified');
    await phone.sees('How are sitters vetted?');

    await phone.press('ID verified');
    await phone.sees('ID checks');
    await phone.sees(/^This service is provided by/);
    await phone.page.goBack();
    await phone.seesNo('ID checks');
    await phone.press('LinkedIn profile');
    await phone.sees("Sam's LinkedIn profile");
  });
});

test.describe('A member who has not paid', () => {
  test.use({ os: 'android', member: 'partial-owner@example.com' });

  test('sees that there is a profile on another website, but cannot open it', async ({ phone, sandbox }) => {
    await phone.open(`/house-and-pet-sitters/l/${linkProfile(sandbox).id}`);
    await phone.press('ID verified');
    await phone.sees('LinkedIn profile');
    await expect(phone.button('Email verified')).toBeVisible();
    await expect(phone.button('LinkedIn profile')).toHaveCount(0);
  });
});
