/*
 * Signs members in to a sandbox marketplace, lets pushes reach them, and checks what follows in
 * the store, on the server and in the stack of scenes. A push is either taken from the marketplace
 * with `pushFor` or written by hand, and `receive` then dispatches it and waits for its effects.
 * What a test changes on the server before `signedIn` can be part of the first loads; what it
 * changes afterwards is unknown to the app until a push or a reload. The later groups cover
 * pressed rows of the list, reminders, searches and notifications that launch the app.
 */
import { format } from 'date-fns/format';
import { apply } from '../../../../sandbox/marketplace/applications';
import { actions, actionsSettings } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { mountedLoads } from '../../../actions/mountedLoads';
import { AppConfig } from '../../../config/AppConfig';
import { parseDate } from '../../../model/dates';
import { getActiveFlowRoot, getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import { NOTIFICATIONS_SCENE_STATE, type Push } from '../../../model/notifications';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { type Client, clientsForTests } from '../../../testing/client';
import { type PreparedPair, preparePair } from '../../../testing/marketplace';

const { start, control, requests } = clientsForTests('quiet');
const { api, app } = actions;
/**
 * Marks the end of a notification's task. Tests count it to see that a notification was handled
 * exactly once.
 */
const DONE = { type: actionsSettings.app.notifications.notificationReceived.DONE };

let pair: PreparedPair;
beforeEach(() => {
  // The mounted loads and the launch options live outside the client, so a new client doesn't
  // reset them. Without this, the page that one reminder test registers would also reload in later
  // tests.
  mountedLoads.clear();
  pair = preparePair(control());
  AppConfig.launchOptions = null;
});

async function signedIn(name: string) {
  const client = await start();
  await client.signIn(`${name}@example.com`);
  // Drops the requests of the sign-in, so that `requests()` lists what the test itself causes.
  control().requests.clear();
  return client;
}

async function receive(client: Client, push: Push) {
  // The default comes before the spread, so a push can replace it. Even an explicit `state:
  // undefined` wins, which the test of ignored pushes relies on.
  client.store.dispatch(app.notifications.handlePushNotification({ data: { state: 'background', ...push } }));
  await client.settled();
}

/** Returns the last push that the marketplace sends to the member during `act`. */
function pushFor({ id }: { id: string }, act: () => unknown): Push {
  // Stays empty if `act` causes no push. `act` has to cause its pushes synchronously, because the
  // listener is removed as soon as it returns.
  let last: Push = {};
  const stop = control().onPush(id, ({ payload }) => {
    last = { payload };
  });
  act();
  stop();
  return last;
}

/**
 * The key identifies one opened route. Comparing keys tells a scene that stayed open from a new
 * one with the same name, which the stack alone can't show.
 */
const keyOnTop = (client: Client) => getLastRouteInActiveFlowScene(client.state().navigation)?.key;

/**
 * Reads `pair` when it is called, because `beforeEach` replaces it for each test. The push is the
 * one that the owner gets.
 */
const sitterWrites = (body = 'Hello') =>
  pushFor(pair.owner, () => pair.make.message(pair.owner, pair.sitter, { by: 'sitter', body }));

describe('a push', () => {
  test('about a message adds it to the inbox as unread, and takes the conversation out of the archive', async () => {
    pair.make.archive(pair.owner, pair.sitter, 'owner');
    const client = await signedIn('owner');
    // The archive has to be in the store first. Otherwise the empty list at the end would prove
    // nothing.
    await client.request(api.messages.loadArchived());
    expect(selectors.getArchivedMessages(client.state())).toHaveLength(1);

    await receive(client, { ...sitterWrites('Is Biscuit fond of rain?'), state: 'foreground' });
    const message = expect.objectContaining({ body: 'Is Biscuit fond of rain?', isRead: false });
    expect(selectors.getInboxMessages(client.state())).toEqual([message]);
    expect(selectors.app.hasOwnerNewMessage(client.state())).toBe(true);
    expect(selectors.getArchivedMessages(client.state())).toEqual([]);
    // Receiving the message in the foreground sends no writes. In particular, nothing marks the
    // message as read, as the server's record confirms below.
    expect(requests().filter((request) => !request.startsWith('GET'))).toEqual([]);
    expect(control().marketplace.messages.where(({ body }) => body === 'Is Biscuit fond of rain?')).toEqual([
      message,
    ]);
  });

  test('that comes late leaves a conversation in the archive if the member has archived it since', async () => {
    // The message is written before the conversation is archived but its push is delivered
    // afterwards, so the archiving is the newer fact and has to win.
    const push = sitterWrites();
    pair.make.archive(pair.owner, pair.sitter, 'owner');
    const client = await signedIn('owner');
    await client.request(api.messages.loadArchived());
    await receive(client, { ...push, state: 'foreground' });
    expect(selectors.getArchivedMessages(client.state())).toHaveLength(1);
  });

  test('about a message marks it as read if the conversation is on screen, but not if another page covers it', async () => {
    const client = await signedIn('owner');
    const { owner, sitter, profile, home } = pair;
    const params = { ownerId: owner.id, sitterId: sitter.id, profileId: profile.id, listingId: home.id };
    client.store.dispatch(
      app.navigation.modalNavigate({ scene: 'Conversation', params: { ...params, contactType: 'sitter' } }),
    );
    const isRead = async (body: string) => {
      await receive(client, { ...sitterWrites(body), state: 'foreground' });
      // Takes the first message with this text from the server, so each call needs a text of its
      // own.
      return control().marketplace.messages.where((message) => message.body === body)[0].isRead;
    };
    expect(await isRead('Seen')).toBe(true);
    // The conversation is still open beneath this page but no longer on screen. So its thread
    // isn't reloaded, and it is such a load that marks messages as read on the server.
    client.store.dispatch(app.navigation.modalNavigate({ scene: 'Notifications' }));
    expect(await isRead('Unseen')).toBe(false);
  });

  test('about a message that was missed in the background has that message loaded when the member returns', async () => {
    const { owner, sitter, profile, home } = pair;
    const client = await signedIn('owner');
    const ids = { contactType: 'sitter', ownerId: owner.id, sitterId: sitter.id } as const;
    const params = { ...ids, profileId: profile.id, listingId: home.id };
    // Loads the thread before the message exists, so that the message can get into the store only
    // through catching up.
    await client.request(api.owner.loadConversations({ data: { contactId: sitter.id } }));
    client.store.dispatch(app.navigation.modalNavigate({ scene: 'Conversation', params }));
    // The returned push is dropped on purpose: it is the one that the member missed.
    sitterWrites('Unheard');

    await client.perform(app.notifications.catchUp());
    await client.settled();
    const message = expect.objectContaining({ body: 'Unheard' });
    expect(selectors.getOwnerConversation(client.state(), sitter.id)).toContainEqual(message);
    expect(selectors.getInboxMessages(client.state())).toContainEqual(message);
    expect(selectors.getNotificationsCount(client.state())).toBe(1);
  });

  test('that was read on another phone leaves the list when the member returns, also far down the list', async () => {
    for (let nth = 0; nth < 15; nth += 1) pair.make.notification(pair.owner, 'system-tncupdate');
    const client = await signedIn('owner');
    // Raises the limit to 15, so that the row at index 12 is certain to be in the loaded list.
    await client.request(api.notifications.load({ forceReload: true, filters: { limit: 15 } }));
    const listed = () => selectors.getNotifications(client.state());
    // Changes the server's record directly, as another phone would, without telling this client.
    // After catching up, 15 - 1 = 14 rows remain.
    control().marketplace.notifications.get(listed()[12].id).isRead = true;
    await client.perform(app.notifications.catchUp());
    await client.settled();
    expect(listed()).toHaveLength(14);
  });

  test('that was missed causes no error message if catching up fails', async () => {
    const client = await signedIn('owner');
    // The first run succeeds and provides the state to compare with. The second one then fails for
    // each path under `/api/`.
    await client.perform(app.notifications.catchUp());
    await client.settled();
    const { error } = client.state().app.app;
    const stop = control().fail({ path: '/api/*', effect: 'fail' });
    await client.perform(app.notifications.catchUp());
    await client.settled();
    stop();
    const lists = [api.notifications.load(), api.messages.load()];
    // Neither list may count as failed, and the general error has to be what it was before the
    // failing run.
    expect(lists.map((list) => selectors.app.getProgress(client.state(), list).hasFailed)).toEqual([
      false,
      false,
    ]);
    expect(client.state().app.app.error).toEqual(error);
  });

  test('with numbers as ids has the same effect', async () => {
    pair.make.archive(pair.owner, pair.sitter, 'owner');
    const client = await signedIn('owner');
    await client.request(api.messages.loadArchived());

    // Turns `"sitterId":"12"` into `"sitterId":12`. The pattern needs a capital `I`, so a field
    // that is just called `id` keeps its string.
    await receive(client, JSON.parse(JSON.stringify(sitterWrites()).replace(/Id":"(\d+)"/g, 'Id":$1')));
    const { params } = getLastRouteInActiveFlowScene(client.state().navigation) ?? {};
    // The ids of `pair` are strings, so this also checks that the numbers were converted back
    // before they became parameters of the scene.
    expect(params).toMatchObject({ sitterId: pair.sitter.id, profileId: pair.profile.id });
    expect(selectors.getArchivedMessages(client.state())).toEqual([]);
  });

  test('about applications for two sits loads both', async () => {
    const client = await signedIn('owner');
    const sits = [pair.sit, pair.make.sit(pair.home, { from: 30, to: 35 })];
    const push = pushFor(pair.owner, () => apply(control().marketplace, sits, pair.profile.id, 'Both!'));
    await receive(client, push);
    // Entries of `applications` may be empty, hence the optional access. An id that is missing
    // becomes an empty string, which can't match the expected sit.
    const loaded = (push.payload?.body?.applications ?? []).map((application) =>
      selectors.getOwnerApplication(client.state(), application?.id ?? ''),
    );
    // Compares in order: the first application has to belong to `pair.sit` and the second to the
    // sit that was added.
    expect(loaded).toMatchObject(sits.map(({ id }) => ({ assignmentId: id })));
  });

  test('does not reopen its conversation while that is on top, but does if another scene or conversation is', async () => {
    const client = await signedIn('sitter');
    const dateChange = pushFor(pair.sitter, () =>
      pair.make.application(pair.sit, pair.sitter, { history: ['assignment-datechange'] }),
    );
    // Nothing is open yet, so the first press opens the conversation, and no separate refresh is
    // needed.
    await receive(client, dateChange);
    expect(client.dispatched(app.sitter.refreshConversation)).toEqual([]);

    const { navigation } = client.state();
    await receive(client, dateChange);
    // `toBe` compares identity: the second press must not even replace the navigation state with
    // an equal one. It refreshes the open conversation instead.
    expect(client.state().navigation).toBe(navigation);
    expect(client.dispatched(app.sitter.refreshConversation)).toMatchObject([
      { data: { contactId: pair.owner.id } },
    ]);

    const key = keyOnTop(client);
    // With another scene on top, the same push has to open the conversation anew, which the
    // changed key shows.
    client.store.dispatch(app.navigation.navigate({ scene: 'Account' }));
    await receive(client, dateChange);
    expect(client.stack()).toEqual(['SitterSearchListings', 'Conversation']);
    expect(keyOnTop(client)).not.toBe(key);

    const other = pair.make.owner({ name: 'Ada Moss' });
    pair.make.listing(other);
    // The stack has the same names as before, so it is the `ownerId` in the parameters that proves
    // the switch to the other conversation.
    await receive(
      client,
      pushFor(pair.sitter, () => pair.make.message(other, pair.sitter, { by: 'owner' })),
    );
    expect([client.stack(), client.params()]).toMatchObject([
      ['SitterSearchListings', 'Conversation'],
      { ownerId: other.id },
    ]);
  });

  test.each([
    ['that only suggests sits makes nothing out of date', 'new-sits-today', false],
    ['of any other type makes everything out of date', 'system-tncupdate', true],
  ])('%s, and loads the notifications once', async (_what, type, isOutdated) => {
    const client = await signedIn('sitter');
    const visit = api.sitter.loadFavourites();
    // Loads the favourites once, so that the same load at the end shows whether they still count
    // as up to date.
    await client.request(visit);
    control().requests.clear();
    await receive(client, { payload: { type }, state: 'foreground' });
    expect(requests()).toEqual(['GET /api/v3/notifications/']);
    // Asking again gives a reply only if the push has made the earlier load out of date; otherwise
    // there is nothing to request.
    expect(Boolean(await client.request(visit))).toBe(isOutdated);
  });

  test('closes no web page that may have unsaved input, and opens its scene once on top of it', async () => {
    const client = await signedIn('owner');
    const push = sitterWrites();
    await receive(client, push);
    client.store.dispatch(openWebPage(webPages.EDIT_WELCOME_GUIDE(pair.home.id)));
    const page = keyOnTop(client);
    // A `Conversation` already lies beneath the web page. Going back to that one would close the
    // page, so the press has to open a second one above it.
    const stack = ['Dashboard', 'Conversation', 'WebView'];
    // A repeated press adds nothing, and a search goes on top of the conversation. The last press
    // finds the conversation beneath `Search` and returns to it, so `Search` leaves the stack.
    for (const [pressed, over] of [
      [push, ['Conversation']],
      [push, ['Conversation']],
      [{ payload: { type: 'new-sits-today' } }, ['Conversation', 'Search']],
      [{ payload: { type: 'new-sits-today' } }, ['Conversation', 'Search']],
      [push, ['Conversation']],
    ] as const) {
      await receive(client, pressed);
      expect(client.stack()).toEqual([...stack, ...over]);
    }
    client.store.dispatch(app.navigation.back());
    // The same key means that the page was never closed and reopened, so its input would still be
    // there.
    expect(keyOnTop(client)).toBe(page);
  });

  test.each([
    ['another member', 'other', {}],
    ['the sender of its message', 'sitter', {}],
    ['another member, about a sit,', 'other', { type: 'feedback-received' }],
  ])('for a member who has signed out is ignored if it reaches %s', async (_whom, next, change) => {
    pair.make.listing(pair.make.owner({ name: 'Ada Moss', email: 'other@example.com' }));
    // The push belongs to the owner, whoever is signed in when it arrives.
    const { payload } = pushFor(pair.owner, () =>
      pair.make.notification(pair.owner, 'application-cancelled', {
        about: pair.make.application(pair.sit, pair.sitter),
      }),
    );
    const client = await signedIn(next);
    const { navigation } = client.state();
    // Replaces at most the type. The rest of the payload, including whom it is for, stays as the
    // marketplace sent it.
    await receive(client, { payload: { ...payload, ...change } });
    // An ignored push neither moves the member to another scene nor counts as pressed.
    expect([client.state().navigation, client.events()]).toEqual([
      navigation,
      expect.not.arrayContaining(['Notification Pressed']),
    ]);
  });

  test.each([
    ['as soon as the account has loaded', []],
    ['while missed pushes are loading too', [app.notifications.catchUp()]],
  ])('opens its scene for a member who has renewed on another device, %s', async (_when, others) => {
    const { membership } = pair.sitter;
    const { expiryDate } = membership;
    // Has to happen before the sign-in, so that the app starts in the flow for expired members.
    membership.expiryDate = control().clock.day(-1);
    const client = await signedIn('sitter');
    expect(client.flow()).toBe('AppSitterExpiredRoot');
    // Renews the membership on the server alone. The app learns of it when `refreshAccount` brings
    // the account.
    membership.expiryDate = expiryDate;
    const push = pushFor(pair.sitter, () =>
      pair.make.message(pair.owner, pair.sitter, { by: 'owner', body: 'Hello' }),
    );
    // Dispatches without waiting, so that the push arrives while the account, and in one case the
    // missed pushes, are still loading.
    for (const action of [app.refreshAccount(), ...others]) client.store.dispatch(action);
    await receive(client, push);
    // The scene can open only after the flow has changed to that of an active member, so the test
    // waits for the scene itself.
    await client.until(() => client.scene() === 'Conversation');
    expect(client.flow()).toBe('AppSitterRoot');
  });

  test('is ignored if nobody is signed in, if it has no `state`, or if the membership has expired', async () => {
    const push = { payload: { type: 'new-sits-today' } };
    const client = await start();
    await client.open();
    await receive(client, push);
    pair.make.owner({ name: 'Edith Moss', email: 'expired@example.com', expiresIn: -30 });
    await client.signIn('expired@example.com');
    // Overrides the default of `receive`, so this push arrives without a state although somebody
    // is signed in by now.
    await receive(client, { ...push, state: undefined });
    // Covers the two pushes so far. For the third one, below, the test checks requests and scenes
    // instead.
    expect(client.dispatched(app.notifications.notificationReceived)).toEqual([]);

    control().requests.clear();
    await receive(client, push);
    expect([requests(), client.stack()]).toEqual([[], ['Dashboard']]);
  });
});

test.each(['CodeOfConduct', 'PastAssignments'] as const)(
  'a pressed notification that had to wait opens nothing if the member has opened %s since',
  async (scene) => {
    const { id } = pair.make.savedSearch(pair.sitter, 'Anywhere', {});
    const client = await signedIn('sitter');
    const day = format(parseDate(pair.past.startDate), 'd MMMM yyyy');
    // Both pushes need data before they can open a scene: the first has to find a past sit by its
    // day, the second a saved search by its id.
    for (const push of [
      { customKeys: { type: 'feedback-reminder', key1: day } },
      { payload: { type: 'savedsearch-newresults', body: { id, count: 3 } } },
    ]) {
      // Not awaited here, so that the member opens the other scene while the notification is still
      // waiting for its data.
      const received = receive(client, push);
      client.store.dispatch(app.navigation.modalFade({ scene }));
      await received;
      expect(client.scene()).toBe(scene);
      // Closes the scene again, so that the second push starts from the same place as the first.
      client.store.dispatch(app.navigation.back());
    }
  },
);

describe('a pressed row of the list of notifications', () => {
  async function press(type: string) {
    // Created before the sign-in, so that it is in the list that the client loads first.
    pair.make.notification(pair.owner, type);
    const client = await signedIn('owner');
    const [row] = selectors.getNotifications(client.state());
    // Goes straight to `notificationReceived`, because a row in the app doesn't pass through
    // `handlePushNotification`. The state tells that the press came from the list.
    await client.perform(
      app.notifications.notificationReceived({ data: { ...row, state: NOTIFICATIONS_SCENE_STATE } }),
    );
    await client.settled();
    return { client, isRead: control().marketplace.notifications.get(row.id).isRead };
  }

  test.each(['owner-add-dates', 'system-tncupdate'])('of %s is tracked and leaves the list', async (type) => {
    const { client, isRead } = await press(type);
    expect([isRead, selectors.getNotifications(client.state())]).toEqual([true, []]);
    // Takes the last tracked event, since earlier ones may come from the sign-in or from opening
    // scenes.
    expect(client.dispatched(app.trackAnalyticsEvent).at(-1)?.data).toEqual({
      type: 'Notification Pressed',
      properties: { notificationType: type, fromNotificationsScene: true },
    });
  });

  describe('while an earlier load of the list is in flight', () => {
    const path = '/api/v3/notifications/';
    const load = api.notifications.load({ forceReload: true });
    const listed = (client: Client) => selectors.getNotifications(client.state()).map(({ id }) => id);

    /** Requests the list. The server builds it at once, but the reply arrives only when the returned function is called. */
    async function delayListReply(client: Client) {
      const { notifications } = control().marketplace;
      // The spy still calls the real method. It only reveals the moment at which the server reads
      // its notifications.
      const read = jest.spyOn(notifications, 'where');
      // Delays a single request, so a load that is sent later can overtake it.
      const release = control().fail({ path, effect: 'late', delay: 60_000, times: 1 });
      client.store.dispatch(load);
      // Waits until the server has built the list. From then on the delayed reply is a snapshot,
      // and later changes on the server can't get into it.
      while (read.mock.calls.length === 0) await new Promise(setImmediate);
      return () => {
        release();
        return client.settled();
      };
    }

    test('does not come back once it is acknowledged', async () => {
      pair.make.notification(pair.owner, 'system-tncupdate');
      const client = await signedIn('owner');
      const [id = ''] = listed(client);
      const deliverReply = await delayListReply(client);
      // Happens after the snapshot, so the delayed reply still contains the acknowledged
      // notification and could bring it back.
      await client.request(api.notifications.acknowledgeNotification({ data: { id } }));
      await deliverReply();
      expect(listed(client)).not.toContain(id);
    });

    test('stays if a later load has added it', async () => {
      const client = await signedIn('owner');
      const deliverReply = await delayListReply(client);
      // This is the opposite case: the snapshot is older than the notification, so the delayed
      // reply lacks it and could remove what the later load has added.
      pair.make.notification(pair.owner, 'system-tncupdate');
      await client.request(load);
      const latest = listed(client);
      await deliverReply();
      // The length guards against two empty lists, which would also be equal.
      expect([latest.length, listed(client)]).toEqual([1, latest]);
    });
  });

  test('about a paused sit stays and opens nothing, because it has no custom keys', async () => {
    const { client, isRead } = await press('assignment-auto-paused');
    // Unread on the server means that the notification wasn't acknowledged, which is why its row
    // can stay.
    expect([isRead, client.stack()]).toEqual([false, ['Dashboard']]);
  });
});

describe('a reminder', () => {
  // Custom keys name a day in words, with the month written out, unlike the `startDate` of a body.
  const written = (day: string) => format(parseDate(day), 'd MMMM yyyy');

  test('finds its sit by the date in the custom keys, unless its payload has a type', async () => {
    const client = await signedIn('sitter');
    const customKeys = { type: 'feedback-reminder', key1: written(pair.past.startDate) };
    // Both places name a reminder, but the payload's type takes precedence and so does its body.
    // No sit began on that body's date, so the first scene stays.
    await receive(client, {
      customKeys,
      payload: { type: 'feedback-reminder', body: { startDate: '2001-01-01' } },
    });
    expect(client.scene()).toBe('SitterSearchListings');
    await receive(client, { customKeys });
    expect([client.scene(), client.params().assignmentId]).toEqual(['ProvideFeedbackRating', pair.past.id]);
  });

  test.each([
    ['owner', 'review-reminder', 'OwnerAssignmentReview'],
    ['sitter', 'feedback-reminder', 'SitterAssignmentFeedback'],
  ] as const)('opens for the %s the text that already exists', async (side, type, scene) => {
    const client = await signedIn(side);
    await client.perform(app[side].loadRecentPastAssignments());
    // Written after the past sits were loaded, so the store doesn't know of it. The scene for the
    // existing text opens all the same, not the one for a new rating.
    control().make[side === 'owner' ? 'review' : 'feedback'](pair.past);
    const body = { startDate: pair.past.startDate };
    await receive(client, { payload: { type, body } });
    expect([client.scene(), client.params().assignmentId]).toEqual([scene, pair.past.id]);
  });

  test.each([
    ['owner', 'review-reminder', 'ProvideReviewRating'],
    ['sitter', 'feedback-reminder', 'ProvideFeedbackRating'],
  ] as const)(
    'finds for the %s a sit that has ended since the past sits were loaded, though the page on top reloads them too',
    async (side, type, scene) => {
      const client = await signedIn(side);
      // Acts as a page on top that loads the past sits too. The reminder still has to find its sit
      // when both ask for the same load.
      mountedLoads.add({ getLoads: () => [api[side].loadPastAssignments()] });
      await client.perform(app[side].loadRecentPastAssignments());
      // The sit is created after the past sits were loaded, so the stored list lacks it and has to
      // be loaded again.
      const { id, startDate } = pair.make.sit(pair.home, { from: -9, to: -1, sitter: pair.sitter });
      await receive(client, { payload: { type, body: { startDate } } });
      expect([client.scene(), client.params().assignmentId]).toEqual([scene, id]);
    },
  );

  test('opens nothing if two sits began on the day that it names', async () => {
    // Starts on the same day as `pair.past`, so the day in the custom keys fits two sits and can't
    // decide between them.
    pair.make.sit(pair.make.listing(pair.owner), { from: -20, to: -18, sitter: pair.sitter });
    const client = await signedIn('owner');
    await receive(client, { customKeys: { type: 'review-reminder', key1: written(pair.past.startDate) } });
    expect([client.stack(), client.events()]).toEqual([
      ['Dashboard'],
      expect.not.arrayContaining(['Notification Pressed']),
    ]);
  });

  test('to add dates lets an owner of several homes choose, unless it names one', async () => {
    // A second home makes the choice necessary. Without an id in the push, the selection opens
    // first and leads on to `DatesNew`; with one, `DatesNew` opens directly.
    const second = pair.make.listing(pair.owner);
    const client = await signedIn('owner');
    await receive(client, { payload: { type: 'owner-add-dates' } });
    expect([client.scene(), client.params()]).toMatchObject([
      'OwnerListingSelect',
      { listingId: pair.home.id, nextScene: 'DatesNew' },
    ]);
    await receive(client, { payload: { type: 'owner-add-dates', body: { listingId: second.id } } });
    expect([client.scene(), client.params().listingId]).toEqual(['DatesNew', second.id]);
  });
});

describe('a search', () => {
  const savedSearchNews = (id: string, count = 3) => ({
    payload: { type: 'savedsearch-newresults', body: { id, count } },
  });
  const countOf = (client: Client, id: string) =>
    selectors.app.getSavedSearchNewResultsCount(client.state(), id);

  test('that was saved gets its count of new results in the foreground, and opens its results at each press', async () => {
    const filters = {
      geoHierarchy: { countrySlug: 'united-kingdom' },
      published: { after: '2020-01-01' },
      assignments: { dateTo: '2020-02-01' },
    };
    const { id } = pair.make.savedSearch(pair.sitter, 'At home', filters);
    const client = await signedIn('sitter');
    await receive(client, { ...savedSearchNews(id), state: 'foreground' });
    // Sends an object in place of the count. `JSON.parse` returns `any`, so this passes the type
    // check. The count of 3 from the push before has to survive it.
    await receive(client, { ...savedSearchNews(id, JSON.parse('{}')), state: 'foreground' });
    expect(countOf(client, id)).toBe(3);

    // The second press finds the results already on top and must leave the stack as it is.
    for (const _press of ['first', 'while they are on top']) {
      await receive(client, savedSearchNews(id));
      expect(client.stack()).toEqual(['Search', 'SearchListings']);
    }
    expect(getActiveFlowRoot(client.state().navigation).flowRootScene.params.focusedTab).toBe('saved');
    // Opening the results resets the count, which was 3 after the pushes in the foreground.
    expect(countOf(client, id)).toBe(0);
    const { geoHierarchy, published, assignments } = selectors.getSearchListingsFilters(
      client.state(),
      'savedSearch',
    );
    // The place is kept, but `published` and the end date, which is in the past, are left out of
    // the search that runs.
    expect([geoHierarchy, published, assignments]).toEqual([filters.geoHierarchy, undefined, {}]);

    // Saved on another device.
    const { id: everywhere } = pair.make.savedSearch(pair.sitter, 'Anywhere', {});
    // The store doesn't know this search, so it has to be loaded first. Its empty filters must
    // also clear the country of the search before it.
    await receive(client, savedSearchNews(everywhere));
    expect(selectors.getSearchListingsFilters(client.state(), 'savedSearch').geoHierarchy).toBeUndefined();
  });

  test('that was saved and can’t be loaded opens the list of saved searches', async () => {
    const { id } = pair.make.savedSearch(pair.sitter, 'Anywhere', {});
    const client = await signedIn('sitter');
    control().fail({ path: '/api/v3/*saved*', effect: 'fail' });
    await receive(client, savedSearchNews(id));
    // The failed load still leads to a scene, and the task reaches its end once instead of
    // breaking off.
    expect([client.stack(), client.dispatched(DONE).length]).toEqual([['Search'], 1]);
  });

  test('from a marketing push takes its group or its dates from the custom keys', async () => {
    const client = await signedIn('sitter');
    // `key1` names the group, and its results are stored under the same name.
    await receive(client, { customKeys: { type: 'todays-top-sits', key1: 'city' } });
    expect(selectors.getSearchListings(client.state(), 'city')).toMatchObject([{ id: pair.home.id }]);

    const [dateFrom, dateTo] = [pair.sit.startDate, pair.sit.endDate];
    await receive(client, { customKeys: { type: 'sit-search-date-range', key1: dateFrom, key2: dateTo } });
    // `toEqual` allows no further defined parameters, so the dates aren't among them: they are
    // checked in the stored filters below.
    expect(client.params()).toEqual({
      searchType: 'notificationFilters',
      forcedUpdate: true,
      transition: 'fadeSlide',
    });
    const { assignments, pets } = selectors.getSearchListingsFilters(client.state(), 'notificationFilters');
    expect(assignments).toEqual({ reviewing: false, confirmed: false, dateFrom, dateTo });
    expect(pets?.filter(({ exclude }) => !exclude)).toHaveLength(9);
  });

  test.each([
    { payload: { type: 'new-sits-today' } },
    { customKeys: { type: 'todays-top-sits', key1: 'listingsRecommendations' } },
  ])('that is already open runs again for today’s best sits: %j', async (push) => {
    const client = await signedIn('sitter');
    await receive(client, push);
    // Opens and closes another page, so that `Search` has to be recognised as the scene on top
    // again.
    client.store.dispatch(app.navigation.modalNavigate({ scene: 'Notifications' }));
    client.store.dispatch(app.navigation.back());
    const key = keyOnTop(client);
    await receive(client, push);
    expect([client.scene(), keyOnTop(client)]).toEqual(['Search', key]);
    // Counts over both presses, so just one of them asked for a search through this action. The
    // unchanged key shows that the second press used the open scene.
    expect(client.dispatched(app.search.searchListings)).toHaveLength(1);
  });

  test.each(['listingsRecommendations', 'housesitsByPet', 'newerThanThisApp', undefined])(
    'for the group %s, which can’t be searched, opens the main search',
    async (key1) => {
      const client = await signedIn('sitter');
      await receive(client, { customKeys: { type: 'todays-top-sits', key1 } });
      // Known groups that can't be searched, an unknown group and a missing one all end in the
      // same place, on the tab with listings.
      expect([client.scene(), client.params().focusedTab]).toEqual(['Search', 'listings']);
    },
  );

  test('for other dates opens new results, no longer limited to an area of the map', async () => {
    const client = await signedIn('sitter');
    const searchType = 'notificationFilters';
    const dates = (key1: string, key2: string) => ({
      customKeys: { type: 'sit-search-date-range', key1, key2 },
    });
    await receive(client, dates('2090-01-01', '2090-01-09'));
    const key = keyOnTop(client);
    const geoBounds = { north: 52, south: 51, east: 0.5, west: -0.5 };
    client.store.dispatch(app.navigation.modal({ scene: 'SearchMap', params: { searchType } }));
    // Moving the map limits the same filters that the push uses. The limit must not carry over to
    // the results for other dates.
    client.store.dispatch(
      app.search.updateSearchListingFiltersGeoBounds({ data: { searchType, geoBounds } }),
    );
    await client.settled();

    await receive(client, dates('2090-02-01', '2090-02-09'));
    // The map is gone, and the new results replace the old ones instead of lying on top of them.
    // The new key shows that they were opened afresh.
    expect(client.stack()).toEqual(['SitterSearchListings', 'SearchListings']);
    expect(keyOnTop(client)).not.toBe(key);
    const stored = selectors.getSearchListingsFilters(client.state(), searchType);
    expect([stored.assignments?.dateFrom, stored.geoBounds]).toEqual(['2090-02-01', undefined]);
  });

  test('of the favourites shows only those with open dates', async () => {
    // Any listing but the pair's own will do, provided that it has no open dates.
    const [withoutDates] = control().marketplace.listings.where(({ id }) => id !== pair.home.id);
    // Set before the sign-in. Both listings are favourites, so the single result shows that the
    // filter works.
    pair.sitter.favourites.sitter = [pair.home.id, withoutDates.id];
    const client = await signedIn('sitter');
    await receive(client, { payload: { type: 'favourite-opendates' } });
    expect(selectors.getSearchListingsFavourites(client.state())).toMatchObject([{ id: pair.home.id }]);
  });
});

describe('the notification that launched the app', () => {
  test.each(['launch options', 'data of `init`'])(
    'opens on top of the member’s first scene, if it comes from the %s',
    async (source) => {
      // This client just leaves a session behind. The next one starts with the member already
      // signed in, as after a relaunch.
      await signedIn('owner');
      const push = { ...sitterWrites(), state: 'background' };
      const client = await start();
      // Set before `open`, during which the app picks up the notification that launched it.
      if (source === 'launch options') AppConfig.launchOptions = push;
      await client.open(source === 'launch options' ? {} : push);
      expect([client.flow(), client.stack()]).toEqual([
        'AppOwnerCombinedRoot',
        ['Dashboard', 'Conversation'],
      ]);
      // Each source has to lead to a single run of the notification's task.
      expect(client.dispatched(DONE)).toHaveLength(1);
    },
  );

  test('opens only after the agreements, and a later push doesn’t open before them either', async () => {
    pair.make.owner({ name: 'Agnes Holm', email: 'agreements@example.com', hasAgreed: false });
    await signedIn('agreements');
    const client = await start();
    AppConfig.launchOptions = { payload: { type: 'new-sits-today' } };
    await client.open();
    // Arrives while the agreements are on screen. Neither this push nor the one from the launch
    // may cover them.
    await receive(client, { payload: { type: 'favourite-opendates' } });
    expect([client.flow(), client.scene()]).toEqual(['PoliciesAgreementRoot', 'PoliciesAgreements']);

    // Runs the start again, which is where a waiting notification gets its turn. A single scene in
    // the stack shows that the two notifications didn't both open one.
    await client.perform(app.startFlow());
    await client.settled();
    expect(client.stack()).toEqual(['Search']);
  });
});
