import { actions, settings } from '../../actions/actions';
import type { ApiAction, ApiActionSettings, AppAction } from '../../actions/actionTypes';
import { constructUrl } from '../../actions/requests/url';
import { signIns } from '../../actions/signIns';
import { ApiConfig } from '../../config/ApiConfig';
import type { Side } from '../../model/records/common';
import { files } from '../../platform/files';
import type { Client } from '../../testing/client';
import { marketplaceForTests, openFlow } from '../../testing/marketplace';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { app } = actions;

const sent = Object.entries(settings).flatMap(([resource, rows]) =>
  Object.entries(rows as Record<string, ApiActionSettings>)
    .filter(([, { verb, isUnused }]) => verb !== 'GET' && !isUnused)
    .map(([name, row]) => ({ name: `${resource}.${name}`, resource, actionName: name, row })),
);
type Sent = (typeof sent)[number];

test('what tells a refusal in words of its own is tried below', () => {
  const toldElsewhere = sent.filter(({ row }) => row.errorReplyShownBy).map(({ name }) => name);
  expect(Object.keys(senders).sort()).toEqual(toldElsewhere.sort());
});

type World = ReturnType<typeof createOwnerAndSitter>;

const partiesOf = ({ owner, sitter, profileId, home }: World) => ({
  ownerId: owner.id,
  sitterId: sitter.id,
  profileId,
  listingId: home.id,
});

type Prepare = (world: World) => object;

const appliedWith =
  (given?: Parameters<World['make']['application']>[2]): Prepare =>
  ({ make, sit, sitter }) => ({ id: make.application(sit, sitter, given).id });
const applied = appliedWith();
const invited = appliedWith({ isInvited: true });
const chosen = appliedWith({ history: ['application-confirmed'] });
const moved = appliedWith({ history: ['assignment-datechange'] });

const atSit: Prepare = ({ sit }) => ({ id: sit.id });
const agreed: Prepare = ({ make, sit, sitter }) => {
  make.application(sit, sitter, { history: ['application-confirmed', 'assignment-confirmed'] });
  return { id: sit.id };
};
const after =
  (write?: 'review' | 'feedback', words?: object): Prepare =>
  ({ make, home, sitter }) => {
    const sit = make.sit(home, { from: -20, to: -13, sitter });
    if (write) make[write](sit);
    return { assignmentId: sit.id, ...words };
  };
const talked: Prepare = ({ make, owner, sitter }) => {
  make.message(owner, sitter, { by: 'owner', body: 'Hello' });
  return { contactIds: undefined };
};
const archivedBy =
  (side: Side): Prepare =>
  (world) => {
    talked(world);
    world.make.archive(world.owner, world.sitter, side);
    return {};
  };
const severalOf =
  (prepare: Prepare, side: Side): Prepare =>
  (world) => {
    prepare(world);
    return { contactId: undefined, contactIds: [side === 'owner' ? world.sitter.id : world.owner.id] };
  };
const twoDates: Prepare = (world) => ({ assignmentId: datesOf(world, 2).map(Number), message: 'Hello' });
const scores = { organised: 5, reliable: 5, selfSufficient: 5, tidy: 4, petCare: 5 };

