import { expect, type Phone, test } from './phone';

const MARKETING = "Make sure you're not missing out";
const VALIDATION_ERROR = 'Whoops! Validation error';
const PROVIDERS = { ios: ['Google', 'Apple'], android: ['Google', 'Facebook'] };

async function chooseCombined(phone: Phone) {
  await phone.open();
  await phone.press('Create an account');
  await phone.sees('What would you like to discover?');
  await phone.press('Create a combined account');
  await phone.sees('Create your combined account');
}

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('a visitor registers with an e-mail address', async ({ phone, sandbox }) => {
      const create = phone.button('Let’s go');
      const { marketplace } = sandbox.control;
      await chooseCombined(phone);
      await phone.press('Sign up with Email');

      await phone.fill('First Name', 'Ada');
      await phone.fill('Email', 'owner@example');
      await phone.sees('Please enter valid email address');
      await phone.fill('Please enter valid email address', 'owner@example.com');
      await phone.fill('Password', 'biscuit');
      await phone.page.getByText('Yes, I agree to the').click();
      await expect(create).toBeDisabled();
      await phone.page.getByRole('checkbox').click();

      await phone.press('Privacy Policy');
      await phone.sees('Privacy policy');
      await phone.page.goBack();
      await phone.press('Let’s go');
      await phone.sees(VALIDATION_ERROR);
      await phone.sees('You’ve already created an account using your email address. Try logging in.');
      await phone.press('OK');

      await phone.fill('Email', 'ada@example.com');
      await phone.press('Let’s go');
      await phone.sees(MARKETING);
      await phone.press('No, thanks');
      await phone.sees('Favourites');
      await phone.seesNo('Inbox');
      expect(marketplace.memberByEmail('ada@example.com')).toMatchObject({
        settings: { firstName: 'Ada', hasAcceptedPrivacyPolicy: true, hasAcceptedMarketingComms: false },
        membership: { membershipType: 'combined' },
      });
    });

    for (const provider of PROVIDERS[os]) {
      test(`a visitor registers with ${provider}`, async ({ phone, sandbox }) => {
        const signUp = phone.button(`Sign up with ${provider}`);
        await chooseCombined(phone);
        await signUp.click();
        await phone.press('Cancel');
        await expect(signUp).toBeEnabled();

        await signUp.click();
        await phone.press(/^owner@example\.com/);
        await phone.page.getByRole('checkbox').click();
        await phone.press('Let’s go');
        await phone.sees(VALIDATION_ERROR);
        await phone.press('OK');
        await phone.seesNo(VALIDATION_ERROR);
        await phone.page.goBack();
        await phone.seesNo(`${provider} account linked`);

        await signUp.click();
        await phone.press(/^new@example\.com/);
        await phone.sees(`${provider} account linked`);
        await expect(phone.button('Let’s go')).toBeDisabled();
        await phone.page.getByRole('checkbox').click();
        await phone.press('Let’s go');
        await phone.sees(MARKETING);
        expect(sandbox.control.marketplace.memberByEmail('new@example.com')).toBeDefined();
      });
    }
  });
}

test('a visitor who has an account can switch to the sign-in, and back', async ({ phone }) => {
  await chooseCombined(phone);
  await phone.press('Have an account? Just log in');
  await phone.press('Sign in with Email');
  await phone.press("I'm not a member yet");
  await phone.sees('What would you like to discover?');
  await phone.page.goBack();
  await phone.sees('Hi there, fellow pet lover');
});
