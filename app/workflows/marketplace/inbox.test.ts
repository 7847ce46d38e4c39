/*
 * Tests archiving, read marks, reloading and paging of the inbox by running the app's actions
 * against a marketplace that the tests fill themselves. A test makes members and messages, signs a
 * member in, performs actions and compares what the selectors return or which requests were sent.
 * For races, `delayReplies` starts a load and holds back its reply until the test calls the
 * function it got, so the order of the awaits is the case under test. `control` makes chosen
 * requests fail. The ages of the messages fix the order of the rows, newest first.
 */
import { actions } from '../../actions/actions';
import { createNextPageLoad } from '../../actions/requests/nextPage';
import { CONVERSATIONS_PAGE_FILTERS, isUnreadMessage } from '../../model/conversations';
import { lists } from '../../selectors/lists';
import { selectors } from '../../selectors/selectors';
import { delayReplies } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control } = marketplaceForTests();

/** The signed-in member has messages with two contacts as an owner, and with one of them also as a sitter. */
async function inbox() {
  const { make, owner: ada, sitter: gus, sit, home, newSitter, signIn } = createOwnerAndSitter();
  // Ida needs a profile and a listing, because she writes as a sitter and as an owner. Ada gets a
  // profile as well, since she is the sitter in the third conversation.
  const ida = make.combined({ name: 'Ida Finch' });
  make.profile(ida);
  make.listing(ida);
  make.profile(ada);
  make.message(ada, gus, { by: 'sitter', body: 'Gus', minutesAgo: 1 });
  make.message(ada, ida, { by: 'sitter', body: 'Ida the sitter', minutesAgo: 2 });
  make.message(ida, ada, { by: 'owner', body: 'Ida the owner', minutesAgo: 3 });
  const client = await signIn('owner');
  await client.perform(app.messages.loadInbox());
  const rows = () => selectors.getInboxMessages(client.state());
  const archived = () => selectors.getArchivedMessages(client.state());
  // Gives the bodies in the inbox first and those in the archive second. Within `inbox` and the
  // tests that take it from there, this name hides the imported `lists`.
  const lists = () => [rows(), archived()].map((list) => list.map(({ body }) => body));
  const move = async (action: Parameters<typeof client.perform>[0]) => {
    await client.perform(action);
    // Archiving also loads the list of archived conversations, so both lists are compared only
    // after that has settled.
    await client.settled();
  };
  return { client, make, sit, home, newSitter, rows, archived, lists, move };
}

/**
 * In the order of the rows, from 1 to 3 minutes old. The first two are conversations of Ada as an
 * owner, the last is hers as a sitter, so `slice(2)` picks the sitter side.
 */
const ALL = ['Gus', 'Ida the sitter', 'Ida the owner'];

it('archives a selection from both sides with one request for each, and also unarchives and archives it again', async () => {
  const { client, rows, archived, lists, move } = await inbox();
  // The second and third rows have the same contact, so `ida` also fits the request of the sitter
  // side below.
  const [gus, ida] = rows().map(({ contactId }) => contactId);
  await move(app.messages.archiveMessages({ data: rows() }));
  // Two rows on the owner side go out as one batch, the single row on the sitter side as a request
  // of its own. Sorting by path keeps the test independent of which is sent first.
  expect(
    sent('/conversations/')
      .map(({ path, body }) => [path, body])
      .sort(),
  ).toEqual([
    ['/api/v3/owner/conversations/batch/', { contactIds: [gus, ida], hasHomeownerArchived: true }],
    [`/api/v3/sitter/conversations/${ida}/`, { contactId: ida, hasHousesitterArchived: true }],
  ]);
  expect(lists()).toEqual([[], ALL]);
  await move(app.messages.unarchiveMessages({ data: archived() }));
  expect(lists()).toEqual([ALL, []]);
  // Archives only the row where Ida is the owner. The row with the same contact on the other side
  // has to stay in the inbox.
  await move(app.messages.archiveMessages({ data: rows().slice(2) }));
  expect(lists()).toEqual([ALL.slice(0, 2), ALL.slice(2)]);
  expect(client.toasts()).toEqual(['Archived', 'Unarchived', 'Archived']);
});

