/*
 * Runs a table of push notification types through the app against a simulated marketplace and
 * checks what loads and which scene opens. `ROWS` states, per group of types, what causes the push
 * and what should follow; `CASES` gives every type its own test. `pushed` signs the recipient in,
 * causes the push and captures it, and the `receive` it returns delivers that push as often as a
 * test needs, in whichever app state it names. The later tests skip the marketplace's push and
 * hand the app made-up data, to cover unusual ids and bodies.
 */
import { notifyAboutSit } from '../../../../sandbox/marketplace/conversations';
import type { Push } from '../../../../sandbox/server/control';
import type { Step } from '../../../../sandbox/worlds/history';
import { actions, settings } from '../../../actions/actions';
import type { SceneName } from '../../../model/navigation/scenes';
import { NOTIFICATIONS_SCENE_STATE } from '../../../model/notifications';
import type { Side } from '../../../model/records/common';
import { clientsForTests } from '../../../testing/client';
import { type PreparedPair, preparePair } from '../../../testing/marketplace';
import { HANDLED_TYPES } from './notificationTypes';

const { start, control } = clientsForTests('quiet');
const { app, api } = actions;

/**
 * One expected behaviour, shared by all of its `types`. A row without `does` or `thenLoads`
 * expects none of the watched actions at that stage, because the tests default both to an empty
 * list.
 */
interface Row {
  types: readonly string[];
  /**
   * The recipient. This side is signed in, and the other side of the pair counts as the contact.
   */
  to: Side;
  /** Makes the marketplace send the push. */
  cause: (pair: PreparedPair, type: string) => unknown;
  opens: SceneName;
  /**
   * A function, because the ids exist only once a pair has been prepared. The result is spread
   * over `{ transition: 'fadeSlide' }`, so a row that expects another transition returns its own.
   */
  params: (pair: PreparedPair) => object;
  /** The watched actions that the app dispatches, in this order, both in the foreground and when pressed. */
  does?: readonly ((payload: never) => { type: string })[];
  /** The loads that follow `does` if the notification is pressed, before the scene opens. */
  thenLoads?: Row['does'];
  /**
   * If set, the foreground delivery must dispatch exactly one unarchive success, for the other
   * member of the pair. If not, it must dispatch none.
   */
  unarchives?: boolean;
}

/**
 * `contactType` is the side that the recipient talks to, so it is the opposite of the row's `to`.
 */
const conversation = (contactType: Side) => (pair: PreparedPair) => ({
  contactType,
  ownerId: pair.owner.id,
  sitterId: pair.sitter.id,
  profileId: pair.profile.id,
  listingId: pair.home.id,
  forceReload: true,
});
const toOwner = {
  to: 'owner',
  opens: 'Conversation',
  params: conversation('sitter'),
  unarchives: true,
} as const;
const toSitter = {
  to: 'sitter',
  opens: 'Conversation',
  params: conversation('owner'),
  unarchives: true,
} as const;
/**
 * `openSit` and `pastSit` differ only in the sit they name; both belong to the pair's one home. A
 * row must use the one that its `cause` is about.
 */
const openSit = ({ sit, home }: PreparedPair) => ({ assignmentId: sit.id, listingId: home.id });
const pastSit = ({ past, home }: PreparedPair) => ({ assignmentId: past.id, listingId: home.id });

/**
 * The row fixes the author and the type picks the attachment, so one row covers all three message
 * types.
 */
const writes =
  (by: Side) =>
  ({ make, owner, sitter, home }: PreparedPair, type: string) => {
    const [picture] = home.photos;
    // The lookup gives undefined for a plain 'message', and spreading undefined adds nothing, so
    // that message has only its text. The video case reuses the picture, so no separate video is
    // needed.
    const attached = { 'message-photo': { photo: picture }, 'message-video': { video: picture } }[type];
    make.message(owner, sitter, { by, body: 'Hello', ...attached });
  };
/**
 * The notification type doubles as the step in the application's history. For example,
 * 'invitation-declined' makes an invited application with that one step, while
 * 'application-declined' makes one that isn't invited.
 */
