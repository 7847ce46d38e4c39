import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { actions } from '../../actions/actions';
import { RouteContext } from '../../hooks/useRoute';
import { appleSignIn } from '../../platform/appleSignIn';
import { experiments } from '../../platform/experiments';
import { createRootReducer } from '../../store/root';
import { RegisterMethods } from './RegisterMethods';
import { SignIn } from './SignIn';
import { SignInDetails } from './SignInDetails';

const route = { key: 'page', routeName: 'SignIn' as const, params: {} };

async function show(scene: ReactElement) {
  const store = createStore(
    createRootReducer({ navigation: () => ({ index: 0, routes: [{ routes: [route] }] }) }, true),
  );
  const dispatch = jest.spyOn(store, 'dispatch');
  await render(
    <Provider store={store}>
      <RouteContext value={route}>{scene}</RouteContext>
    </Provider>,
  );
  return dispatch;
}

// The loading bar of a busy button never comes to rest.
jest.useFakeTimers();

afterEach(() => jest.restoreAllMocks());

test.each([
  [[], false, ['in with Email', 'up with Email']],
  [
    ['app_google_sign_in', 'app_facebook_sign_up'],
    false,
    ['in with Google', 'in with Email', 'up with Email', 'up with Facebook'],
  ],
  [
    ['app_facebook_sign_in', 'app_google_sign_up'],
    true,
    [
      'in with Facebook',
      'in with Apple',
      'in with Email',
      'up with Google',
      'up with Email',
      'up with Apple',
    ],
  ],
])('with the flags %j, and Apple %s, a visitor can sign %j', async (flags: string[], hasApple, methods) => {
  jest.spyOn(experiments, 'isFeatureEnabled').mockImplementation((flag) => flags.includes(flag));
  jest.replaceProperty(appleSignIn, 'isSupported', hasApple);
  await show(
    <>
      <SignIn />
      <RegisterMethods params={{ membershipType: 'combined' }} />
    </>,
  );
  expect(screen.getAllByText(/^Sign (in|up) with/).map(({ children }) => children.join(''))).toEqual(
    methods.map((method) => `Sign ${method}`),
  );
});

test('the submit key sends what was typed, as it was typed, and nothing more while the answer is awaited', async () => {
  const dispatch = await show(<SignInDetails params={{}} />);
  const password = screen.getByLabelText('Password');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'A@b.c ');
  await fireEvent.changeText(password, 'biscuit');

  await fireEvent(password, 'submitEditing');
  await fireEvent(password, 'submitEditing');
  expect(dispatch.mock.calls).toEqual([
    [actions.app.authenticate({ data: { username: 'A@b.c ', password: 'biscuit' }, forceReload: true })],
  ]);
});
