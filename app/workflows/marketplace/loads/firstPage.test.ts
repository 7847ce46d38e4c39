/*
 * Checks what becomes of new messages while the first page of a conversation, the inbox or the
 * notifications is held back. `signIn` prepares an owner with one message from the sitter, and
 * `openSlowly` opens their conversation and returns `release`, which lets the delayed reply
 * through. `write` then adds messages and passes their pushes to the app. What is on screen before
 * and after `release`, and the number of requests, show which reply was used.
 */
import { actions, settings } from '../../../actions/actions';
import { markAllOutdated } from '../../../actions/mountedLoads';
import type { ParamsOf } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { delayReplies } from '../../../testing/client';
import { marketplaceForTests } from '../../../testing/marketplace';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control } = marketplaceForTests();

/** Signs in an owner. `write` sends texts of the sitter, whose pushes have the given state. */
async function signIn() {
  const pair = createOwnerAndSitter();
  const { make, owner, sitter } = pair;
  make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 5 });
  // The list of notifications contains only unread ones, so it is empty.
  for (const notification of control().marketplace.notifications.where(() => true))
    notification.isRead = true;
  const client = await pair.signIn('owner');
  const write = (bodies: readonly string[], state = 'foreground') => {
    // Pushes reach the app only while `write` runs. A message made directly with `make.message`
    // therefore arrives without one.
    const stop = control().onPush(owner.id, (push) =>
      client.store.dispatch(app.notifications.handlePushNotification({ data: { ...push, state } })),
    );
    for (const body of bodies) make.message(owner, sitter, { by: 'sitter', body });
    stop();
  };
  return { ...pair, client, write };
}