it('keeps a conversation in the inbox if a new message comes before the archive has loaded', async () => {
  const { make, owner, sitter, signIn } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 5 });
  const client = await signIn('owner');
  await client.perform(app.messages.loadInbox());
  const data = selectors.getInboxMessages(client.state());
  // Holds back the list of archived conversations that the archiving requests. The inbox with the
  // new message loads first, so the late list must not take the conversation out of the inbox
  // again.
  const deliverReply = await delayReplies(
    { client, control },
    { path: '/api/v3/messages/archived/', effect: 'late' },
    app.messages.archiveMessages({ data }),
  );
  make.message(owner, sitter, { by: 'sitter', body: 'News' });
  await client.request(api.messages.load({ forceReload: true }));
  await deliverReply();
  const { getInboxMessages, getArchivedMessages } = selectors;
  const bodies = [getInboxMessages, getArchivedMessages].map((get) =>
    get(client.state()).map(({ body }) => body),
  );
  expect(bodies).toEqual([['News'], []]);
});

it('reading a conversation leaves the one with the same member on the other side unread', async () => {
  const { client, rows } = await inbox();
  const unread = () => rows().flatMap((row) => (isUnreadMessage(row) ? row.body : []));
  // Row two is Ida as a sitter. Her id alone doesn't identify a conversation, because row three
  // has the same one.
  const [, { contactId: ida = '' }] = rows();
  expect(unread()).toEqual(ALL);
  // Dispatched without waiting, so the row has to count as read at once, before a reply can
  // arrive.
  client.store.dispatch(app.owner.markConversationAsRead({ data: { sitterId: ida } }));
  expect(unread()).toEqual(['Gus', 'Ida the owner']);
  client.store.dispatch(app.sitter.markConversationAsRead({ data: { ownerId: ida } }));
  expect(unread()).toEqual(['Gus']);
});

// Both loads can turn on the dot for a new message, so neither may bring it back with a reply that
// was requested while the message was still unread.
it.each([
  ['/api/v3/messages/', api.messages.load({ filters: CONVERSATIONS_PAGE_FILTERS, forceReload: true })],
  ['/api/v3/sitter/applications/', api.sitter.loadApplications({ forceReload: true })],
])('keeps a message read if a load of %s was in flight when it was read', async (path, load) => {
  const { make, owner, sitter, sit, signIn, showThread } = createOwnerAndSitter();
  // Gives the load of applications a row to return.
  make.application(sit, sitter);
  const client = await signIn('sitter');
  showThread(client, 'sitter');
  make.message(owner, sitter, { by: 'owner', body: 'News' });
  const deliverReply = await delayReplies({ client, control }, { path, effect: 'late' }, load);
  await client.perform(app.sitter.refreshConversation({ data: { contactId: owner.id } }));
  await deliverReply();
  expect(selectors.app.hasSitterNewMessage(client.state())).toBe(false);
});

// The second value is both the body that must stay unread and the switch between the two cases.
it.each([
  ['a message that was sent after the request', 'News'],
  ['any message if the member has left the conversation', 'Hello'],
])('a late reply with the thread does not mark as read %s', async (_what, unread) => {
  const { make, owner, sitter, signIn, showThread } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo: 5 });
  const client = await signIn('sitter');
  await client.perform(app.messages.loadInbox());
  showThread(client, 'sitter');
  const deliverReply = await delayReplies(
    { client, control },
    { path: `/api/v3/sitter/conversations/${owner.id}/`, effect: 'late' },
    app.sitter.refreshConversation({ data: { contactId: owner.id } }),
  );
  // For "News", the inbox learns of a message that is newer than the held request for the thread.
  // For "Hello", the member goes back before the reply arrives, so nobody has seen the thread that
  // it brings.
  if (unread === 'News') {
    make.message(owner, sitter, { by: 'owner', body: unread });
    await client.request(api.messages.load({ forceReload: true }));
  } else client.store.dispatch(app.navigation.back());
  await deliverReply();
  const rows = selectors.getInboxMessages(client.state()).filter(isUnreadMessage);
  expect(rows.map(({ body }) => body)).toEqual([unread]);
});

