/*
 * Signs members in with a password and through Facebook, Google and Apple, and checks the flow,
 * popups, toasts, events and stored identities that follow. Spies stand in for the providers'
 * sign-in sheets and hand out a test member's identity, while the requests go to the simulated
 * server. The spies have to be set before the action is performed. A rejection by the server ends
 * in a popup, a failure at the provider in a toast at most, and a cancellation in neither.
 */
import { actions, actionsSettings } from '../../actions/actions';
import { appleSignIn } from '../../platform/appleSignIn';
import { APPLE_SIGN_IN_CANCELLED } from '../../platform/appleSignIn/types';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import { type GoogleErrorCode, GoogleSignInError } from '../../platform/googleSignIn/types';
import { clientsForTests } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, identitiesOf } = clientsForTests();
const { app } = actions;
/**
 * The popups expected here share one title and differ in their message, so the title is split off
 * and the rest can be picked by name.
 */
const { title, ...messages } = texts.popup.loginError;

const asFacebook = (email: string) => {
  // Facebook takes two steps: the login tells only whether it was cancelled, and the access token
  // is read separately.
  jest.spyOn(facebookSignIn, 'logIn').mockResolvedValue({ isCancelled: false });
  jest.spyOn(facebookSignIn, 'getCurrentAccessToken').mockResolvedValue(identitiesOf(email).facebook);
};
/**
 * Returns the spy, so that a test can also check whether the sheet was opened.
 */
const asGoogle = (email: string) =>
  jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(identitiesOf(email).google);
const asApple = (email: string) =>
  jest.spyOn(appleSignIn, 'signIn').mockResolvedValue(identitiesOf(email).apple);

/** A client at the sign-in scene. */
async function atSignIn() {
  const client = await start();
  await client.open();
  return client;
}

test('the right password opens the first scene, a wrong one an error popup', async () => {
  const client = await atSignIn();
  const rejected = await client.signIn('owner@example.com', 'wrong');
  expect(client.popups()).toEqual([{ title, message: messages.messageGeneric }]);
  expect([rejected?.status, client.flow()]).toEqual([undefined, 'SignUpRoot']);

  const done = await client.signIn('owner@example.com');
  expect(done).toMatchObject({ status: actionsSettings.app.authenticate.SUCCESS, isSignedIn: true });
  // Searches the whole finished action as text, so the password would be found at any depth.
  expect(JSON.stringify(done)).not.toContain('pawprint');
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
  expect(client.toasts()).toEqual([]);
});

test('open agreements are asked for within the sign-up flow', async () => {
  const client = await atSignIn();
  const done = await client.signIn('agreements@example.com');
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'PoliciesAgreements']);
  // The member counts as signed in although the action has no success status. `signInWith` reads
  // `isSignedIn` for this reason, so a provider's sign-in that stops at the agreements isn't taken
  // for a rejection.
  expect(done).toMatchObject({ status: undefined, isSignedIn: true });
  expect(client.events()).toEqual([]);
});

