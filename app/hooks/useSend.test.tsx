import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../actions/actions';
import { marketplaceForTests } from '../testing/marketplace';
import { showScene } from '../testing/showScene';
import { texts } from '../texts/texts';

const clients = marketplaceForTests();
const PATH = '/api/v3/account/refer-a-friend/email/';

const address = () => screen.getByLabelText(/^Email/);
const button = () => screen.getByRole('button', { name: 'Send invite' });

/** Fills in the invitation of a friend. The address ends with the blank that phone keyboards add. */
async function fillInInvitation() {
  const member = clients.createOwnerAndSitter().owner.settings.email;
  const app = await showScene('AccountReferFriends', {}, { clients, member });
  await app.settled();
  await fireEvent.changeText(address(), 'friend@example.com ');
  return app;
}

test('a button shows progress until the reply, and ignores a second press', async () => {
  const app = await fillInInvitation();
  const release = clients.control().fail({ path: PATH, effect: 'stall' });
  await userEvent.press(button());
  expect(button()).toBeBusy();
  await userEvent.press(button());
  release();
  await app.settled();
  expect(clients.sent(PATH).map(({ body }) => body)).toEqual([{ emailAddresses: ['friend@example.com'] }]);
  expect(address()).toHaveDisplayValue('');
});

test('after an error reply the typed text stays, and can be sent again', async () => {
  const app = await fillInInvitation();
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

const { back, modalPush } = actions.app.navigation;
const COVER = modalPush({ scene: 'Notifications' });

test.each([
  ['stays on the page', [], []],
  ['goes back to the page before', [back()], []],
  ['opens another page', [COVER], ['Notifications']],
  ['goes back, and opens another page', [back(), COVER], ['Notifications']],
  ['leaves these pages for another one', [back(), back(), COVER], ['Notifications']],
])(
  'a success closes the pages that led to the change, and no others, when the member %s',
  async (_, moves, remaining) => {
    const { make, sit, home, owner, newSitter } = clients.createOwnerAndSitter();
    const { id } = make.application(sit, newSitter('Max Lane'));
    const params = { applicationId: id, assignmentId: sit.id, listingId: home.id };
    const app = await showScene('ApplicationDecline', params, { clients, member: owner.settings.email });
    await app.settled();
    await userEvent.press(screen.getByText("Yes, I'll drop them a line"));
    const release = clients.control().fail({ method: 'PUT', path: '*/applications/*', effect: 'stall' });
    await userEvent.press(screen.getByText('Send'));
    await userEvent.press(await screen.findByText('OK'));
    await act(() => moves.forEach(app.store.dispatch));
    release();
    await app.settled();
    expect([app.stack().slice(1), app.toasts()]).toEqual([remaining, [texts.toast.applicationDeclined]]);
  },
);
