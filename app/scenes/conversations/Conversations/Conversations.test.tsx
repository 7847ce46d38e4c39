import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';

const clients = marketplaceForTests();

async function showInbox(names: readonly string[]) {
  const { make, owner, newSitter } = clients.createOwnerAndSitter();
  names.forEach((name, minutesAgo) => {
    make.message(owner, newSitter(`${name} Reed`), { by: 'sitter', body: 'Hello', minutesAgo });
  });
  const app = await showScene('Conversations', {}, { clients, member: owner.settings.email });
  await app.settled();
  return app;
}

const press = (text: string) => userEvent.press(screen.getByText(text));

test('nothing is archived without a selection, and the tabs come back after editing', async () => {
  const app = await showInbox(['Ivy', 'Tom']);
  const hasTabs = () => selectors.app.getApp(app.state()).bottomNavigationVisible;
  await press('Edit');
  expect(hasTabs()).toBe(false);
  expect(screen.getByRole('button', { name: 'Archive' })).toBeDisabled();

  await press('Ivy');
  await press('Tom');
  await press('Deselect all');
  await press('Tom');
  await press('Archive');
  await app.settled();
  expect(screen.queryByText('Tom')).toBeNull();
  expect(screen.getByText('Ivy')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['Archived']);
  expect(hasTabs()).toBe(true);
});

test('a long press asks first, and a refused archiving keeps the row and claims nothing', async () => {
  const app = await showInbox(['Ivy']);
  await userEvent.longPress(screen.getByText('Ivy'));
  await press('Cancel');
  await app.settled();
  expect(
    clients.requests().filter((request) => !request.startsWith('GET') && /conversations/.test(request)),
  ).toEqual([]);

  clients.control().fail({ path: '/api/v3/owner/conversations/*', effect: 'refuse' });
  await userEvent.longPress(screen.getByText('Ivy'));
  await userEvent.press(await screen.findByText('OK'));
  expect(screen.getByRole('button', { name: /^Ivy/ })).toBeBusy();
  await app.settled();
  expect(clients.sent('owner/conversations/')).toHaveLength(1);
  expect(screen.getByText('Ivy')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['There was an error with your request: 400']);
});

test('when all that is held is archived, the conversations behind it come', async () => {
  const app = await showInbox(
    [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => `${letter}sa`).concat('Oldest'),
  );
  await press('Edit');
  await press('Select all');
  await press('Archive');
  await app.settled();
  expect(screen.getByText('Oldest')).toBeOnTheScreen();
});

test('a conversation that goes on stays the same row: it is not held back from presses, and stays chosen', async () => {
  const app = await showInbox(['Ivy', 'Tom']);
  await press('Edit');
  await press('Ivy');
  await waitFor(() => expect(screen.queryByTestId('PressShield')).toBeNull());
  const { make, marketplace } = clients.control();
  const [{ ownerId, sitterId }] = marketplace.messages.where(({ body }) => body === 'Hello');
  make.message(marketplace.members.get(ownerId), marketplace.members.get(sitterId), {
    by: 'sitter',
    body: 'News',
  });
  await app.dispatch(actions.app.messages.markInboxStale());
  expect(await screen.findByText('News')).toBeOnTheScreen();
  expect(screen.queryByTestId('PressShield')).toBeNull();
  await press('Archive');
  await app.settled();
  expect(screen.queryByText('Ivy')).toBeNull();
});

test('an application that is pushed joins the inbox on show', async () => {
  const { make, owner, sitter, sit } = clients.createOwnerAndSitter();
  const app = await showScene('Conversations', {}, { clients, member: owner.settings.email });
  await app.settled();
  clients.control().requests.clear();

  const pushes: object[] = [];
  const stop = clients.control().onPush(owner.id, ({ payload }) => pushes.push({ payload }));
  make.application(sit, sitter);
  stop();
  await app.dispatch(
    actions.app.notifications.handlePushNotification({ data: { ...pushes[0], state: 'foreground' } }),
  );
  expect(await screen.findByText(/^Assignment application for/)).toBeOnTheScreen();
  await app.settled();
  expect(clients.sent('/messages/')).toHaveLength(1);

  // Under another scene it waits, and is loaded once on the way back.
  await app.dispatch(actions.app.navigation.modal({ scene: 'Notifications' }));
  await app.dispatch(actions.app.messages.markInboxStale());
  await app.dispatch(actions.app.navigation.back());
  await app.settled();
  expect(clients.sent('/messages/')).toHaveLength(2);
});