describe('through a provider', () => {
  test.each([
    ['another provider', () => app.authenticateWithApple(), '/api/v3/auth/apple/'],
    ['a password', () => app.authenticate({ data: { username: 'a', password: 'b' } }), '/api-token-auth/'],
  ])('no sheet opens during a sign-in with %s, but after it', async (_what, first, path) => {
    asApple('sitter@example.com');
    const sheet = asGoogle('owner@example.com');
    const client = await atSignIn();
    // The first sign-in has to fail, so that the member is still at the sign-in scene when Google
    // is tried again.
    control().fail({ path, effect: 'fail' });
    // Not awaited, so that the Google action arrives while this one is running.
    const running = client.perform(first());
    await client.perform(app.authenticateWithGoogle());
    // The action during the first sign-in is dropped, not queued: the sheet opens only when the
    // action is performed once more below.
    expect(sheet).not.toHaveBeenCalled();

    // The failure has to release the lock too. If the count of running sign-ins stayed at 1, no
    // sheet could open any more.
    await running;
    await client.perform(app.authenticateWithGoogle());
    expect(client.flow()).toBe('AppOwnerCombinedRoot');
  });

  test.each([
    ['Facebook', 'sitter@example.com', 'AppSitterRoot'],
    ['Google', 'sitter@example.com', 'AppSitterRoot'],
    ['Apple', 'sitter@example.com', 'AppSitterRoot'],
    // A sign-in that stops at the agreements counts as one too.
    ['Google', 'agreements@example.com', 'SignUpRoot'],
  ] as const)('%s signs %s in', async (provider, email, flow) => {
    // All three providers are prepared, and the name of the row picks the one that is used.
    asFacebook(email);
    asGoogle(email);
    asApple(email);
    const client = await atSignIn();
    await client.perform(app[`authenticateWith${provider}`]());
    expect(client.flow()).toBe(flow);
    expect(client.events()).toContain(`Authenticated With ${provider}`);
    expect([client.toasts(), client.popups()]).toEqual([[], []]);
    const { appleSignInUser, googleSignInUser } = client.state().app.app;
    const { apple, google } = identitiesOf(email);
    // A user is stored only for the provider that was used. After a sign-in with Facebook, both
    // fields are null.
    expect(appleSignInUser).toEqual(provider === 'Apple' ? apple.user : null);
    expect(googleSignInUser).toEqual(provider === 'Google' ? google.user : null);
  });

  test.each([
    ['Facebook', messages.messageGeneric, []],
    ['Google', messages.messageUserNotFoundGoogle, [texts.toast.errorWithGoogleSignIn]],
    ['Apple', messages.messageGeneric, [texts.toast.errorWithAppleSignIn]],
  ] as const)(
    'a sign-in with %s is rejected for somebody who is no member, and nothing is stored',
    async (provider, message, toasts) => {
      asFacebook('new@example.com');
      asGoogle('new@example.com');
      asApple('new@example.com');
      const client = await atSignIn();
      // The provider itself accepts this person. The rejection comes from the marketplace, which
      // has no such member.
      await client.perform(app[`authenticateWith${provider}`]());
      expect(client.popups()).toEqual([{ title, message }]);
      expect(client.toasts()).toEqual(toasts);
      expect(client.events()).toEqual([]);
      expect(client.state().app.app).toMatchObject({ appleSignInUser: null, googleSignInUser: null });
    },
  );

  test('the phone keeps the name from Apple for a registration until somebody has signed in', async () => {
    // The sign-in doesn't wait for the phone, which may never reply.
    const forget = jest.spyOn(appleSignIn, 'forgetPerson').mockReturnValue(new Promise(() => {}));
    const client = await atSignIn();
    // The first round is rejected and the second signs in. The check at the top of the second
    // round therefore proves that a rejection keeps the name.
    for (const email of ['new@example.com', 'sitter@example.com']) {
      expect(forget).not.toHaveBeenCalled();
      asApple(email);
      await client.perform(app.authenticateWithApple());
    }
    // The promise of `forgetPerson` never settles, so reaching this line shows that the sign-in
    // didn't wait for it.
    expect(forget).toHaveBeenCalledTimes(1);
  });

  test('cancelling shows no message', async () => {
    // Each provider reports a cancellation in its own way: Facebook resolves with a flag, while
    // Google and Apple reject with a code.
    jest.spyOn(facebookSignIn, 'logIn').mockResolvedValue({ isCancelled: true });
    jest.spyOn(googleSignIn, 'signIn').mockRejectedValue(new GoogleSignInError('SIGN_IN_CANCELLED'));
    jest.spyOn(appleSignIn, 'signIn').mockRejectedValue({ code: APPLE_SIGN_IN_CANCELLED });
    const client = await atSignIn();
    for (const provider of ['Facebook', 'Google', 'Apple'] as const) {
      const done = await client.perform(app[`authenticateWith${provider}`]());
      // A cancelled sign-in still ends with its DONE action, so whoever waits for it goes on.
      expect(done?.type).toBe(actionsSettings.app[`authenticateWith${provider}`].DONE);
    }
    expect([client.toasts(), client.popups(), client.events()]).toEqual([[], [], []]);
  });

  // An attempt while Google is already busy stays silent; the other two failures each have their
  // own toast.
  test.each<[GoogleErrorCode, string[]]>([
    ['PLAY_SERVICES_NOT_AVAILABLE', [texts.toast.errorWithGoogleSignInNotAvailable]],
    ['IN_PROGRESS', []],
    ['FAILED', [texts.toast.errorWithGoogleSignIn]],
  ])('Google fails with %s', async (code, toasts) => {
    jest.spyOn(googleSignIn, 'signIn').mockRejectedValue(new GoogleSignInError(code));
    const client = await atSignIn();
    await client.perform(app.authenticateWithGoogle());
    expect(client.toasts()).toEqual(toasts);
  });

  test('if Google gives no e-mail address, its access is revoked, so that it asks for the address again', async () => {
    asGoogle('sitter@example.com');
    // Without a mocked result, these spies call the real functions of the module and only count
    // the calls.
    const revoke = jest.spyOn(googleSignIn, 'revokeAccess');
    const signOut = jest.spyOn(googleSignIn, 'signOut');
    control().fail({
      path: '/api/v3/auth/google/',
      effect: 'refuse',
      body: { email: ['apiErrorAuthGoogleEmailMissing'] },
    });
    const client = await atSignIn();
    await client.perform(app.authenticateWithGoogle());
    // The access is revoked and the Google user signed out, each exactly once.
    expect([revoke.mock.calls.length, signOut.mock.calls.length]).toEqual([1, 1]);
    expect(client.popups()).toEqual([{ title, message: messages.messageGoogleEmailMissing }]);
  });

  test('if the Facebook profile can’t be loaded, a toast says so', async () => {
    asFacebook('sitter@example.com');
    // The login at Facebook has succeeded by now, and only the profile request after it fails.
    // That is a loading error, so it gets a toast and no login popup.
    control().fail({ path: '/social-graph/me', effect: 'fail' });
    const client = await atSignIn();
    await client.perform(app.authenticateWithFacebook());
    expect([client.flow(), client.popups(), client.toasts()]).toEqual([
      'SignUpRoot',
      [],
      [texts.error.notLoaded],
    ]);
  });
});
