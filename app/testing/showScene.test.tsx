import { screen, userEvent } from '@testing-library/react-native';
import { clientsForTests } from './client';
import { showScene } from './showScene';

const clients = clientsForTests();

test('a scene opens in the flow of a member who has signed in, and leaves it again', async () => {
  const app = await showScene('Debug', {}, { clients, member: 'owner@example.com' });
  const id = String(clients.control().marketplace.memberByEmail('owner@example.com')?.id);
  await app.settled();
  expect([app.flow(), app.toasts()]).toEqual(['AppOwnerCombinedRoot', []]);
  expect(screen.getByText(id)).toBeOnTheScreen();

  await userEvent.press(screen.getByLabelText('Back'));
  expect(app.scene()).toBe('Dashboard');
  expect(screen.queryByText(id)).toBeNull();
});

test('what a scene opens covers it, and talks to the sandbox', async () => {
  const app = await showScene('SignInDetails', {}, { clients });
  await userEvent.press(screen.getByText('Forgot password?'));
  await userEvent.type(screen.getByLabelText('Email'), 'owner@example.com');
  await userEvent.press(screen.getByText('Submit'));
  await app.settled();
  expect(clients.requests()).toEqual(['POST /api/v2/account/password-reset/']);
});
