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

test('nothing can be archived without a selection, and the tabs return after editing', async () => {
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

test('a long press asks for confirmation; if archiving fails, the row stays and no success is reported', async () => {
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

test('when all loaded conversations are archived, the next ones load', async () => {
  const app = await showInbox(
    [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => `${letter}sa`).concat('Oldest'),
  );
  await press('Edit');
  await press('Select all');
  await press('Archive');
  await app.settled();
  expect(screen.getByText('Oldest')).toBeOnTheScreen();
});

test('a conversation with a new message keeps its row, which still accepts presses and stays selected', async () => {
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

test('the visible inbox shows an application at its push, and a message without a push when it is opened again', async () => {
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

  await app.dispatch(actions.app.navigation.modal({ scene: 'Notifications' }));
  make.message(owner, sitter, { by: 'sitter', body: 'I could start earlier' });
  await app.dispatch(actions.app.messages.markInboxStale());
  await app.dispatch(actions.app.navigation.back());
  expect(await screen.findByText('I could start earlier')).toBeOnTheScreen();
  await app.settled();
  expect(clients.sent('/messages/')).toHaveLength(2);
});