/** What each change that can be recognised is sent with, where the server can carry it out. It writes some words otherwise. */
const preparations: Record<string, Prepare> = {
  'account.updateDetails': () => ({ referAFriendCode: 'ADA' }),
  'account.updateSettings': () => ({ lastName: 'Moor ', email: 'Ada.Moor@example.com' }),
  'account.createIncompleteMembershipPlan': () => ({ membershipPlanId: 13, currencyCode: 'GBP' }),
  'account.updateIncompleteMembershipPlan': () => ({ membershipPlanId: 13, promoCode: 'paws25' }),
  'account.updatePushNotificationSubscriptions': () => ({ messages: false }),
  'notifications.clearNotification': ({ make, owner }) => {
    make.notification(owner, 'system-appupdate');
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
  'owner.updatePastAssignmentFeedback': after('feedback', { reply: 'Thank you' }),
  'owner.createPastAssignmentFeedbackRequest': after(),
  'owner.createPastAssignmentReview': after(undefined, { description: 'Lovely & calm', ...scores }),
  'owner.createFavourite': ({ profileId }) => ({ id: profileId }),
  'owner.removeFavourite': ({ owner, profileId }) => {
    owner.favourites.owner.push(profileId);
    return { id: profileId };
  },
  'owner.archiveConversations': talked,
  'owner.batchArchiveConversations': severalOf(talked, 'owner'),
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
  'sitter.declineAssignmentDateChange': moved,
  'sitter.confirmAssignmentDateChange': moved,
  'sitter.declineSitConfirmation': chosen,
  'sitter.declineInvitation': invited,
  'sitter.confirmInvitation': invited,
  'sitter.requestAssignmentWelcomeGuide': agreed,
  'sitter.createPastAssignmentFeedback': after(undefined, { description: 'Lovely & calm', recommended: 5 }),
  'sitter.createPastAssignmentReviewRequest': after(),
  'sitter.updatePastAssignmentReview': after('review', { reply: 'Thank you' }),
  'sitter.createFavourite': ({ home }) => ({ id: home.id }),
  'sitter.removeFavourite': ({ sitter, home }) => {
    sitter.favourites.sitter.push(home.id);
    return { id: home.id };
  },
  'sitter.archiveConversations': talked,
  'sitter.batchArchiveConversations': severalOf(talked, 'sitter'),
  'sitter.unArchiveConversations': archivedBy('sitter'),
  'sitter.batchUnArchiveConversations': severalOf(archivedBy('sitter'), 'sitter'),
};

const days = (from: number, to: number) => ({
  startDate: control().clock.day(from),
  endDate: control().clock.day(to),
});

/** The change itself, as a scene sends it: whatever its address asks for is in its data. */
function changeOf({ name, resource, actionName }: Sent, world: World): ApiAction {
  const { sit, home, owner, sitter, profileId } = world;
  const contactId = resource === 'sitter' ? owner.id : sitter.id;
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
  const data = { ...ids, ...preparations[name]?.(world) };
  return rows[actionName]({ data, ownerId: owner.id });
}

const address = (row: ApiActionSettings, action: ApiAction) =>
  constructUrl(row, action).replace(ApiConfig.siteUrl ?? '', '');

const requestsTo = (method: string, path: string) =>
  control()
    .requests.entries()
    .filter((entry) => entry.method === method && entry.path === path).length;

/** Toasts, popups, and the errors of which the shell tells. */
const countAlerts = (client: Client) =>
  client.toasts().length + client.popups().length + client.state().app.app.error.count;

const sideOf = ({ resource }: Sent) => (resource === 'sitter' ? 'sitter' : 'owner');

async function begin(change: Sent) {
  const world = createOwnerAndSitter();
  const action = changeOf(change, world);
  const client = await world.signIn(sideOf(change));
  const path = address(change.row, action);
  const before = countAlerts(client);
  return { world, client, action, path, countNewAlerts: () => countAlerts(client) - before };
}

describe.each(sent.map((change) => [change.name, change] as const))('%s', (_name, change) => {
  const { verb, silentBecause, errorReplyShownBy, mayRepeatBecause } = change.row;

  test('goes out once while it is under way, and its refusal is told once', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    control().fail({ method: verb, path, effect: 'refuse', status: 400 });
    client.store.dispatch(action);
    client.store.dispatch({ ...action });
    await client.settled();
    expect(requestsTo(verb, path)).toBe(mayRepeatBecause ? 2 : 1);
    if (!errorReplyShownBy) expect(countNewAlerts()).toBe(silentBecause ? 0 : 1);
  });

  test('counts as refused where all is refused, looks included', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    for (const load of lists[sideOf(change)]) await client.request(load());
    control().fail({ path: '*', effect: 'refuse', status: 403 });
    const before = countNewAlerts();
    const done = await client.request(action);
    await client.settled();
    expect([done?.statusCode, requestsTo(verb, path)]).toEqual([403, 1]);
    if (!errorReplyShownBy) expect(countNewAlerts() - before).toBe(silentBecause ? 0 : 1);
  });

  test('is told when nobody answers', async () => {
    const { client, action, path, countNewAlerts } = await begin(change);
    control().fail({ method: verb, path, effect: 'fail' });
    client.store.dispatch(action);
    await client.settled();
    expect(countNewAlerts() > 0).toBe(!silentBecause);
  });

  test('leads nobody who has left its page', async () => {
    const { client, action, path } = await begin(change);
    const record = { ...action.data, token: client.state().api.session.token };
    const body = change.actionName.startsWith('createBatch') ? [record] : record;
    control().fail({ method: verb, path, effect: 'refuse', status: 200, body });
    const callerScene = openFlow(client);
    client.store.dispatch({ ...action, callerScene });
    client.store.dispatch(app.navigation.back('flow'));
    client.store.dispatch(app.navigation.modal({ scene: 'PastAssignments' }));
    const stack = client.stack();
    await client.settled();
    expect(client.stack()).toEqual(stack);
  });
});