const decides = ({ make, sit, sitter }: PreparedPair, type: string) => {
  make.application(sit, sitter, { isInvited: type.startsWith('invitation'), history: [type as Step] });
};
/**
 * `by` is the side that acts, not the one that is notified.
 */
const aboutPastSit =
  (by: Side) =>
  ({ past }: PreparedPair, type: string) =>
    notifyAboutSit(control().marketplace, past, by, type);
const reminds = (side: Side) => (pair: PreparedPair, type: string) => {
  const [about] = control().marketplace.applicationsFor(pair.past.id);
  pair.make.notification(pair[side], type, { about });
};
/**
 * `body` is a function for the same reason as `params`: it may need ids or dates of the pair.
 * Without it, the notification is made with an undefined body.
 */
const announces =
  (side: Side, body?: (pair: PreparedPair) => Record<string, unknown>) =>
  (pair: PreparedPair, type: string) =>
    pair.make.notification(pair[side], type, { body: body?.(pair) });

/**
 * The defaults suit a push about the past sit, caused by the other side. Rows that differ spread
 * the result and must put their own properties after the spread, as the later ones win.
 */
const sitPage = (to: Side, opens: SceneName, ...types: string[]): Row => ({
  types,
  to,
  cause: aboutPastSit(to === 'owner' ? 'sitter' : 'owner'),
  opens,
  params: pastSit,
  does: [api[to].loadAssignment],
});

const MESSAGES = ['message', 'message-photo', 'message-video'];
/**
 * The order matters, since the tests compare the dispatched types as a list.
 */
const forOwner = [
  app.owner.newSitterMessage,
  app.owner.newAssignmentNotification,
  app.owner.loadApplication,
  api.owner.loadAssignment,
];

/**
 * An action listed in any row's `does` becomes watched for every row. Adding one here can
 * therefore make other rows fail if their types dispatch it too.
 */
