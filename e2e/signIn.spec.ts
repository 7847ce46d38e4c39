import { expect, test } from './phone';

const LOGIN_ERROR = 'Whoops! Login error';
const PROVIDERS = { ios: ['Google', 'Apple'], android: ['Google', 'Facebook'] };

for (const os of ['ios', 'android'] as const) {
  test.describe(`On ${os}`, () => {
    test.use({ os });

    test('a member signs in with an e-mail address and a password', async ({ phone, sandbox }) => {
      const login = phone.button('Login');
      await phone.open();
      await phone.sees('Hi there, fellow pet lover');
      await phone.press('Sign in to your account');
      await phone.sees("Let's get you logged in");
      await expect(phone.button('Sign in with Apple')).toHaveCount(os === 'ios' ? 1 : 0);
      await phone.press('Sign in with Email');

      // Enter moves to the next field. In the last one it shows the error, although the button is disabled.
      await phone.fill('Email', 'combined@example.com');
      await phone.page.keyboard.press('Enter');
      await phone.page.keyboard.type('pawpri');
      await expect(login).toBeDisabled();
      await phone.page.keyboard.press('Enter');
      await phone.sees(LOGIN_ERROR);
      await phone.press('OK');
      expect(sandbox.control.requests.entries()).not.toContainEqual(
        expect.objectContaining({ path: '/api-token-auth/' }),
      );

      await phone.fill('Password', 'pawprin');
      await phone.press('Login');
      await phone.sees(LOGIN_ERROR);
      await phone.press('OK');
      await expect(login).toBeFocused();
      await expect(phone.page.getByLabel('Email')).toHaveValue('combined@example.com');

      const letThrough = sandbox.control.fail({ path: '/api-token-auth/', effect: 'stall' });
      await phone.fill('Password', 'pawprint');
      await phone.press('Login');
      await expect(login).toHaveAttribute('aria-busy', 'true');
      await expect(login).toBeFocused();
      letThrough();
      await phone.sees('Dashboard');
    });

    test('a member asks for a new password', async ({ phone }) => {
      await phone.open();
      await phone.press('Sign in to your account');
      await phone.press('Sign in with Email');
      await phone.press('Forgot password?');
      await phone.fill('Email', 'owner@example');
      await expect(phone.button('Submit')).toBeDisabled();
      await phone.fill('Email', 'owner@example.com');
      await phone.press('Submit');
      await phone.sees('Check your inbox');
      await phone.sees(/reset your password to owner@example\.com\./);
    });

    for (const provider of PROVIDERS[os]) {
      test(`a member signs in with ${provider}`, async ({ phone }) => {
        const signIn = phone.button(`Sign in with ${provider}`);
        await phone.open();
        await phone.press('Sign in to your account');

        await signIn.click();
        await expect(signIn).toHaveAttribute('aria-busy', 'true');
        await expect(phone.button('Sign in with Email')).toBeEnabled();
        await phone.press('Cancel');
        await expect(signIn).toHaveAttribute('aria-busy', 'false');

        await signIn.click();
        await phone.press(/^new@example\.com/);
        await phone.sees(LOGIN_ERROR);
        await phone.press('OK');

        await signIn.click();
        await phone.press(/^owner@example\.com/);
        await phone.sees('Dashboard');
      });
    }
  });
}

test('the intro is swiped through, and stays on its slide behind the next scene', async ({ phone }) => {
  const { mouse } = phone.page;
  await phone.open();
  await phone.sees('Hi there, fellow pet lover');
  await phone.waitForTransition();
  await mouse.move(340, 400);
  await mouse.down();
  await mouse.move(40, 400, { steps: 10 });
  await mouse.up();
  await phone.sees('Helping each other travel...');

  await phone.press('Sign in to your account');
  await phone.sees("Let's get you logged in");
  await phone.page.goBack();
  await phone.seesNo("Let's get you logged in");
  await phone.sees('Helping each other travel...');
});
