/*
 * Puts each change in `settings` through the same tests: sent twice, rejected, left without a
 * reply, and answered after the member has moved on. The list comes from the settings themselves,
 * and the tables `preparations` and `senders` are compared with it, so a new row that needs an
 * entry fails until it has one. `begin` builds a world, lets `changeOf` prepare it, signs a client
 * in and notes the alerts so far. A test then plants a fault through `control()`, dispatches,
 * waits for `settled()` and looks at requests, alerts, pages or records. Faults must be planted
 * before the dispatch they are meant for.
 */
import { actions, settings } from '../../actions/actions';
import type { ApiAction, ApiActionSettings, AppAction } from '../../actions/actionTypes';
import { constructUrl } from '../../actions/requests/url';
import { signIns } from '../../actions/signIns';
import { ApiConfig } from '../../config/ApiConfig';
import type { Side } from '../../model/records/common';
import { files } from '../../platform/files';
import type { Client } from '../../testing/client';
import { marketplaceForTests, openPageGroup } from '../../testing/marketplace';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { app } = actions;

/**
 * A name such as `owner.createFavourite` is the key under which `preparations` and `senders` find
 * the row, so renaming a row in `settings` means renaming its entries there too. Loads and unused
 * rows are left out.
 */
const changes = Object.entries(settings).flatMap(([resource, rows]) =>
  Object.entries(rows as Record<string, ApiActionSettings>)
    .filter(([, { verb, isUnused }]) => verb !== 'GET' && !isUnused)
    .map(([name, row]) => ({ name: `${resource}.${name}`, resource, actionName: name, row })),
);
type Change = (typeof changes)[number];

// `senders` is a constant declared further down. That works because the body of a test runs after
// the whole module has been evaluated; the same holds for `datesOf` and `days` inside the
// preparations.
test('every change with `errorReplyShownBy` has its sender in this file', () => {
  const shownBySender = changes.filter(({ row }) => row.errorReplyShownBy).map(({ name }) => name);
  expect(Object.keys(senders).sort()).toEqual(shownBySender.sort());
});

type World = ReturnType<typeof createOwnerAndSitter>;

const partiesOf = ({ owner, sitter, profileId, home }: World) => ({
  ownerId: owner.id,
  sitterId: sitter.id,
  profileId,
  listingId: home.id,
});

/**
 * Changes the world as needed and returns the fields that differ from the default ids in
 * `changeOf`. A field returned as `undefined` removes its default.
 */
type Prepare = (world: World) => object;

/**
 * Returns the id of the new application as `id`, in place of the default `'1'`, because the
 * decisions on applications and invitations address the application and not the sit.
 */
const appliedWith =
  (given?: Parameters<World['make']['application']>[2]): Prepare =>
  ({ make, sit, sitter }) => ({ id: make.application(sit, sitter, given).id });
const applied = appliedWith();
const invited = appliedWith({ isInvited: true });
const chosen = appliedWith({ history: ['application-confirmed'] });
const datesChanged = appliedWith({ history: ['assignment-datechange'] });

const atSit: Prepare = ({ sit }) => ({ id: sit.id });
/**
 * Goes one step beyond `chosen`: the history also holds the sitter's confirmation. The id returned
 * is that of the sit, since the changes that use this work on the confirmed sit.
 */
const agreed: Prepare = ({ make, sit, sitter }) => {
  make.application(sit, sitter, { history: ['application-confirmed', 'assignment-confirmed'] });
  return { id: sit.id };
};
/**
 * The sit ended 13 days ago, and its id replaces that of the world's own sit. `write` adds a
 * review or feedback beforehand, for the changes that reply to one; `words` become part of the
 * data that is sent.
 */
const pastSit =
  (write?: 'review' | 'feedback', words?: object): Prepare =>
  ({ make, home, sitter }) => {
    const sit = make.sit(home, { from: -20, to: -13, sitter });
    if (write) make[write](sit);
    return { assignmentId: sit.id, ...words };
  };