const ROWS: Row[] = [
  {
    ...toOwner,
    types: MESSAGES,
    cause: writes('sitter'),
    does: [api.messages.load, app.owner.newSitterMessage],
  },
  {
    ...toSitter,
    types: MESSAGES,
    cause: writes('owner'),
    does: [api.messages.load, app.sitter.newOwnerMessage],
  },
  {
    ...toSitter,
    types: ['assignment-invitation'],
    cause: ({ make, sit, sitter }) => make.invitation(sit, sitter),
    does: [app.sitter.loadApplication, api.sitter.loadAssignment],
  },
  {
    ...toSitter,
    types: [
      'assignment-datechange',
      'assignment-datedeleted',
      'assignment-deleted',
      'application-declined',
      'application-confirmed',
      'invitation-cancelled',
    ],
    cause: decides,
    does: [app.sitter.loadApplication],
  },
  {
    ...toSitter,
    types: ['assignment-unconfirmed'],
    cause: decides,
    does: [app.sitter.unconfirmApplication, api.sitter.loadAssignment, app.sitter.loadApplication],
  },
  {
    ...toOwner,
    types: ['assignment-application'],
    cause: ({ make, sit, sitter }) => make.application(sit, sitter),
    does: forOwner,
  },
  {
    ...toOwner,
    types: [
      'datechange-declined',
      'datechange-accepted',
      'application-cancelled',
      'invitation-declined',
      'invitation-acknowledged',
      'sitconfirmation-declined',
    ],
    cause: decides,
    does: forOwner,
  },
  {
    ...toOwner,
    types: ['assignment-confirmed'],
    cause: decides,
    opens: 'OwnerAssignment',
    params: openSit,
    does: forOwner,
  },
  {
    ...sitPage('owner', 'OwnerAssignment', 'assignment-finished'),
    cause: decides,
    params: openSit,
    does: [app.owner.newAssignmentNotification, api.owner.loadAssignment],
  },
  {
    ...sitPage('sitter', 'SitterWelcomeGuide', 'welcomeguide-received'),
    cause(pair, type) {
      // The guide is set before the push is caused, so it is already there when the app loads it.
      pair.past.guide = { shared: true, requested: false, publishedAt: control().clock.ago(0) };
      aboutPastSit('owner')(pair, type);
    },
    does: [api.sitter.loadAssignment, api.sitter.loadAssignmentWelcomeGuide],
    params: (pair) => ({ ...pastSit(pair), ownerId: pair.owner.id }),
  },
  sitPage('sitter', 'SitterAssignmentFeedback', 'feedback-response'),
  sitPage('sitter', 'SitterAssignment', 'feedbackrequest-received'),
  sitPage('sitter', 'SitterAssignmentReview', 'review-received'),
  sitPage('owner', 'OwnerAssignment', 'welcomeguide-requested', 'reviewrequest-received'),
  sitPage('owner', 'OwnerAssignmentFeedback', 'feedback-received'),
  sitPage('owner', 'OwnerAssignmentReview', 'review-response'),
  {
    types: ['feedback-reminder'],
    to: 'sitter',
    cause: reminds('sitter'),
    opens: 'ProvideFeedbackRating',
    params: pastSit,
    does: [app.sitter.loadRecentPastAssignments],
    thenLoads: [api.sitter.loadAssignment],
  },
  {
    types: ['review-reminder'],
    to: 'owner',
    cause: reminds('owner'),
    opens: 'ProvideReviewRating',
    params: (pair) => ({ ...pastSit(pair), profileId: pair.profile.id }),
    does: [app.owner.loadRecentPastAssignments],
    thenLoads: [api.owner.loadAssignment],
  },
  {
    types: ['owner-add-dates'],
    to: 'owner',
    cause: announces('owner'),
    opens: 'DatesNew',
    params: ({ home }) => ({ listingId: home.id }),
  },
  {
    types: ['assignment-auto-paused'],
    to: 'owner',
    // This push is sent directly, with its type and ids in the custom keys: `key1` is the sit and
    // `key2` the home. That is why `pushed` looks for the type in two places.
    cause: ({ owner, sit, home }, type) =>
      control().sendPush(owner.settings.email, { customKeys: { type, key1: sit.id, key2: home.id } }),
    opens: 'AssignmentConversation',
    params: openSit,
    does: [api.owner.loadAssignment],
  },
  {
    types: ['favourite-newdates'],
    to: 'sitter',
    cause: ({ make, sitter, home }, type) => make.notification(sitter, type, { about: home }),
    opens: 'SitterOwnerListing',
    params: ({ home }) => ({ id: home.id }),
    does: [api.search.loadListing],
  },
  {
    types: ['favourite-opendates'],
    to: 'sitter',
    cause: announces('sitter'),
    opens: 'Favourites',
    params: () => ({ skipLoad: true }),
  },
  {
    types: ['new-sits-today'],
    to: 'sitter',
    cause: announces('sitter'),
    opens: 'Search',
    // Replaces the default 'fadeSlide' transition in the comparison.
    params: () => ({ focusedTab: 'listings', transition: 'reset' }),
  },
  {
    types: ['new-recommendations', 'recommended-sits', 'owner-reach-out'],
    to: 'owner',
    cause: announces('owner'),
    opens: 'Search',
    params: () => ({ transition: 'reset' }),
  },
  {
    types: ['todays-top-sits'],
    to: 'sitter',
    cause: announces('sitter', () => ({ type: 'beach' })),
    opens: 'SearchListings',
    // The `type` in the body is the kind of search, here 'beach', and comes back as `searchType`.
    // It is separate from the notification's own type.
    params: () => ({ searchType: 'beach', skipLoad: true }),
  },
  {
    types: ['sit-search-date-range'],
    to: 'sitter',
    cause: announces('sitter', ({ sit }) => ({ dateFrom: sit.startDate, dateTo: sit.endDate })),
    opens: 'SearchListings',
    params: () => ({ searchType: 'notificationFilters', forcedUpdate: true }),
  },
  {
    types: ['savedsearch-newresults'],
    to: 'sitter',
    cause: announces('sitter', ({ make, sitter }) => ({
      id: make.savedSearch(sitter, 'Cats', {}).id,
      count: 2,
    })),
    opens: 'SearchListings',
    // The expected title is the name under which the search was saved, though the body passed
    // above holds only its id and a count.
    params: () => ({ searchType: 'savedSearch', title: 'Cats', forcedUpdate: true }),
  },
];

