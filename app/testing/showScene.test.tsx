/*
 * Tries `showScene` end to end against the sandbox, once with a signed-in member and once without.
 * Both tests share `clients`, but each call of `showScene` starts a new client from it.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { clientsForTests } from './client';
import { showScene } from './showScene';

const clients = clientsForTests();

test('a scene opens in the flow of the signed-in member, and can be closed', async () => {
  const app = await showScene('Debug', {}, { clients, member: 'owner@example.com' });
  // The scene shows the id as text, so the number is converted for the exact match.
  const id = String(clients.control().marketplace.memberByEmail('owner@example.com')?.id);
  await app.settled();
  expect([app.flow(), app.toasts()]).toEqual(['AppOwnerCombinedRoot', []]);
  expect(screen.getByText(id)).toBeOnTheScreen();

  await userEvent.press(screen.getByLabelText('Back'));
  expect(app.scene()).toBe('Dashboard');
  expect(screen.queryByText(id)).toBeNull();
});

test('a scene that another one opens is rendered on top, and sends its requests to the sandbox', async () => {
  const app = await showScene('SignInDetails', {}, { clients });
  await userEvent.press(screen.getByText('Forgot password?'));
  await userEvent.type(screen.getByLabelText('Email'), 'owner@example.com');
  await userEvent.press(screen.getByText('Submit'));
  await app.settled();
  // The whole list is compared, so an additional request would fail the test too.
  expect(clients.requests()).toEqual(['POST /api/v2/account/password-reset/']);
});
