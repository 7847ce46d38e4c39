import type { Sandbox } from '../../sandbox/start';
import { expect, test } from '../phone';

/** Gives the sitter of the default world a profile elsewhere. */
function linkProfile({ control }: Sandbox) {
  const profile = control.marketplace.profileOf(control.member('sitter').id);
  if (!profile) throw new Error('The sitter has no profile');
  profile.socialVerifications = { linkedin: { platformIdentifier: 'sam-whitlock' } };
  return profile;
}

test.describe('An owner', () => {
  test.use({ member: 'owner@example.com' });

  test('reads what a past sitter’s checks mean, and opens their profile elsewhere', async ({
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

  test('sees that there is a profile elsewhere, and cannot open it', async ({ phone, sandbox }) => {
    await phone.open(`/house-and-pet-sitters/l/${linkProfile(sandbox).id}`);
    await phone.press('ID verified');
    await phone.sees('LinkedIn profile');
    await expect(phone.button('Email verified')).toBeVisible();
    await expect(phone.button('LinkedIn profile')).toHaveCount(0);
  });
});