it('counts a row of the inbox as read if the thread has loaded later messages', async () => {
  const { make, owner, sitter, signIn, showThread } = createOwnerAndSitter();
  const write = (minutesAgo: number) =>
    make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo });
  write(60);
  const client = await signIn('sitter');
  await client.perform(app.messages.loadInbox());
  // Adds 50 messages, from 50 minutes old down to 1 minute. The inbox was loaded when its row held
  // the one from 60 minutes ago, so the read state has to follow from the later messages in the
  // thread, or the dot would stay on.
  for (let minutesAgo = 50; minutesAgo > 0; minutesAgo -= 1) write(minutesAgo);
  showThread(client, 'sitter');
  await client.perform(app.sitter.refreshConversation({ data: { contactId: owner.id } }));
  await client.settled();
  expect(selectors.app.hasSitterNewMessage(client.state())).toBe(false);
});

it('reports that a thread has failed, even if a push has requested it again meanwhile', async () => {
  const { owner, signIn, showThread } = createOwnerAndSitter();
  const client = await signIn('sitter');
  showThread(client, 'sitter');
  control().fail({ path: '*/sitter/conversations/*', effect: 'fail' });
  // The same action starts the load and later finds its progress.
  const load = api.sitter.loadConversations({ data: { contactId: owner.id } });
  // Not awaited, so that the refresh below, in the role of the push, asks for the thread while
  // this load is still running.
  client.store.dispatch(load);
  await client.perform(app.sitter.refreshConversation({ data: { contactId: owner.id } }));
  await client.settled();
  expect(selectors.app.getProgress(client.state(), load).hasFailed).toBe(true);
});

it('shows no "Archived" for an empty selection, and an error if the server rejects one', async () => {
  const { client, rows, lists, move } = await inbox();
  // The toasts are compared only at the end of the test, where the single error also proves that
  // this empty selection showed none.
  await move(app.messages.archiveMessages({ data: [] }));
  expect(sent('/conversations/')).toEqual([]);
  control().fail({ path: '*/sitter/conversations/*', effect: 'refuse' });
  await move(app.messages.archiveMessages({ data: rows() }));
  const errorToast = 'There was an error with your request: 400';
  // The batch of the owner side succeeds and only the sitter side is refused. The two owner rows
  // are therefore archived and "Ida the owner" stays, but the partial success shows no "Archived".
  expect([client.toasts(), lists()]).toEqual([[errorToast], [ALL.slice(2), ALL.slice(0, 2)]]);
});

it('shows one connection error if no request gets a reply', async () => {
  const { client, rows, archived, move } = await inbox();
  // Runs while the server still replies, because the unarchiving below needs an archived row.
  await move(app.messages.archiveMessages({ data: rows().slice(0, 1) }));
  control().fail({ path: '*', effect: 'fail' });
  await move(app.messages.unarchiveMessages({ data: archived() }));
  expect(client.state().app.app.error.count).toBe(1);
});

it('reloads the inbox only if it is stale, without showing progress, and again if that has failed', async () => {
  const { client, make, sit, home, newSitter, rows } = await inbox();
  const show = () => client.perform(app.messages.loadInbox());
  await show();
  // `inbox` has already loaded the messages once. A single request here means that the second
  // `show` found the inbox fresh and sent nothing.
  expect(sent('/messages/').map(({ query }) => query)).toEqual([{ limit: '12', group_by_membership: '1' }]);

  const { id } = make.application(sit, newSitter('Max Lane'), { message: null });
  // Declining an application makes the inbox stale, which is why the next `show` reloads it.
  await client.request(
    api.owner.declineOpenAssignmentApplication({ data: { id, assignmentId: sit.id, listingId: home.id } }),
  );
  await client.settled();
  control().fail({ path: '*/messages/', effect: 'refuse', times: 1 });
  // Not awaited yet: while the reload runs, the progress must still be that of the earlier
  // success.
  const failing = show();
  expect(selectors.app.getProgress(client.state(), api.messages.load()).hasSucceeded).toBe(true);
  await failing;
  await show();
  await show();
  // The three requests are the first load, the refused reload and its repetition. The last `show`
  // adds none, because the repetition has succeeded.
  expect([rows()[0].type, sent('/messages/').length]).toEqual(['application-declined', 3]);
});