const recognised = sent.filter(({ row }) => typeof row.deliveryCheck === 'object');

test('every change that members send is recognised, or says why it leaves no trace', () => {
  const silent = sent.filter(({ row }) => !row.deliveryCheck && !row.silentBecause).map(({ name }) => name);
  expect(silent).toEqual([]);
  expect(Object.keys(preparations).sort()).toEqual(recognised.map(({ name }) => name).sort());
});

/** What the two have looked at before. */
const lists = {
  owner: [actions.api.owner.loadOpenAssignments, actions.api.owner.loadConfirmedAssignments],
  sitter: [
    actions.api.sitter.loadApplications,
    actions.api.sitter.loadInvitations,
    actions.api.sitter.loadConfirmedAssignments,
  ],
};

/** What differs from run to run, is copied from another list, or has been learnt by looking for the change. */
const IGNORED_FIELDS = [
  ...['status', 'token', 'wsToken', 'count', 'addedAt', 'pages', 'messages', 'conversations', 'lastMessage'],
  ...['openAssignments', 'recentApplications', 'applicationsCount', 'pendingApplicationsCount'],
  ...['applicantAvatarPhotoIds', 'newMessagesCount', 'shared', 'profiles', 'welcomeGuide'],
];
const omitIgnored = (name: string, value: unknown) =>
  IGNORED_FIELDS.includes(name) || /^\d{4}-\d\d-\d\dT/.test(String(value)) ? undefined : value;

/** What the member hears of the change, and what the app then holds. */
async function outcomeOf(change: Sent, answer?: object) {
  const { client, action, path } = await begin(change);
  for (const load of lists[sideOf(change)]) await client.request(load());
  const { verb: method, DONE } = change.row;
  if (answer) control().fail({ method, path, effect: 'refuse', carriesOut: true, times: 1, ...answer });
  client.store.dispatch(action);
  client.store.dispatch({ ...action });
  await client.settled();
  const { api } = client.state();
  const records = { ...api, sitter: { ...api.sitter, owner: undefined } };
  return {
    sent: requestsTo(method, path),
    ends: client.seen.filter(({ type }) => type === DONE).map(({ status }) => status),
    told: [client.toasts(), client.popups(), client.state().app.app.error.count],
    records: JSON.parse(JSON.stringify(records, omitIgnored)),
  };
}

test.each(recognised.map((change) => [change.name, change] as const))(
  '%s ends as ever when only its answer was lost, or is no more than "done"',
  async (_name, change) => {
    const answered = await outcomeOf(change);
    expect(answered).toMatchObject({ sent: 1, ends: [change.row.SUCCESS] });
    for (const answer of [{ effect: 'fail' }, { status: 204, body: '' }]) {
      control().freshWorld();
      expect(await outcomeOf(change, answer)).toEqual(answered);
    }
  },
);

const signingIn = Object.entries(signIns).map(([method, name]) => [
  `session.${name}`,
  () => [app.authenticate({ data: { username: 'a@b.c', password: 'secret' }, filters: { method } })],
]);

/** What sends the changes whose rows name a teller of their own; the last action is pressed twice. */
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

const datesOf = (world: World, count: number) =>
  [world.sit.id, world.make.sit(world.home, { from: 30, to: 35 }).id].slice(0, count);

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

test.each(sent.filter(({ row }) => row.errorReplyShownBy).map((change) => [change.name, change] as const))(
  'a refusal of %s is told once, by what sends it',
  async (name, change) => {
    jest.spyOn(files, 'readAsBase64').mockResolvedValue('cGhvdG8=');
    const { world, client, countNewAlerts } = await begin(change);
    const presses = senders[name](world);
    const path = change.row.endpoint.replace(/:\w+:/g, '*');
    control().fail({ method: change.row.verb, path, effect: 'refuse', status: 400 });
    for (const action of [...presses, presses[presses.length - 1]]) client.store.dispatch({ ...action });
    await client.settled();
    expect(countNewAlerts()).toBe(change.row.mayRepeatBecause ? 2 : 1);
  },
);
