import { screen, userEvent } from '@testing-library/react-native';
import { selectors } from '../../selectors/selectors';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';

const clients = clientsForTests('quiet');

test('a member who is not staff gets an error, and stays signed in as before', async () => {
  const app = await showScene('AccountSettingsLoginAsCustomer', {}, { clients, member: 'owner@example.com' });
  await userEvent.paste(screen.getByLabelText("Member's email"), 'sitter@example.com');
  await userEvent.press(screen.getByText('Log in'));
  await app.settled();
  expect(clients.control().requests.entries().at(-1)?.status).toBe(403);
  expect(app.popups()).toMatchObject([{ title: 'Whoops! Login error' }]);
  expect(selectors.getAccountSettings(app.state()).email).toBe('owner@example.com');
  expect(screen.getByRole('button', { name: 'Log in' })).toBeEnabled();
});