it('shows the progress of the first load, even if the inbox is already stale', async () => {
  const client = await createOwnerAndSitter().signIn('owner');
  // A stale inbox normally reloads without progress. Before the first load there are no rows to
  // show meanwhile, so progress has to appear.
  client.store.dispatch(app.messages.markInboxStale());
  client.store.dispatch(app.messages.loadInbox());
  expect(selectors.app.getProgress(client.state(), api.messages.load()).isRunning).toBe(true);
});

describe('a long inbox', () => {
  // The body of a message equals its place in the inbox: contact 0 wrote 1 minute ago, contact 47
  // wrote 48 minutes ago. Two pages of 12 are loaded before a test starts, so places 0 to 23 are
  // there and the next page begins at 24.
  async function longInbox(length = 48) {
    const { make, owner, newSitter, signIn } = createOwnerAndSitter();
    const contacts = Array.from({ length }, (_, minutesAgo) => {
      const sitter = newSitter(`Nr${minutesAgo} Reed`);
      make.message(owner, sitter, { by: 'sitter', body: `${minutesAgo}`, minutesAgo: minutesAgo + 1 });
      return sitter;
    });
    const client = await signIn('owner');
    const bodies = () => selectors.getInboxMessages(client.state()).map(({ body }) => body);
    // A function, because the cursor has to be read from the state just before each load.
    const nextPage = () =>
      createNextPageLoad(
        api.messages.load({ filters: CONVERSATIONS_PAGE_FILTERS }),
        lists.inbox(client.state()).pages?.cursor ?? '',
      );
    await client.perform(app.messages.loadInbox());
    await client.request(nextPage());

    async function receiveMessageFrom(place: number) {
      make.message(owner, contacts[place], { by: 'sitter', body: 'News' });
      // Without this mark, `loadInbox` would take the inbox for fresh and not fetch the message.
      client.store.dispatch(app.messages.markInboxStale());
      await client.perform(app.messages.loadInbox());
    }
    async function loadAllPages() {
      while (lists.inbox(client.state()).hasMore) await client.request(nextPage());
    }
    // Changes the marketplace without an action of the app, so the app learns of it only from a
    // later load.
    const archiveElsewhere = (place: number) => make.archive(owner, contacts[place], 'owner');
    const all = Array.from({ length }, (_, place) => `${place}`);
    return { client, bodies, nextPage, receiveMessageFrom, loadAllPages, archiveElsewhere, all };
  }

  it('ends once all rows are loaded, if the server sends only their total', async () => {
    // Has to be set before `longInbox`, which already loads both pages.
    control().dialect = { pages: 'bare' };
    const { client, bodies, all } = await longInbox(24);
    expect(bodies()).toEqual(all);
    expect(lists.inbox(client.state()).hasMore).toBe(false);
    // Archiving a conversation doesn't change the total.
    const [{ contactId = '' }] = selectors.getInboxMessages(client.state());
    await client.request(api.owner.archiveConversations({ data: { contactId } }));
    // Now 23 rows are loaded and the total is still 24. Comparing just these two numbers would
    // wrongly promise another page.
    expect([bodies().length, lists.inbox(client.state()).hasMore]).toEqual([23, false]);
  });

  // Place 23 is already loaded, so its row moves to the top. Place 30 belongs to the held page
  // with places 24 to 35, so its older row must not appear again when that page arrives.
  it.each([
    ['the last loaded contact', 23],
    ['a contact on the page in flight', 30],
  ])('loses no row if a message from %s arrives while the next page is in flight', async (_who, place) => {
    const { client, bodies, nextPage, receiveMessageFrom, all } = await longInbox();
    const deliverReply = await delayReplies({ client, control }, { path: '/api/v3/messages/' }, nextPage());
    await receiveMessageFrom(place);
    expect(bodies()).toEqual(['News', ...all.slice(0, 24).filter((body) => body !== `${place}`)]);
    await deliverReply();
    await client.request(nextPage());
    // The result has 48 rows: "News" and the 47 other contacts. One more page of 12 is enough only
    // if the late page was kept, and places 36 to 47 come only if the cursor moved on past it.
    expect(bodies()).toEqual(['News', ...all.filter((body) => body !== `${place}`)]);
  });

  // With pages of 12, place 20 is on the second page and place 115 on the last, so the first page
  // alone can't bring either row back.
  it.each([20, 115])('puts an unarchived conversation back at place %i', async (place) => {
    const { client, bodies, loadAllPages, all } = await longInbox(120);
    await loadAllPages();
    // Taken before the archiving and used for both moves, because the row leaves the inbox in
    // between.
    const [row] = selectors.getInboxMessages(client.state()).slice(place);
    for (const move of [app.messages.archiveMessages, app.messages.unarchiveMessages]) {
      await client.perform(move({ data: [row] }));
      await client.settled();
    }
    expect(bodies()).toEqual(all);
  });

  it('loads down to its oldest row, and drops one that was archived on another phone', async () => {
    // With 25 contacts, only place 24 is still to load. Place 20 is already loaded when it is
    // archived elsewhere, so the app has to remove a row that it shows.
    const { bodies, receiveMessageFrom, loadAllPages, archiveElsewhere, all } = await longInbox(25);
    archiveElsewhere(20);
    await receiveMessageFrom(0);
    await loadAllPages();
    expect(bodies()).toEqual(['News', ...all.slice(1).filter((body) => body !== '20')]);
  });
});

