import { fireEvent, screen } from '@testing-library/react-native';
import { clientsForTests } from './client';
import { showScene } from './showScene';

const clients = clientsForTests();

test('a scene opens in the flow of a member who has signed in, and leaves it again', async () => {
  const app = await showScene('Debug', {}, { clients, member: 'owner@example.com' });
  await app.settled();
  expect([app.flow(), app.toasts()]).toEqual(['AppOwnerCombinedRoot', []]);
  expect(screen.getByText('homeowner')).toBeOnTheScreen();

  await fireEvent.press(screen.getByLabelText('chevronLeft'));
  expect(app.scene()).toBe('Dashboard');
  expect(screen.queryByText('homeowner')).toBeNull();
});

test('what a scene opens covers it, and talks to the sandbox', async () => {
  const app = await showScene('SignInDetails', {}, { clients });
  await fireEvent.press(screen.getByText('Forgot password?'));
  await fireEvent.changeText(screen.getByLabelText('Email'), 'owner@example.com');
  await fireEvent.press(screen.getByText('Submit'));
  await app.settled();
  expect(clients.requests()).toEqual(['POST /api/v2/account/password-reset/']);
});
