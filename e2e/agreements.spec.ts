/*
 * Takes a member with open agreements from the first scene to the dashboard, on both systems. The
 * answers come in a fixed order, policies, marketing, code of conduct, and the sandbox's settings
 * record shows what was stored. The second test turns back at the policies and ends signed out.
 */
import { expect, test } from './phone';

/**
 * With times at 1 a single PUT goes wrong, so the answer after it gets through.
 */
const failure = { path: '/api/v3/account/settings/', method: 'PUT', times: 1 };

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os, member: 'agreements@example.com' });

    test('a member answers each open agreement once, and then sees the home scene', async ({
      phone,
      sandbox,
    }) => {
      const { settings } = sandbox.control.member('agreements');
      const { page } = phone;
      await phone.open();

      await phone.press('Terms and conditions');
      await expect(page.frameLocator('iframe').getByText('Nobody pays for a sit')).toBeVisible();
      await page.goBack();
      await phone.sees('Privacy Policy');
      await phone.press('Accept');

      await phone.sees("Make sure you're not missing out");
      sandbox.control.fail({ ...failure, effect: 'refuse', body: { country: ['Unknown place.'] } });
      await phone.press('No, thanks');
      await phone.sees(/Unknown place/);
      const letThrough = sandbox.control.fail({ ...failure, effect: 'stall' });
      await phone.press('Yes, please');
      // The other button was pressed, but this one has to be busy too while the answer is on its
      // way.
      await expect(phone.button('No, thanks')).toHaveAttribute('aria-busy', 'true');
      letThrough();

      await phone.sees('For pet parents – when finding a sitter');
      await page.goBack();
      // Going back doesn't get past the code of conduct, and its button stays disabled until the
      // promise about pay has been scrolled into view.
      await expect(phone.button('Got it!')).toBeDisabled();
      await page.getByText('I’ll never ask a sitter to pay').scrollIntoViewIfNeeded();
      await phone.press('Got it!');

      await phone.sees('Dashboard');
      expect(settings).toMatchObject({
        hasAcceptedTnc: true,
        hasAcceptedPrivacyPolicy: true,
        hasAcceptedMarketingComms: true,
        hasAcceptedCodeOfConduct: true,
      });
      await phone.open();
      await phone.sees('Dashboard');
    });

    test('a member who goes back without accepting the policies is signed out', async ({ phone }) => {
      await phone.open();
      await phone.press('Privacy Policy');
      await phone.sees('Privacy policy');
      await phone.page.goBack();
      await phone.seesNo('Privacy policy');
      await phone.page.goBack();
      await phone.sees('Create an account');
    });
  });
}