/**
 * A type that occurs in two rows gets two cases. The three message types, for instance, make six:
 * three for each side.
 */
const CASES = ROWS.flatMap((row) => row.types.map((type) => ({ ...row, type })));
/**
 * Calls the action creator with an empty payload just to read its type, so a creator used in a row
 * must not fail on missing fields.
 */
const typeOf = (create: (payload: never) => { type: string }) => create({} as never).type;
/**
 * Only `does` is collected. An action in `thenLoads` must also be in some row's `does`, or
 * `receive` filters it out and the comparison fails.
 */
const WATCHED = new Set(ROWS.flatMap(({ does = [] }) => does.map(typeOf)));

// The sets must match both ways, so this also fails for a row whose type is no longer handled.
test('every notification type that the app handles has a row here', () => {
  expect(new Set(CASES.map(({ type }) => type))).toEqual(new Set(HANDLED_TYPES));
});

async function pushed({ type, to, cause }: (typeof CASES)[number]) {
  const pair = preparePair(control());
  const client = await start();
  await client.signIn(pair[to].settings.email);
  // Keeps the latest push to the recipient. If none arrives, it stays empty and the type check
  // below fails.
  let last: Push = {};
  const stop = control().onPush(pair[to].id, (push) => {
    last = push;
  });
  cause(pair, type);
  // Listening ends as soon as `cause` returns, so the push has to be sent synchronously, and later
  // ones can't replace it.
  stop();
  expect(last.payload?.type ?? last.customKeys?.type).toBe(type);

  /** Delivers the push to the app, and returns the types of the watched actions that follow. */
  async function receive(state: string) {
    // `seen` keeps growing over the client's life, so only the actions after this point belong to
    // this delivery.
    const before = client.seen.length;
    client.store.dispatch(app.notifications.handlePushNotification({ data: { ...last, state } }));
    await client.settled();
    return client.seen
      .slice(before)
      .map((action) => action.type)
      .filter((seen) => WATCHED.has(seen));
  }
  return { pair, client, receive };
}

test.each(CASES)(
  '$type for the $to only loads in the foreground, and opens $opens when pressed',
  async (row) => {
    const { to, opens, params, does = [], thenLoads = [], unarchives } = row;
    const { pair, client, receive } = await pushed(row);
    const { navigation } = client.state();

    expect(await receive('foreground')).toEqual(does.map(typeOf));
    // `toBe` compares identity: a foreground push must leave the navigation state untouched, not
    // merely equal.
    expect(client.state().navigation).toBe(navigation);
    expect(client.events()).not.toContain('Notification Pressed');
    const contactId = pair[to === 'owner' ? 'sitter' : 'owner'].id;
    expect(client.dispatched({ type: settings[to].unArchiveConversations.SUCCESS })).toMatchObject(
      unarchives ? [{ requestData: { contactId } }] : [],
    );

    // The same push is delivered a second time, and the loads in `does` must run again although
    // they ran a moment ago.
    expect(await receive('background')).toEqual([...does, ...thenLoads].map(typeOf));
    expect([client.scene(), client.params()]).toEqual([opens, { transition: 'fadeSlide', ...params(pair) }]);
    expect(client.events()).toContain('Notification Pressed');

    // Pressing the notification once more while its scene is on top must not stack a second copy.
    const stack = client.stack();
    await receive('background');
    expect(client.stack()).toEqual(stack);

    // The id alone doesn't show whether it is an application or an invitation, so one of the two requests may get a 404.
    const failed = control()
      .requests.entries()
      .filter(({ status, path }) => status !== 200 && !/\/applications\/\d+\/$/.test(path));
    expect(failed).toEqual([]);
  },
);

