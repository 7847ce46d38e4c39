import { appleSignIn } from './index';

const mockApple = { hasConsent: false };

jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
  async signInAsync({ requestedScopes }: { requestedScopes: number[] }) {
    const sends = (scope: number) => !mockApple.hasConsent && requestedScopes.includes(scope);
    const credential = {
      user: '001.robin',
      email: sends(1) ? 'robin@example.com' : null,
      fullName: { givenName: sends(0) ? 'Robin' : null },
    };
    mockApple.hasConsent = true;
    return credential;
  },
}));

test('every sign-in returns the name and e-mail address that Apple sends only once, until the member has an account', async () => {
  const robin = { email: 'robin@example.com', fullName: { givenName: 'Robin' } };
  expect(await appleSignIn.signIn()).toMatchObject(robin);
  expect(await appleSignIn.signIn()).toMatchObject(robin);
  await appleSignIn.forgetPerson();
  expect(await appleSignIn.signIn()).toMatchObject({ email: null, fullName: { givenName: null } });
});
