import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../actions/actions';
import { appleSignIn } from '../../platform/appleSignIn';
import { experiments } from '../../platform/experiments';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { showScene } from '../../testing/showScene';
import { outcome } from '../../testing/stateAfter';

// The loading animation of a busy button never ends.
jest.useFakeTimers();

afterEach(() => jest.restoreAllMocks());

test.each([
  [[], 'Android', ['in with Email', 'up with Email']],
  [
    ['app_google_sign_in', 'app_facebook_sign_up'],
    'Android',
    ['in with Google', 'in with Email', 'up with Email', 'up with Facebook'],
  ],
  [
    ['app_facebook_sign_in', 'app_facebook_sign_up', 'app_google_sign_up'],
    'an iPhone',
    ['in with Apple', 'in with Email', 'up with Google', 'up with Email', 'up with Apple'],
  ],
])('with the flags %j a visitor on %s can sign %j', async (flags: string[], phone, methods) => {
  jest.spyOn(experiments, 'isFeatureEnabled').mockImplementation((flag) => flags.includes(flag));
  jest.replaceProperty(appleSignIn, 'isSupported', phone === 'an iPhone');
  jest.replaceProperty(facebookSignIn, 'isSupported', phone === 'Android');
  const offered = () => screen.getAllByText(/^Sign (in|up) with/).map(({ children }) => children.join(''));
  await showScene('SignIn', {});
  const toSignIn = offered();
  await showScene('RegisterMethods', { membershipType: 'combined' });
  expect([...toSignIn, ...offered()]).toEqual(methods.map((method) => `Sign ${method}`));
});

test('the submit key sends the e-mail address without a trailing space, and nothing more until the reply', async () => {
  const app = await showScene('SignInDetails', {});
  const password = screen.getByLabelText('Password');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'A@b.c ');
  await fireEvent.changeText(password, 'biscuit ');

  await fireEvent(password, 'submitEditing');
  await fireEvent(password, 'submitEditing');
  expect(app.dispatched(actions.app.authenticate)).toMatchObject([
    actions.app.authenticate({ data: { username: 'A@b.c', password: 'biscuit ' } }),
  ]);
});

test('instructions for a new password are requested only once until the reply', async () => {
  const { requestPasswordReset } = settings.account;
  const app = await showScene('PasswordReset', {});
  const submit = () => userEvent.press(screen.getByText('Submit'));
  const sent = () => app.dispatched(actions.api.account.requestPasswordReset).map(({ data }) => data.email);

  await fireEvent.changeText(screen.getByLabelText('Email'), 'a@b');
  await submit();
  // Phone keyboards may add a space at the end.
  await fireEvent.changeText(screen.getByLabelText('Email'), 'a@b.c ');
  await submit();
  await app.dispatch(outcome(requestPasswordReset, 'REQUESTED'));
  await submit();
  expect(sent()).toEqual(['a@b.c']);

  await app.dispatch(outcome(requestPasswordReset, 'FAILURE'));
  await submit();
  expect(sent()).toHaveLength(2);
});