describe('on the website or another phone', () => {
  async function unreadMessage() {
    const { make, owner, sitter, sit, signIn, showThread } = createOwnerAndSitter();
    make.application(sit, sitter);
    make.message(owner, sitter, { by: 'owner', body: 'First', minutesAgo: 5, isRead: true });
    const latest = make.message(owner, sitter, { by: 'owner', body: 'Latest', minutesAgo: 3 });
    const client = await signIn('sitter');
    await client.request(api.sitter.loadApplications());
    await client.perform(app.messages.loadInbox());
    // Joins the rows and the dot in one list, so a single comparison shows that they agree.
    const seen = () => [
      ...selectors.getInboxMessages(client.state()).map(({ body }) => body),
      ...(selectors.app.hasSitterNewMessage(client.state()) ? ['dot'] : []),
    ];
    // Checks the start, so that a missing dot later really comes from the change under test.
    expect(seen()).toEqual(['Latest', 'dot']);
    return { client, make, owner, sitter, latest, seen, showThread };
  }
  type Given = Awaited<ReturnType<typeof unreadMessage>>;
  const deleteLatest = ({ latest }: Given) => control().marketplace.messages.remove(latest.id);

  // Each change is made to the marketplace's own records, and the reload then has to show it. The
  // dot must go in each case: the latest message is read, is gone and leaves the read "First", is
  // the sitter's own answer, or is from a redacted member, whose row stays.
  it.each<[string, (given: Given) => void, string]>([
    ['was read', ({ latest }) => Object.assign(latest, { isRead: true }), 'Latest'],
    ['was deleted', deleteLatest, 'First'],
    [
      'got a reply',
      ({ make, owner, sitter }) => make.message(owner, sitter, { by: 'sitter', body: 'Answer' }),
      'Answer',
    ],
    ['came from a redacted member', ({ owner }) => Object.assign(owner, { isRedacted: true }), 'Latest'],
  ])('a message %s: a reload updates the inbox and the tab’s dot', async (_what, happens, latest) => {
    const given = await unreadMessage();
    happens(given);
    await given.client.request(api.messages.load({ forceReload: true }));
    expect(given.seen()).toEqual([latest]);
  });

  it('a message was deleted: opening the conversation also brings the inbox up to date', async () => {
    const given = await unreadMessage();
    deleteLatest(given);
    given.showThread(given.client, 'sitter');
    await given.client.perform(app.sitter.refreshConversation({ data: { contactId: given.owner.id } }));
    // Loads only a stale inbox, unlike the forced reload above. The row can change to "First" only
    // if opening the conversation has updated the inbox or marked it as stale.
    await given.client.perform(app.messages.loadInbox());
    expect(given.seen()).toEqual(['First']);
  });
});