const withConversation: Prepare = ({ make, owner, sitter }) => {
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  return { contactIds: undefined };
};
const archivedBy =
  (side: Side): Prepare =>
  (world) => {
    // The conversation has to exist before it can be archived, and it has to be archived before
    // the change under test can bring it back.
    withConversation(world);
    world.make.archive(world.owner, world.sitter, side);
    return {};
  };
/**
 * Runs the single preparation for its effect on the world only and drops what it returns. The
 * batch changes take a list, so `contactId` is blanked and `contactIds` names the other party: for
 * the owner's side that is the sitter.
 */
const severalOf =
  (prepare: Prepare, side: Side): Prepare =>
  (world) => {
    prepare(world);
    return { contactId: undefined, contactIds: [side === 'owner' ? world.sitter.id : world.owner.id] };
  };
const twoDates: Prepare = (world) => ({ assignmentId: datesOf(world, 2).map(Number), message: 'Hello' });
const scores = { organised: 5, reliable: 5, selfSufficient: 5, tidy: 4, petCare: 5 };

/**
 * Prepares a world in which the server can carry out the change, and returns the data to send, for each change with a
 * delivery check. The server stores some of these texts in another form, such as trimmed, and the check must recognise
 * them all the same.
 */
const preparations: Record<string, Prepare> = {
  'account.updateDetails': () => ({ referAFriendCode: 'ADA' }),
  'account.updateSettings': () => ({ lastName: 'Moor ', email: 'Ada.Moor@example.com' }),
  'account.createIncompleteMembershipPlan': () => ({ membershipPlanId: 13, currencyCode: 'GBP' }),
  'account.updateIncompleteMembershipPlan': () => ({ membershipPlanId: 13, promoCode: 'paws25' }),
  'account.updatePushNotificationSubscriptions': () => ({ messages: false }),
  'notifications.clearNotification': ({ make, owner }) => {
    make.notification(owner, 'system-appupdate');
    // The id is looked up in the test server's own records. The filter by member keeps
    // notifications of the sitter out.
    return { id: control().marketplace.notifications.where(({ memberId }) => memberId === owner.id)[0].id };
  },
  'owner.createWelcomeGuide': ({ home }) => {
    home.welcomeGuide = undefined;
    return {};
  },
  'owner.shareAssignmentWelcomeGuide': agreed,
  'owner.pauseOpenAssignment': atSit,
  'owner.resumeOpenAssignment': ({ sit }) => {
    sit.isReviewing = true;
    return { id: sit.id };
  },
  'owner.shortlistOpenAssignmentApplication': applied,
  'owner.unshortlistOpenAssignmentApplication': appliedWith({ isShortlisted: true }),
  'owner.confirmOpenAssignmentApplication': applied,
  'owner.unconfirmOpenAssignmentApplication': chosen,
  'owner.declineOpenAssignmentApplication': applied,
  'owner.createOpenAssignmentInvitation': () => ({ message: 'Hello' }),
  'owner.createBatchOpenAssignmentInvitation': twoDates,
  'owner.cancelOpenAssignmentInvitation': invited,
  'owner.createListingOpenAssignment': () => days(40, 45),
  'owner.updateListingOpenAssignment': ({ sit }) => ({ id: sit.id, ...days(11, 16) }),
  'owner.removeListingOpenAssignment': atSit,
  'owner.unconfirmConfirmedAssignment': agreed,
  'owner.updatePastAssignmentFeedback': pastSit('feedback', { reply: 'Thank you' }),
  'owner.createPastAssignmentFeedbackRequest': pastSit(),
  'owner.createPastAssignmentReview': pastSit(undefined, { description: 'Lovely & calm', ...scores }),
  'owner.createFavourite': ({ profileId }) => ({ id: profileId }),
  'owner.removeFavourite': ({ owner, profileId }) => {
    // The favourite is put in place first, because removing one that was never there would look
    // the same whether or not the request arrived.
    owner.favourites.owner.push(profileId);
    return { id: profileId };
  },
  'owner.archiveConversations': withConversation,
  'owner.batchArchiveConversations': severalOf(withConversation, 'owner'),
  'owner.unArchiveConversations': archivedBy('owner'),
  'owner.batchUnArchiveConversations': severalOf(archivedBy('owner'), 'owner'),
  'search.createListingsSavedSearch': () => ({
    name: 'Near Bath ',
    filters: { wifi: true, area: { km: 20 } },
  }),
  'search.deleteListingsSavedSearch': ({ owner }) => {
    owner.savedSearches.push({ id: 'bath', name: 'Near Bath', filters: {} });
    return { id: 'bath' };
  },
  'sitter.createApplication': () => ({ message: 'Hello' }),
  'sitter.createBatchApplications': twoDates,
  'sitter.confirmApplication': chosen,
  'sitter.cancelApplication': applied,
  'sitter.declineAssignmentDateChange': datesChanged,
  'sitter.confirmAssignmentDateChange': datesChanged,
  'sitter.declineSitConfirmation': chosen,
  'sitter.declineInvitation': invited,
  'sitter.confirmInvitation': invited,
  'sitter.requestAssignmentWelcomeGuide': agreed,
  'sitter.createPastAssignmentFeedback': pastSit(undefined, { description: 'Lovely & calm', recommended: 5 }),
  'sitter.createPastAssignmentReviewRequest': pastSit(),
  'sitter.updatePastAssignmentReview': pastSit('review', { reply: 'Thank you' }),
  'sitter.createFavourite': ({ home }) => ({ id: home.id }),
  'sitter.removeFavourite': ({ sitter, home }) => {
    sitter.favourites.sitter.push(home.id);
    return { id: home.id };
  },
  'sitter.archiveConversations': withConversation,
  'sitter.batchArchiveConversations': severalOf(withConversation, 'sitter'),
  'sitter.unArchiveConversations': archivedBy('sitter'),
  'sitter.batchUnArchiveConversations': severalOf(archivedBy('sitter'), 'sitter'),
};