test.each(CASES)('$type for the $to loads behind an agreement page and leaves it on top', async (row) => {
  const { client, receive } = await pushed(row);
  client.store.dispatch(app.navigation.modalFade({ scene: 'CodeOfConduct' }));
  const { navigation } = client.state();
  // `thenLoads` is left out here: those loads lead up to opening the scene, which doesn't happen
  // behind the agreement page.
  expect(await receive('background')).toEqual((row.does ?? []).map(typeOf));
  expect(client.state().navigation).toBe(navigation);
});

// In the second case neither place is complete: the home is named only at the top level and the
// sit's id only in `application`. The app has to combine the two, and skip the null and undefined
// values.
test.each([
  ['in `application`', (sit: object) => ({ application: sit })],
  [
    'in `application`, but not its home,',
    (sit: object) => ({ ...sit, assignmentId: undefined, application: { ...sit, listingId: null } }),
  ],
])('a notification that names the sit %s opens it', async (_where, createBody) => {
  const { past, home, sitter } = preparePair(control());
  const client = await start();
  await client.signIn(sitter.settings.email);
  const sit = { assignmentId: past.id, listingId: home.id };
  const data = { type: 'review-received', body: createBody(sit), state: 'background' };
  await client.perform(app.notifications.notificationReceived({ data }));
  expect([client.scene(), client.params()]).toMatchObject(['SitterAssignmentReview', sit]);
});

test('ids such as "__proto__", which are properties of every object, change no stored record', async () => {
  const client = await start();
  await client.signIn('combined@example.com');
  const stored = () => JSON.stringify(client.state().api.owner.assignments);
  const before = stored();
  for (const id of ['__proto__', 'constructor']) {
    // Puts the same id in every field, at the top level and in both nested shapes, so whichever
    // one a step reads gets it.
    const ids = { id, assignmentId: id, listingId: id, ownerId: id, sitterId: id, profileId: id };
    const body = { ...ids, application: ids, applications: [ids] };
    for (const type of HANDLED_TYPES) {
      // With this state the notification counts as the member's own. Otherwise the owner and
      // sitter ids, which aren't the member's, would make it look like another member's, and its
      // steps would be skipped.
      const data = { type, body, userId: id, state: NOTIFICATIONS_SCENE_STATE };
      await client.perform(app.notifications.notificationReceived({ data }));
    }
  }
  await client.settled();
  expect(stored()).toBe(before);
});

test('a notification with a missing or broken body skips its steps and is still tracked as pressed', async () => {
  const client = await start();
  await client.signIn('combined@example.com');
  // `application` is null and `applications` is a string instead of a list. The loop below also
  // tries no body at all and a list that holds null.
  const broken = { application: null, applications: 'none' } as object;
  // The last three have no row in the table. 'constructor' is also a property of every plain
  // object, so a bare lookup by type would find something for it.
  for (const type of [...HANDLED_TYPES, 'system-appupdate', 'constructor', undefined]) {
    if (type === 'assignment-auto-paused') continue;
    for (const body of [undefined, broken, { applications: [null] } as object]) {
      // The client is shared by all the rounds, so each looks only at the events added since this
      // count.
      const pressed = client.events().length;
      await client.perform(app.notifications.notificationReceived({ data: { type, body } }));
      // A task that throws gets a DONE too, but no event.
      expect([type, client.events().slice(pressed)]).toEqual([
        type,
        expect.arrayContaining(['Notification Pressed']),
      ]);
    }
  }
  await client.settled();
  expect(
    control()
      .requests.entries()
      .filter(({ status }) => status !== 200),
  ).toEqual([]);
});

test.each([
  ['owner', 'sitter'],
  ['sitter', 'owner'],
] as const)(
  'a pressed message for the %s opens its conversation even if it names only the %s',
  async (to, sentBy) => {
    const pair = preparePair(control());
    const client = await start();
    await client.signIn(pair[to].settings.email);
    // The recipient's own id is missing from the body. Such a push counts as the member's own, so
    // it must still open the conversation with the sender.
    const contact = { [`${sentBy}Id`]: pair[sentBy].id };
    const data = { type: 'message', body: { sentBy, ...contact } };
    await client.perform(app.notifications.notificationReceived({ data }));
    expect([client.scene(), client.params()]).toMatchObject(['Conversation', contact]);
  },
);
