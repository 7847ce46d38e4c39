import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { marketplaceForTests } from '../testing/marketplace';
import { showScene } from '../testing/showScene';

const clients = marketplaceForTests();
const PATH = '/api/v3/account/refer-a-friend/email/';

const address = () => screen.getByLabelText(/^Email/);
const button = () => screen.getByRole('button', { name: 'Send invite' });

/** A member invites a friend, whose address the phone's keyboard has completed. */
async function invite() {
  const member = clients.meet().owner.settings.email;
  const app = await showScene('AccountReferFriends', {}, { clients, member });
  await app.settled();
  await fireEvent.changeText(address(), 'friend@example.com ');
  return app;
}

test('a button is busy until its answer, and takes no second press', async () => {
  const app = await invite();
  const release = clients.control().fail({ path: PATH, effect: 'stall' });
  await userEvent.press(button());
  expect(button()).toBeBusy();
  await userEvent.press(button());
  release();
  await app.settled();
  expect(clients.sent(PATH).map(({ body }) => body)).toEqual([{ emailAddresses: ['friend@example.com'] }]);
  expect(address()).toHaveDisplayValue('');
});

test('what was typed stays when the server refuses, which is told, and can be sent again', async () => {
  const app = await invite();
  clients.control().fail({ path: PATH, effect: 'refuse', status: 500, times: 1 });
  await userEvent.press(button());
  await app.settled();
  expect(app.toasts()).toEqual(['There was an error with your request: 500']);
  expect(address()).toHaveDisplayValue('friend@example.com ');
  await userEvent.press(button());
  await app.settled();
  expect(clients.sent(PATH)).toHaveLength(2);
  expect(address()).toHaveDisplayValue('');
});