/**
 * Offsets are counted on the test server's clock, so the scenes don't depend on the day on which
 * the tests run.
 */
const days = (from: number, to: number) => ({
  startDate: control().clock.day(from),
  endDate: control().clock.day(to),
});

/** The change as a scene sends it, with all ids that its URL needs in `data`. */
function changeOf({ name, resource, actionName }: Change, world: World): ApiAction {
  const { sit, home, owner, sitter, profileId } = world;
  const contactId = resource === 'sitter' ? owner.id : sitter.id;
  // Account changes get no ids: the expression is then `false`, and spreading `false` adds
  // nothing.
  const ids = resource !== 'account' && {
    id: '1',
    assignmentId: sit.id,
    listingId: home.id,
    contactId,
    profileId,
  };
  const rows = actions.api[resource as keyof typeof actions.api] as unknown as Record<
    string,
    (payload: { data: object; ownerId: string }) => ApiAction
  >;
  // The preparation comes last so that its fields win over the default ids. It also alters the
  // world at this moment, which is why `begin` calls `changeOf` before it signs the client in.
  const data = { ...ids, ...preparations[name]?.(world) };
  return rows[actionName]({ data, ownerId: owner.id });
}

/**
 * Cuts the site's address off, because the test server records and matches bare paths. Without a
 * configured address the replacement changes nothing.
 */
const address = (row: ApiActionSettings, action: ApiAction) =>
  constructUrl(row, action).replace(ApiConfig.siteUrl ?? '', '');

const requestsTo = (method: string, path: string) =>
  control()
    .requests.entries()
    .filter((entry) => entry.method === method && entry.path === path).length;