describe('while the first page of a conversation is in flight', () => {
  async function openSlowly() {
    const { showThread, client, sitter, ...pair } = await signIn();
    showThread(client, 'owner');
    const path = `/api/v3/owner/conversations/${sitter.id}/`;
    const load = api.owner.loadConversations({ data: { contactId: sitter.id } });
    const release = await delayReplies({ client, control }, { path, effect: 'late' }, load);
    const bodies = () => selectors.getOwnerConversation(client.state(), sitter.id).map(({ body }) => body);
    // Counts only GET requests, which leaves out those that send a message.
    const loads = () => sent('/conversations/').filter(({ method }) => method === 'GET');
    return { ...pair, sitter, client, path, release, bodies, loads };
  }

  test('new messages request nothing, and the conversation reloads once afterwards, even if the owner has written too', async () => {
    const { client, write, release, bodies, loads } = await openSlowly();
    const conversation = client.params() as ParamsOf<'Conversation'>;
    client.store.dispatch(app.messages.sendMessage({ data: { ...conversation, body: 'Hi' } }));
    // The thread now holds just the owner's own message, because the page with "Hello" is still
    // held back.
    await client.until(() => bodies().length === 1);
    write(['Are', 'you', 'there?']);
    expect(loads()).toHaveLength(1);
    await release();
    // Three messages have caused one further load, not three: the first page, and then a single
    // reload for them together.
    expect(loads()).toHaveLength(2);
    expect(bodies()).toEqual(['there?', 'you', 'Are', 'Hi', 'Hello']);
  });

  test('the owner may leave, and then the new messages stay unread', async () => {
    const { client, write, release, bodies } = await openSlowly();
    write(['Are you there?']);
    client.store.dispatch(app.navigation.back());
    await release();
    // The owner isn't waiting for this conversation any more, so it doesn't reload, and the server
    // keeps the new message as unread.
    expect(bodies()).toEqual(['Hello']);
    const unread = control().marketplace.messages.where(({ isRead }) => !isRead);
    expect(unread).toMatchObject([{ body: 'Are you there?' }]);
  });

  test('a pressed message opens the conversation at once, even if the owner has left it', async () => {
    const { client, write, release } = await openSlowly();
    client.store.dispatch(app.navigation.back());
    write(['Are you there?'], 'background');
    // Nothing is awaited between the push and this check, so the scene must open without waiting
    // for the page in flight.
    expect(client.scene()).toBe('Conversation');
    await release();
  });

  test('the owner gets it from a new request when they return to the app, because its reply may be lost', async () => {
    const { client, release, bodies } = await openSlowly();
    await client.perform(app.notifications.catchUp());
    expect(client.dispatched({ type: settings.owner.loadConversations.REQUESTED })).toHaveLength(2);
    // The first reply is still held back, so the message can only have come from the second
    // request.
    await client.until(() => bodies().length === 1);
    await release();
  });

  test('it shows all the same if the owner returns to the app, and the reply to the new request is lost', async () => {
    const { client, path, release, bodies, loads } = await openSlowly();
    // `'other'` is the kind of change that `getTimeLeft` looks for. A load sent before it is no
    // longer worth waiting for.
    markAllOutdated('other');
    const releaseNew = await delayReplies({ client, control }, { path }, app.notifications.catchUp());
    // Lets the old reply through while the new one is still held back, so the message that appears
    // must come from the old one.
    void release();
    await client.until(() => bodies().length === 1);
    await releaseNew();
    expect(loads()).toHaveLength(2);
  });

  test('it is sent again if the owner returns to the app, and the new request fails first', async () => {
    const { make, owner, sitter, client, path, release, bodies } = await openSlowly();
    // No push announces this message, so the app can learn of it only by loading the conversation
    // again.
    make.message(owner, sitter, { by: 'sitter', body: 'Are you there?' });
    markAllOutdated('other');
    const stopFailing = control().fail({ path, effect: 'fail' });
    client.store.dispatch(app.notifications.catchUp());
    // The first request is held back, so the first DONE is the failure of the new one. Only then
    // does the server answer normally again.
    await client.until(() => client.dispatched({ type: settings.owner.loadConversations.DONE }).length === 1);
    stopFailing();
    await release();
    expect(bodies()).toEqual(['Are you there?', 'Hello']);
  });

  test('a new message requests that page again if it has not arrived after twelve seconds', async () => {
    const { client, write, bodies, loads } = await openSlowly();
    const { setTimeout: wait } = globalThis;
    // The wait is 12 seconds less the few ms since the request was sent, so a timer between 11 and
    // 12 seconds runs at once. Others keep their time. `wait` is the real `setTimeout`, because
    // calling the replaced one here would never end.
    const soon = (run: () => void, ms = 0) => wait(run, ms > 11_000 && ms <= 12_000 ? 0 : ms);
    jest.spyOn(globalThis, 'setTimeout').mockImplementation(soon as typeof setTimeout);
    write(['Are you there?']);
    expect(loads()).toHaveLength(1);
    // The clock must move along with the timer. `getTimeLeft` calculates from `Date.now()`, and
    // would otherwise find almost 12 seconds left and wait again. The shortened timer can't fire
    // before this line, because nothing is awaited in between.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 12_000);
    await client.until(() => bodies().length === 2);
  });
});

test.each([
  ['inbox', '/api/v3/messages/', api.messages.load, selectors.getInboxMessages],
  ['notifications', '/api/v3/notifications/', api.notifications.load, selectors.getNotifications],
])(
  'while the first page of the %s is in flight, a pressed message opens its conversation at once',
  async (_list, path, load, getRows) => {
    const { client, write } = await signIn();
    const firstPage = load({ forceReload: true });
    const release = await delayReplies({ client, control }, { path, effect: 'late' }, firstPage);
    write(['Are you there?'], 'background');
    expect(client.scene()).toBe('Conversation');
    expect(sent(path)).toHaveLength(1);
    await release();
    expect(sent(path)).toHaveLength(2);
    // The rows of the two lists differ in shape, so the text is searched for in the whole list.
    expect(JSON.stringify(getRows(client.state()))).toContain('Are you there?');
  },
);