/** Counts toasts, popups, and the errors that the shell shows. */
const countAlerts = (client: Client) =>
  client.toasts().length + client.popups().length + client.state().app.app.error.count;

/**
 * Only the `sitter` rows are sent by the sitter. Those of other resources, such as `account` and
 * `search`, are sent by the owner.
 */
const sideOf = ({ resource }: Change) => (resource === 'sitter' ? 'sitter' : 'owner');

async function begin(change: Change) {
  const world = createOwnerAndSitter();
  const action = changeOf(change, world);
  const client = await world.signIn(sideOf(change));
  const path = address(change.row, action);
  // Counted after signing in, so that alerts from the preparation or the sign-in don't count as
  // the change's own. The returned function compares afresh at each call.
  const before = countAlerts(client);
  return { world, client, action, path, countNewAlerts: () => countAlerts(client) - before };
}

describe.each(changes.map((change) => [change.name, change] as const))('%s', (_name, change) => {
  const { verb, silentBecause, errorReplyShownBy, mayRepeatBecause } = change.row;

  test('is sent once while it is in flight, and its error reply is shown once', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    control().fail({ method: verb, path, effect: 'refuse', status: 400 });
    client.store.dispatch(action);
    // A copy, not the same object, so a repeat has to be recognised by its content. Both are
    // dispatched before a reply can be handled; a row with `mayRepeatBecause` is expected to go
    // out twice.
    client.store.dispatch({ ...action });
    await client.settled();
    expect(requestsTo(verb, path)).toBe(mayRepeatBecause ? 2 : 1);
    if (!errorReplyShownBy) expect(countNewAlerts()).toBe(silentBecause ? 0 : 1);
  });

  test('ends as rejected if the server rejects all requests, also those of the delivery check', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    // The lists must be loaded before the next line, which makes the server reject everything.
    // Alerts are counted again after that, and the change itself must still be sent only once
    // although its delivery check fails too.
    for (const load of lists[sideOf(change)]) await client.request(load());
    control().fail({ path: '*', effect: 'refuse', status: 403 });
    const before = countNewAlerts();
    const done = await client.request(action);
    await client.settled();
    expect([done?.statusCode, requestsTo(verb, path)]).toEqual([403, 1]);
    if (!errorReplyShownBy) expect(countNewAlerts() - before).toBe(silentBecause ? 0 : 1);
  });

  test('shows an error when no reply comes', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    control().fail({ method: verb, path, effect: 'fail' });
    client.store.dispatch(action);
    await client.settled();
    // Asks for at least one alert, not exactly one. Rows with `errorReplyShownBy` are included
    // here, unlike above, since they are excused only from showing error replies.
    expect(countNewAlerts() > 0).toBe(!silentBecause);
  });

  test('opens nothing once the member has left its page', async () => {
    const { client, action, path } = await begin(change);
    const record = { ...action.data, token: client.state().api.session.token };
    // The canned success echoes the data that was sent, together with the token that the client
    // already holds. Rows named `createBatch…` get a list with one record.
    const body = change.actionName.startsWith('createBatch') ? [record] : record;
    control().fail({ method: verb, path, effect: 'refuse', status: 200, body });
    const callerScene = openPageGroup(client);
    client.store.dispatch({ ...action, callerScene });
    client.store.dispatch(app.navigation.back('flow'));
    client.store.dispatch(app.navigation.modal({ scene: 'PastAssignments' }));
    // Taken after leaving the page and opening another, but before waiting for the reply. A task
    // that still navigated on success would make the stack differ from this one.
    const stack = client.stack();
    await client.settled();
    expect(client.stack()).toEqual(stack);
  });
});

/**
 * A `deliveryCheck` can also be something other than an object. Such a row satisfies the next test
 * but has no outcome to compare, so it is left out here.
 */
const checkedChanges = changes.filter(({ row }) => typeof row.deliveryCheck === 'object');

test('every change that members notice has a delivery check, or says why there is none', () => {
  const silent = changes
    .filter(({ row }) => !row.deliveryCheck && !row.silentBecause)
    .map(({ name }) => name);
  expect(silent).toEqual([]);
  expect(Object.keys(preparations).sort()).toEqual(checkedChanges.map(({ name }) => name).sort());
});

/** The lists that the owner and the sitter have loaded before the change. */
const lists = {
  owner: [actions.api.owner.loadOpenAssignments, actions.api.owner.loadConfirmedAssignments],
  sitter: [
    actions.api.sitter.loadApplications,
    actions.api.sitter.loadInvitations,
    actions.api.sitter.loadConfirmedAssignments,
  ],
};

/** Fields that differ from run to run, are copied from another list, or are loaded only by the delivery check. */
const IGNORED_FIELDS = [
  ...['status', 'token', 'wsToken', 'count', 'addedAt', 'pages', 'messages', 'conversations', 'lastMessage'],
  ...['openAssignments', 'recentApplications', 'applicationsCount', 'pendingApplicationsCount'],
  ...['applicantAvatarPhotoIds', 'newMessagesCount', 'shared', 'profiles', 'welcomeGuide'],
];
/**
 * As the replacer of `JSON.stringify`, returning `undefined` drops a field. The pattern drops
 * timestamps, which have a `T` after the date; a plain date such as `2030-05-01` stays and is
 * compared.
 */
const omitIgnored = (name: string, value: unknown) =>
  IGNORED_FIELDS.includes(name) || /^\d{4}-\d\d-\d\dT/.test(String(value)) ? undefined : value;

/**
 * The requests, DONEs and messages of the change, and the records in the store afterwards. `fault` makes the reply get
 * lost or come back empty.
 */
async function outcomeOf(change: Change, fault?: object) {
  const { client, action, path } = await begin(change);
  for (const load of lists[sideOf(change)]) await client.request(load());
  const { verb: method, DONE } = change.row;
  // The server carries the change out and only the reply is spoiled. `times: 1` lets the requests
  // of the delivery check through, and `fault` is spread last so that its `effect` can replace
  // `refuse`.
  if (fault) control().fail({ method, path, effect: 'refuse', carriesOut: true, times: 1, ...fault });
  client.store.dispatch(action);
  client.store.dispatch({ ...action });
  await client.settled();
  const { api } = client.state();
  const records = { ...api, sitter: { ...api.sitter, owner: undefined } };
  return {
    sent: requestsTo(method, path),
    ends: client.seen.filter(({ type }) => type === DONE).map(({ status }) => status),
    shown: [client.toasts(), client.popups(), client.state().app.app.error.count],
    records: JSON.parse(JSON.stringify(records, omitIgnored)),
  };
}

test.each(checkedChanges.map((change) => [change.name, change] as const))(
  '%s has the same outcome if its reply is lost or empty',
  async (_name, change) => {
    const withReply = await outcomeOf(change);
    // The undisturbed run must itself be one request that ends in success. Otherwise two runs that
    // failed alike would pass as equal.
    expect(withReply).toMatchObject({ sent: 1, ends: [change.row.SUCCESS] });
    for (const fault of [{ effect: 'fail' }, { status: 204, body: '' }]) {
      // Each faulty run starts from a new world; what the previous run changed would otherwise
      // show up as a difference.
      control().freshWorld();
      expect(await outcomeOf(change, fault)).toEqual(withReply);
    }
  },
);

const signingIn = Object.entries(signIns).map(([method, name]) => [
  `session.${name}`,
  () => [app.authenticate({ data: { username: 'a@b.c', password: 'secret' }, filters: { method } })],
]);

/**
 * The actions that send the changes with `errorReplyShownBy`. The test dispatches the last one twice, like a double
 * tap.
 */
const senders: Record<string, (world: World) => (ApiAction | AppAction<object>)[]> = {
  'account.create': () => [
    app.createAccount({ data: { membershipType: 'housesitter', email: 'a@b.c', policyAgreement: true } }),
  ],
  'account.updateDetails': () => [app.account.updateReferAFriendCode({ data: { referAFriendCode: 'ADA' } })],
  'account.changePassword': () => [app.account.changePassword({ data: { password: 'new-secret' } })],
  'account.createIncompleteMembershipPlan': () => [
    actions.api.account.createIncompleteMembershipPlan({ data: { membershipPlanId: 13 } }),
  ],
  'account.updateIncompleteMembershipPlan': () => [
    app.account.applyPromoCode({ data: { promoCode: 'PAWS25' } }),
  ],
  'medias.uploadChunk': (world) => [
    app.sendMessagePhoto({
      data: { ...partiesOf(world), contactType: 'sitter', fileId: 'photo', filePath: 'photo.jpg' },
    }),
  ],
  'owner.createConversation': (world) => [
    app.messages.sendMessage({ data: { ...partiesOf(world), contactType: 'sitter', body: 'Hi' } }),
  ],
  'sitter.createConversation': (world) => [
    app.messages.sendMessage({ data: { ...partiesOf(world), contactType: 'owner', body: 'Hi' } }),
  ],
  ...Object.fromEntries(signingIn),
  'session.createCustomer': () => [app.loginAsCustomer({ data: { email: 'a@b.c' } })],
  'owner.createOpenAssignmentInvitation': (world) => invite(world, 1),
  'owner.createBatchOpenAssignmentInvitation': (world) => invite(world, 2),
  'sitter.createApplication': (world) => apply(world, 1),
  'sitter.createBatchApplications': (world) => apply(world, 2),
};

/**
 * The second sit is made whatever the count, and `slice` then decides whether its id is used: with
 * a count of 1 only the world's own sit is named.
 */
const datesOf = (world: World, count: number) =>
  [world.sit.id, world.make.sit(world.home, { from: 30, to: 35 }).id].slice(0, count);

/**
 * The first action sets the dates, the second sends the invitation. The number of dates decides
 * which row is used: one date for the single invitation, two for the batch. `apply` works the same
 * way for the sitter.
 */
function invite(world: World, dates: number) {
  const parties = partiesOf(world);
  return [
    app.owner.updateInvitation({ data: { ...parties, assignments: datesOf(world, dates) } }),
    app.owner.createInvitation({ data: parties }),
  ];
}

function apply(world: World, dates: number) {
  const { ownerId, profileId, listingId } = partiesOf(world);
  const assignments = datesOf(world, dates);
  return [
    app.sitter.updateApplication({ data: { listingId, assignments } }),
    app.sitter.createApplication({ data: { listingId, ownerId, profileId } }),
  ];
}

test.each(changes.filter(({ row }) => row.errorReplyShownBy).map((change) => [change.name, change] as const))(
  'an error reply to %s is shown once, by the task that sends it',
  async (name, change) => {
    // The sender of a message photo reads a file, and the mock answers in its place.
    jest.spyOn(files, 'readAsBase64').mockResolvedValue('cGhvdG8=');
    const { world, client, countNewAlerts } = await begin(change);
    const presses = senders[name](world);
    // The senders put their own ids into the URL, so each `:id:` part becomes a wildcard instead
    // of the path that `begin` worked out.
    const path = change.row.endpoint.replace(/:\w+:/g, '*');
    control().fail({ method: change.row.verb, path, effect: 'refuse', status: 400 });
    // For an invitation this dispatches update, create, create. Only the sending action is
    // doubled, and where repeats are allowed both error replies are shown, hence 2.
    for (const action of [...presses, presses[presses.length - 1]]) client.store.dispatch({ ...action });
    await client.settled();
    expect(countNewAlerts()).toBe(change.row.mayRepeatBecause ? 2 : 1);
  },
);
