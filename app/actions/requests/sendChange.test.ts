/*
 * Tests what becomes of a change (a POST, PUT or DELETE) when its reply is lost, late or a
 * refusal, when changes overlap, and when a record was altered elsewhere. A test builds members
 * and records in a fake marketplace, signs a client in, breaks chosen requests with
 * `control().fail` or `loseReplyOnce`, and sends an action through `client.request`. Failures are
 * switched on after the sign-in, so that they hit the change and its delivery checks. Results are
 * read from the status of the finished action, the requests in `sent`, the client's state and the
 * marketplace records, which tests also edit directly to play a second device.
 */
import axios, { type AxiosRequestConfig } from 'axios';
import { LOST_REPLY } from '../../config/ApiConfig';
import type { Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import { expireTimeouts, loseReplyOnce } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';
import { actions } from '../actions';
import type { ApiAction, ApiDone } from '../actionTypes';
import { NO_REPLY_ERROR } from './http';

const { createOwnerAndSitter, control, sent, neverReply } = marketplaceForTests();
const { account, owner, search, sitter } = actions.api;

/**
 * Ids that a table row may need to build its action. Tables are evaluated while the tests are
 * being defined, before any record exists, so the rows hold functions that receive the ids later.
 */
type Ids = Record<'application' | 'confirmed' | 'past' | 'assignmentId' | 'listingId', string>;

/**
 * Without a `part`, the lone slash matches the API paths used here, so the count covers requests
 * of that method to any endpoint, not just the one under test.
 */
const countRequests = (method: string, part = '/') =>
  sent(part).filter((request) => request.method === method).length;

/** The server carries out the next change, but its reply is lost, and so are those to the delivery check. */
function loseReplyAndCheck(times = 1) {
  // The GET failure is only registered when the reply to the change is lost, so loads before that
  // moment still work. With `times` at 1 a single GET fails, and the check of the next attempt
  // gets its answer again.
  loseReplyOnce(() => control().fail({ method: 'GET', path: '/api/v3/*', effect: 'fail', times }));
}

/**
 * Builds a sit that both sides have confirmed and signs the owner in. `share` sends the same
 * action object at each call, so calling it twice stands for a retry of one change.
 */
async function createConfirmedSit() {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  make.application(sit, gus, { history: ['application-confirmed', 'assignment-confirmed'] });
  const client = await signIn('owner');
  const share = owner.shareAssignmentWelcomeGuide({ data: { assignmentId: sit.id, listingId: home.id } });
  return { client, sit, share: async () => statusOf(await client.request(share)) };
}

/**
 * Takes the part after the first `$`, so a status like `x$SUCCESS` gives `SUCCESS`. A load that is
 * answered from the cache ends in null, for which this returns undefined.
 */
const statusOf = (done: ApiDone | null) => done?.status.split('$')[1];

test('a change in doubt is only sent again if a new delivery check does not find it', async () => {
  const { client, share } = await createConfirmedSit();
  loseReplyAndCheck();
  expect(await share()).toBe('ERROR');
  // The lost change raises the error count once, although its delivery check failed as well.
  expect(client.state().app.app.error.count).toBe(1);
  expect(await share()).toBe('SUCCESS');
  // The second call began with a check that found the first PUT on the server, so it succeeded
  // without sending another and the count is still 1.
  expect(countRequests('PUT')).toBe(1);
  // Once the result is known, the same change is sent as a new one.
  expect(await share()).toBe('SUCCESS');
  expect(countRequests('PUT')).toBe(2);
});

test('a change in doubt is forgotten at a logout', async () => {
  const { client, share } = await createConfirmedSit();
  loseReplyAndCheck();
  await share();
  // Read before the logout, while the member's settings are still in the state.
  const { email = '' } = client.state().api.account.settings;
  await client.perform(actions.app.logout());
  await client.signIn(email);
  await share();
  // The first PUT did reach the server, so a remembered doubt would have led to a check that finds
  // it, and the count would be 1. The path filter keeps out PUTs that the logout or the sign-in
  // might send.
  expect(countRequests('PUT', 'welcome-guide')).toBe(2);
});

describe('with a good connection, no unnecessary request is sent for', () => {
  // Has the server carry out one request and answer 204 without a body. It names no method and
  // matches every path, so it must be called right before the change is sent; any request in
  // between would use it up.
  const replyWithoutBody = () =>
    control().fail({ path: '*', effect: 'refuse', status: 204, carriesOut: true, times: 1 });

  test.each<[what: string, side: Side, change: (ids: Ids) => ApiAction, requests: string]>([
    [
      'new dates',
      'owner',
      ({ listingId }) => {
        const [startDate, endDate] = [30, 35].map((day) => control().clock.day(day));
        return owner.createListingOpenAssignment({ data: { listingId, startDate, endDate, noop: true } });
      },
      'POST open',
    ],
    [
      'deleted dates',
      'owner',
      ({ assignmentId: id, listingId }) => {
        // Set here, inside the row's function, because this runs after the sign-in and directly
        // before the change.
        replyWithoutBody();
        return owner.removeListingOpenAssignment({ data: { id, listingId } });
      },
      'DELETE open',
    ],
    [
      'a request for a guide',
      'sitter',
      ({ confirmed: assignmentId }) => {
        replyWithoutBody();
        return sitter.requestAssignmentWelcomeGuide({ data: { assignmentId } });
      },
      'POST welcome-guide-request',
    ],
    [
      'a cancelled invitation',
      'owner',
      ({ application: id, ...ids }) =>
        owner.cancelOpenAssignmentInvitation({ data: { id, ...ids, noop: true } }),
      'GET invitations, PUT invitations',
    ],
    [
      'a declined invitation',
      'sitter',
      ({ application: id }) => sitter.declineInvitation({ data: { id, noop: true } }),
      'GET invitations, PUT invitations',
    ],
  ])('%s', async (_what, side, change, requests) => {
    const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
    const confirmed = make.sit(home, { from: 20, to: 25, sitter: gus });
    // An invitation instead of a plain application, because the rows that cancel and decline work
    // on one.
    const { id: application } = make.application(sit, gus, { isInvited: true });
    const client = await signIn(side);
    // `past` stays empty because no row of this table reads it.
    const ids = { application, confirmed: confirmed.id, past: '', assignmentId: sit.id, listingId: home.id };
    expect(statusOf(await client.request(change(ids)))).toBe('SUCCESS');
    // Reduces each request to its method and the last path segment that is not a numeric id. A
    // path ending in `/open/12/` first becomes `/open/`; splitting it leaves an empty string at
    // the end, so `.at(-2)` gives `open`. The joined list is compared as a whole, so one extra
    // request or a different order fails the test.
    const sentRequests = sent('/').map(
      ({ method, path }) =>
        `${method} ${path
          .replace(/\/\d+\/$/, '/')
          .split('/')
          .at(-2)}`,
    );
    expect(sentRequests.join(', ')).toBe(requests);
  });
});

test('a decision does not undo an earlier one that is still in flight', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id };
  // Puts a copy of the application into the client's state in which the owner has not confirmed
  // yet. A shortlisting built from that copy would send `hasOwnerConfirmed: false` and undo the
  // confirmation.
  await client.request(owner.loadOpenAssignmentApplication({ data }));
  // Both decisions are started before either has finished; awaiting them in turn would not test
  // the overlap.
  await Promise.all([
    client.request(owner.confirmOpenAssignmentApplication({ data })),
    client.request(owner.shortlistOpenAssignmentApplication({ data })),
  ]);
  expect(application).toMatchObject({ hasOwnerConfirmed: true, isShortlisted: true });
  // Looks at the body of the last request as well, because it has to carry the earlier
  // confirmation and the sitter itself.
  expect(sent('applications').at(-1)?.body).toMatchObject({ hasOwnerConfirmed: true, sitterId: gus.id });
});

test('sending a whole record does not undo what was changed on another phone', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const ofSit = { id: sit.id, listingId: home.id };
  const ofApplication = { id: application.id, assignmentId: sit.id, listingId: home.id };
  await client.request(owner.loadAssignment({ data: ofSit }));
  await client.request(owner.loadOpenAssignmentApplication({ data: ofApplication }));

  // From here the server's records are newer than the client's copies, which still hold the old
  // dates and an unconfirmed application.
  const moved = { startDate: control().clock.day(12), endDate: control().clock.day(20) };
  Object.assign(sit, moved);
  application.hasOwnerConfirmed = true;
  await client.request(owner.pauseOpenAssignment({ data: ofSit }));
  await client.request(owner.shortlistOpenAssignmentApplication({ data: ofApplication }));
  // The PUTs carry whole records, so these values survive only if each change is applied to the
  // server's current record and not to the copy loaded above.
  expect(sit).toMatchObject({ ...moved, isReviewing: true });
  expect(application).toMatchObject({ hasOwnerConfirmed: true, isShortlisted: true });
});

test('changing one setting does not undo another that was changed on another device', async () => {
  const { owner: ada, signIn } = createOwnerAndSitter();
  const client = await signIn('owner');
  // These edits come after the sign-in, so the account data that the client received then is out
  // of date in all three places.
  ada.subscriptions.messages = false;
  ada.settings.firstName = 'Adele';
  ada.referAFriendMonthsEarned = 7;
  await client.request(account.updatePushNotificationSubscriptions({ data: { recommendations: false } }));
  await client.request(account.updateSettings({ data: { phone: '0123' } }));
  await client.request(account.updateDetails({ data: { referAFriendCode: 'ADA' } }));
  expect(ada.subscriptions).toMatchObject({
    messages: false,
    recommendations: false,
    applicationUpdates: true,
  });
  expect(ada.settings).toMatchObject({ firstName: 'Adele', phone: '0123' });
  // The 7 was set after the sign-in, so its presence in the body shows that the rest of the record
  // was taken from a later load.
  expect(sent('/details/')[0].body).toMatchObject({ referAFriendMonthsEarned: 7 });
});

test('a change succeeds even if the delivery check before it takes too long', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id };
  const share = owner.shareAssignmentWelcomeGuide({ data });
  expireTimeouts();
  // Has no `times`, so the checks of all three changes below come too late. The first change also
  // loses its own reply and ends in ERROR; the other two are sent although their checks brought
  // nothing in time.
  control().fail({ method: 'GET', path: '*', effect: 'late', delay: 50 });
  loseReplyOnce();
  expect(statusOf(await client.request(share))).toBe('ERROR');
  expect(statusOf(await client.request(share))).toBe('SUCCESS');
  expect(statusOf(await client.request(owner.shortlistOpenAssignmentApplication({ data })))).toBe('SUCCESS');
});

// `replyToLoads` is a constant declared further down. The rows may use it only inside functions,
// which run once the whole module has been evaluated; a direct call in the table would throw.
test.each([
  ['gets no reply', (path: string) => neverReply(path)],
  ['always gets a 500', (path: string) => void replyToLoads(500, path)],
])('a change in doubt is sent again if the delivery check %s', async (_how, breakChecks) => {
  const { sit, share } = await createConfirmedSit();
  expireTimeouts();
  // Breaks just the loads of this sit, and only from the moment the reply to the first PUT is
  // lost.
  loseReplyOnce(() => breakChecks(`/api/v3/owner/assignments/${sit.id}/`));
  expect([await share(), await share()]).toEqual(['ERROR', 'SUCCESS']);
  // One PUT per attempt: without an answer from the check, the second attempt can't tell that the
  // first one arrived, so it sends the change again.
  expect(countRequests('PUT')).toBe(2);
});

test('a change that fails offline is not in doubt: no delivery check runs, and cached replies stay valid', async () => {
  const { client, share } = await createConfirmedSit();
  // Fills the cache with a reply whose validity is tested after the failed change.
  await client.request(owner.loadOpenAssignments());
  // Drops the GETs of the preparation, so that the count at the end covers only what happens
  // offline.
  control().requests.clear();
  client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: false } }));
  control().fail({ method: 'PUT', path: '*', effect: 'fail', times: 1 });
  expect(await share()).toBe('ERROR');
  // Null means that the load sent nothing, so the list from before the failed change still counts
  // as valid.
  expect(await client.request(owner.loadOpenAssignments())).toBeNull();
  expect(countRequests('GET')).toBe(0);
});

test('deleting a record that no longer exists succeeds', async () => {
  const client = await createOwnerAndSitter().signIn('sitter');
  // No saved search was created, so this id matches none. The record is already gone, which is
  // what the change wanted, and that counts as success without a GET to check it.
  const removed = await client.request(search.deleteListingsSavedSearch({ data: { id: '99' } }));
  expect([statusOf(removed), countRequests('GET')]).toEqual(['SUCCESS', 0]);
});

/**
 * Answers loads with a chosen status and body until the returned function is called. With status
 * 200 it hands the client a made-up record in place of the real one, which lets a test give a
 * delivery check a record of a particular shape.
 */
const replyToLoads = (status: number, path = '*', body = {}) =>
  control().fail({ method: 'GET', path, effect: 'refuse', status, body });

describe.each([
  ['get a 403', () => replyToLoads(403)],
  ['get a 500', () => replyToLoads(500)],
  ['get no reply', () => control().fail({ method: 'GET', path: '*', effect: 'fail' })],
])('if delivery checks %s', (_how, breakChecks) => {
  // `whole` lists fields that the action does not set next to the one it does. Shortlisting, for
  // example, only sets `isShortlisted`, so `hasOwnerConfirmed`, `isInvited` and `profile` have to
  // come from the record that the client already holds.
  test.each<[what: string, side: Side, change: (ids: Ids) => ApiAction, whole: object]>([
    [
      'a shortlisted application',
      'owner',
      ({ application: id, ...ids }) => owner.shortlistOpenAssignmentApplication({ data: { id, ...ids } }),
      { hasOwnerConfirmed: false, isInvited: false, profile: expect.anything(), isShortlisted: true },
    ],
    [
      'a cancelled application',
      'sitter',
      ({ application: id }) => sitter.cancelApplication({ data: { id } }),
      { hasOwnerConfirmed: false, isInvited: false, hasSitterCancelled: true },
    ],
    [
      'a pause',
      'owner',
      ({ assignmentId: id, listingId }) => owner.pauseOpenAssignment({ data: { id, listingId } }),
      { startDate: expect.any(String), isApproximateDates: false, isPrivate: false, isReviewing: true },
    ],
    [
      'a sit that is called off',
      'owner',
      ({ confirmed: id, listingId }) => owner.unconfirmConfirmedAssignment({ data: { id, listingId } }),
      {
        startDate: expect.any(String),
        pendingApplicationsCount: 0,
        profileName: expect.any(String),
        profileId: null,
      },
    ],
    [
      "a cancelled application whose page doesn't know the sit",
      'sitter',
      ({ application: id }) => sitter.cancelApplication({ data: { id, assignmentId: '', listingId: '' } }),
      { assignmentId: expect.stringMatching(/./), listingId: expect.stringMatching(/./) },
    ],
    [
      'a reply to feedback',
      'owner',
      ({ past: assignmentId, listingId }) =>
        owner.updatePastAssignmentFeedback({ data: { assignmentId, listingId, reply: 'Thanks' } }),
      { description: expect.any(String), recommended: 5, reply: 'Thanks' },
    ],
    [
      'a push setting',
      'owner',
      () => account.updatePushNotificationSubscriptions({ data: { messages: false } }),
      { messages: false, applicationUpdates: true, recommendations: true },
    ],
    [
      'the referral code',
      'owner',
      () => account.updateDetails({ data: { referAFriendCode: 'ADA' } }),
      { referAFriendCode: 'ADA', joinDate: expect.any(String), hasAccessToVetHelp: false },
    ],
  ])('%s is sent with the whole record', async (_what, side, change, whole) => {
    const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
    const confirmed = make.sit(home, { from: 20, to: 25 });
    make.application(confirmed, gus, { history: ['application-confirmed', 'assignment-confirmed'] });
    const past = make.sit(home, { from: -20, to: -13, sitter: gus });
    make.feedback(past);
    const application = make.application(sit, gus);
    const client = await signIn(side);
    const ids = { assignmentId: sit.id, listingId: home.id };
    // Gives the client the whole records while loads still work; once the checks are broken, this
    // copy is the only source for the fields that an action does not name. Each side loads only
    // the records that its own rows change.
    for (const load of [
      ...(side === 'sitter' ? [sitter.loadApplication({ data: { id: application.id } })] : []),
      ...(side === 'owner'
        ? [
            owner.loadOpenAssignmentApplication({ data: { id: application.id, ...ids } }),
            ...[sit, confirmed, past].map(({ id }) => owner.loadAssignment({ data: { id } })),
          ]
        : []),
    ])
      await client.request(load);
    // Has to follow the loads above, or they would fail too and leave nothing to complete the
    // change with.
    breakChecks();
    const done = await client.request(
      change({ application: application.id, confirmed: confirmed.id, past: past.id, ...ids }),
    );
    expect(statusOf(done)).toBe('SUCCESS');
    // Takes the first PUT. If none was sent, the destructuring throws, so the test cannot pass by
    // accident.
    const [{ body }] = sent('/').filter(({ method }) => method === 'PUT');
    expect(body).toMatchObject(whole);
  });

  test('a rejected change fails', async () => {
    const { owner: ada, make, signIn } = createOwnerAndSitter();
    make.notification(ada, 'system-appupdate');
    const [{ id }] = control().marketplace.notifications.where(({ memberId }) => memberId === ada.id);
    const client = await signIn('owner');
    breakChecks();
    control().fail({ method: 'PUT', path: '*', effect: 'refuse', status: 403 });
    const cleared = actions.api.notifications.clearNotification({ data: { id } });
    // A 403 is an answer, so the outcome is known and is FAILURE, even though the check could not
    // confirm it. ERROR is the outcome for a change whose fate stays open.
    expect(statusOf(await client.request(cleared))).toBe('FAILURE');
  });
});

test('a push setting that is turned off and on again stays on, even if the first change arrives late', async () => {
  const { owner: ada, signIn } = createOwnerAndSitter();
  const client = await signIn('owner');
  neverReply('/api/v3/account/notifications/subscriptions/');
  // The check of the first change fails too, so turning the setting off ends in ERROR while that
  // request may still reach the server.
  control().fail({ method: 'GET', path: '/api/v3/account/', effect: 'fail', times: 1 });
  const setMessages = (messages: boolean) =>
    client.request(account.updatePushNotificationSubscriptions({ data: { messages } }));
  const [off, on] = await Promise.all([setMessages(false), setMessages(true)]);
  expect([statusOf(off), statusOf(on)]).toEqual(['ERROR', 'SUCCESS']);
  // Lets requests through again. Only after `settled` is the server's value final; looking right
  // after the two results could miss a late `false` that overwrites the `true`.
  control().failures.turnAllOff();
  await client.settled();
  expect(ada.subscriptions.messages).toBe(true);
});

test('a notification counts as cleared only if it is on no page of the list', async () => {
  const { owner: ada, make, signIn } = createOwnerAndSitter();
  // Enough notifications that the oldest, `all[0]`, is not on the first page, as the list begins
  // with the newest. A check that read only that page would miss it and take it for cleared.
  for (let count = 0; count < 101; count += 1) make.notification(ada, 'system-appupdate');
  const all = control().marketplace.notifications.where(({ memberId }) => memberId === ada.id);
  const client = await signIn('owner');
  const clear = (at: number) =>
    client.request(actions.api.notifications.clearNotification({ data: { id: all[at].id } }));
  // This PUT fails without being carried out, so the notification is still in the list and the
  // change must not count as delivered. It is set up again for the second call because `times: 1`
  // is used up by then.
  control().fail({ method: 'PUT', path: '*', effect: 'fail', times: 1 });
  expect(statusOf(await clear(0))).toBe('ERROR');
  control().fail({ method: 'PUT', path: '*', effect: 'fail', times: 1 });
  expect(statusOf(await clear(100))).toBe('ERROR');
  // The delivery checks have also updated the member's list.
  const [newest] = client.state().api.notifications.results;
  expect(newest).toBe(all[100].id);
});

describe('a rejected change fails although a similar record exists:', () => {
  // Each row prepares a record that resembles the result of its change. A check that compares too
  // loosely would take that record for the change and report SUCCESS, although the server refused
  // it.
  test.each<[what: string, prepare: (world: ReturnType<typeof createOwnerAndSitter>) => ApiAction]>([
    [
      'public dates, when there are private ones',
      ({ make, home }) => {
        // The same days as the refused dates, 30 to 35, so only `isPrivate` tells the two apart.
        make.sit(home, { from: 30, to: 35, isPrivate: true });
        const [startDate, endDate] = [30, 35].map((day) => control().clock.day(day));
        return owner.createListingOpenAssignment({ data: { listingId: home.id, startDate, endDate } });
      },
    ],
    [
      'declining the other applicants, when there is an open invitation',
      ({ make, home, sit, sitter: gus, newSitter }) => {
        make.application(sit, gus, { history: ['application-confirmed', 'assignment-confirmed'] });
        // Besides the confirmed application only this invitation is open. It has to count as
        // someone still to be declined; a check that looked at plain applications alone would find
        // none left and take the change as done.
        make.application(sit, newSitter('Ida Finch'), { isInvited: true });
        return owner.notifyConfirmedAssignmentUnconfirmedApplicants({
          data: { id: sit.id, listingId: home.id },
        });
      },
    ],
    [
      'calling off a sit whose sitter is only named in `profile`',
      ({ make, home, sit, sitter: gus, profileId }) => {
        make.application(sit, gus, { history: ['application-confirmed', 'assignment-confirmed'] });
        // The reply names the confirmed sitter only inside `profile`. A check that looked for the
        // sitter elsewhere would see nobody and conclude that the sit was called off.
        const body = { id: sit.id, profile: { id: profileId, user: { id: gus.id } } };
        replyToLoads(200, `*/assignments/${sit.id}/`, body);
        return owner.unconfirmConfirmedAssignment({ data: { id: sit.id, listingId: home.id } });
      },
    ],
    [
      'a reply to feedback that has none',
      ({ make, home, sitter: gus }) => {
        const past = make.sit(home, { from: -20, to: -13, sitter: gus });
        make.feedback(past);
        // The feedback exists but its reply is null, so finding feedback is not enough: the text
        // of the reply has to be compared.
        replyToLoads(200, `*/assignments/${past.id}/`, { id: past.id, feedback: { id: '1', reply: null } });
        return owner.updatePastAssignmentFeedback({
          data: { assignmentId: past.id, listingId: home.id, reply: 'Thanks' },
        });
      },
    ],
    [
      'a request for feedback, when there is one that was not sent',
      ({ make, home, sitter: gus }) => {
        const past = make.sit(home, { from: -20, to: -13, sitter: gus });
        // The request object holds an id and nothing that says it was sent, so its mere presence
        // does not prove delivery.
        replyToLoads(200, `*/assignments/${past.id}/`, { id: past.id, feedbackRequest: { id: '1' } });
        const data = { assignmentId: past.id, listingId: home.id };
        return owner.createPastAssignmentFeedbackRequest({ data });
      },
    ],
    [
      'a request for a review, when there is one that was not sent',
      ({ make, home, sitter: gus }) => {
        const past = make.sit(home, { from: -20, to: -13, sitter: gus });
        replyToLoads(200, `*/assignments/${past.id}/`, { id: past.id, reviewRequest: { id: '1' } });
        return sitter.createPastAssignmentReviewRequest({ data: { assignmentId: past.id } });
      },
    ],
    [
      'a saved search, when another has the same name',
      ({ owner: ada }) => {
        const filters = { wifi: true };
        // Has the same name and includes the wanted `wifi` filter, but adds `pets`. Only a
        // comparison of the complete filters tells it from the refused search.
        ada.savedSearches.push({ id: 'bath', name: 'Bath', filters: { ...filters, pets: 'cat' } });
        return search.createListingsSavedSearch({ data: { name: 'Bath', filters } });
      },
    ],
    [
      'a review, when another has the same text but other ratings',
      ({ make, home, sitter: gus }) => {
        const past = make.sit(home, { from: -20, to: -13, sitter: gus });
        // The text is identical and only `tidy` differs, 5 here against 2 in the refused change.
        make.review(past, { description: 'Lovely', tidy: 5 });
        return owner.createPastAssignmentReview({
          data: { assignmentId: past.id, listingId: home.id, description: 'Lovely', tidy: 2 },
        });
      },
    ],
  ])('%s', async (_what, prepare) => {
    const world = createOwnerAndSitter();
    const client = await world.signIn('owner');
    const change = prepare(world);
    // Refuses changes only. Loads still work, so the checks do get an answer and have to judge it
    // correctly.
    for (const method of ['POST', 'PUT']) control().fail({ method, path: '*', effect: 'refuse' });
    expect(statusOf(await client.request(change))).toBe('FAILURE');
  });
});

test('no delivery check runs after a logout', async () => {
  const { client, share } = await createConfirmedSit();
  const logout = () => {
    // Removes the PUT of the change itself, whose path also contains `/assignments/`, so that
    // anything found at the end was sent after the logout.
    control().requests.clear();
    client.store.dispatch(actions.app.logout());
  };
  loseReplyOnce(logout);
  await share();
  // Gives a wrongly started check time to be sent; without this wait the test could pass too
  // early.
  await client.settled();
  expect(sent('/assignments/')).toEqual([]);
});

test('a change that waits for its delivery check is not sent after a logout', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id, assignmentId: sit.id, listingId: home.id };
  // Holds back the check that precedes the change until `release` is called.
  const release = control().fail({ method: 'GET', path: '*/applications/*', effect: 'stall' });
  // Not awaited here, because it cannot finish while its check is held back. The logout has to
  // fall into that gap.
  const shortlisted = client.request(owner.shortlistOpenAssignmentApplication({ data }));
  await client.perform(actions.app.logout());
  release();
  await shortlisted;
  expect(countRequests('PUT', 'applications')).toBe(0);
});

test('a delivery check runs if the phone goes offline while the change is in flight', async () => {
  const { client, share } = await createConfirmedSit();
  const goOffline = () =>
    client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: false } }));
  // The status changes only once the PUT has left the phone. Unlike a change made while already
  // offline, this one may have arrived, so the check must run although the status says offline.
  loseReplyOnce(goOffline);
  expect(await share()).toBe('SUCCESS');
});

test.each([
  ['is rejected', () => {}],
  ['gets no reply', loseReplyOnce],
])(
  'the text of a decline that %s returns to the message box if another phone has declined before',
  async (_how, loseReply) => {
    const { make, sit, home, owner: ada, sitter: gus, signIn } = createOwnerAndSitter();
    const application = make.application(sit, gus);
    const client = await signIn('owner');
    // Plays the other phone: the server's record is already declined, while this client loaded
    // nothing that says so.
    application.hasOwnerDeclined = true;
    const data = { id: application.id, assignmentId: sit.id, listingId: home.id, message: 'So sorry!' };
    loseReply();
    // Counts as a success because the application is declined as wanted. The message did not come
    // with the decline that the server holds, though, so it must not be lost.
    expect(statusOf(await client.request(owner.declineOpenAssignmentApplication({ data })))).toBe('SUCCESS');
    await client.settled();
    const conversation = { contactType: 'sitter', ownerId: ada.id, sitterId: gus.id } as const;
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('So sorry!');
  },
);

test('the text of a failed decline returns to the message box if another phone declines before the next attempt', async () => {
  const { make, sit, home, owner: ada, sitter: gus, signIn } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id, message: 'So sorry!' };
  const decline = owner.declineOpenAssignmentApplication({ data });
  // The first attempt is refused and not carried out, so the decline that the second attempt finds
  // can only be the one set directly on the record below.
  control().fail({ method: 'PUT', path: '*', effect: 'refuse', status: 500, times: 1 });
  expect(statusOf(await client.request(decline))).toBe('FAILURE');
  application.hasOwnerDeclined = true;
  expect(statusOf(await client.request(decline))).toBe('SUCCESS');
  await client.settled();
  const conversation = { contactType: 'sitter', ownerId: ada.id, sitterId: gus.id } as const;
  expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('So sorry!');
});

test('the text of a second decline returns to the message box if the first had arrived without a reply', async () => {
  const { make, sit, home, owner: ada, sitter: gus, signIn } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id };
  const decline = (message: string) =>
    client.request(owner.declineOpenAssignmentApplication({ data: { ...data, message } }));
  // Breaks the loads of both applications and invitations, for `times` requests each or until the
  // returned function is called.
  const failChecks = (times?: number) => {
    const failures = ['*/applications/*', '*/invitations/*'].map((path) =>
      control().fail({ method: 'GET', path, effect: 'refuse', status: 500, times }),
    );
    return () => {
      for (const stopFailing of failures) stopFailing();
    };
  };
  const stopFailing = failChecks();
  // `carriesOut` makes the server apply the decline before its reply is lost. As the checks fail
  // too, the client can't know that 'So sorry!' has arrived.
  control().fail({ method: 'PUT', path: '*', effect: 'fail', carriesOut: true, times: 1 });
  expect(statusOf(await decline('So sorry!'))).toBe('ERROR');
  await client.request(actions.api.account.load({ forceReload: true }));
  await client.settled();

  stopFailing();
  // Each path fails once more, which spoils the check before the second decline. Its PUT then gets
  // a 500, and the check after that works and finds the application declined.
  failChecks(1);
  control().fail({ method: 'PUT', path: '*', effect: 'refuse', status: 500, times: 1 });
  expect(statusOf(await decline('Next year?'))).toBe('SUCCESS');
  await client.settled();
  const conversation = { contactType: 'sitter', ownerId: ada.id, sitterId: gus.id } as const;
  // The decline on the server is the first one, with its own text, so the second message was not
  // delivered and has to come back.
  expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('Next year?');
});

test('a confirmation whose reply was lost shows its dates in the thread, even if the loaded record is short', async () => {
  const { make, sit, home, owner: ada, sitter: gus, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, gus, { history: ['application-confirmed'] });
  const client = await signIn('sitter');
  await client.request(sitter.loadConversations({ data: { contactId: ada.id } }));
  // Switched on after the conversation was loaded, so that the check for the lost confirmation is
  // what receives the shortened record.
  control().dialect = { records: 'short' };
  loseReplyOnce();
  const data = { id, assignmentId: sit.id, listingId: home.id };
  expect(statusOf(await client.request(sitter.confirmApplication({ data })))).toBe('SUCCESS');
  await client.settled();
  const [newest] = selectors.getSitterConversation(client.state(), ada.id);
  const { startDate, endDate } = sit;
  // The thread entry needs the ids and dates of the sit even though the short record does not
  // supply them.
  expect(newest.body).toMatchObject({
    application: { id, assignmentId: sit.id, listingId: home.id, startDate, endDate },
  });
});

test('new dates whose reply was lost publish their home, even if the loaded record does not name it', async () => {
  const { home, signIn } = createOwnerAndSitter();
  const client = await signIn('owner');
  const [startDate, endDate] = [30, 35].map((day) => control().clock.day(day));
  const open = `/api/v3/owner/listings/${home.id}/assignments/open/`;
  // The dates match the change, so the check recognises it, but nothing in this record says which
  // home it belongs to.
  const results = [{ id: '7', startDate, endDate }];
  loseReplyOnce(() => replyToLoads(200, open, { results }));
  const dates = owner.createListingOpenAssignment({ data: { listingId: home.id, startDate, endDate } });
  expect(statusOf(await client.request(dates))).toBe('SUCCESS');
  await client.settled();
  // The home's id in the path therefore has to come from the data of the action. Comparing the
  // full list also rules out a second publish request.
  expect(sent('/publish/').map(({ path }) => path)).toEqual([`/api/v3/owner/listings/${home.id}/publish/`]);
});

describe('a change that arrives after its timeout', () => {
  /** The next change times out. Returns a function that delivers it to the server after all. */
  function delayOnce() {
    // Kept before the spy is installed; calling `axios.request` inside `delay` would run into the
    // spy again.
    const { request } = axios;
    const sending = jest.spyOn(axios, 'request');
    let arrive = async () => {};
    const delay = async (config: AxiosRequestConfig) => {
      if (config.method !== 'get') {
        // Keeps the request for later and fails at once with the error of a timeout, so the server
        // has seen nothing yet when the client gives up.
        arrive = async () => void (await request(config));
        throw new Error(NO_REPLY_ERROR);
      }
      // `mockImplementationOnce` covers one call, so a GET that passes through has to arm the
      // delay again. The first other request does not, and later ones reach the server normally.
      sending.mockImplementationOnce(delay);
      return request(config);
    };
    sending.mockImplementationOnce(delay);
    // Returns a wrapper because `arrive` is only replaced once the change is sent; returning it
    // directly would hand out the empty function from above.
    return () => arrive();
  }

  test('is not carried out twice', async () => {
    const { owner: ada, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    const arrive = delayOnce();
    const save = search.createListingsSavedSearch({ data: { name: 'Bath', filters: { wifi: true } } });
    expect(statusOf(await client.request(save))).toBe('ERROR');
    // The change reaches the server between the two attempts, so the check of the second one finds
    // it and no second search is created.
    await arrive();
    expect(statusOf(await client.request(save))).toBe('SUCCESS');
    expect(ada.savedSearches).toHaveLength(1);
  });

  test('is shown later', async () => {
    const { home, signIn } = createOwnerAndSitter();
    const client = await signIn('sitter');
    const arrive = delayOnce();
    const { setTimeout: wait } = globalThis;
    // Shortens only the wait of `LOST_REPLY.maxProcessing`, to 100 ms; other delays stay as they
    // are. It calls the saved `wait`, since the global `setTimeout` is about to be replaced by
    // this very function.
    const soon = (run: () => void, ms?: number) => wait(run, ms === LOST_REPLY.maxProcessing ? 100 : ms);
    jest.spyOn(globalThis, 'setTimeout').mockImplementation(soon as typeof setTimeout);
    await client.request(sitter.createFavourite({ data: { id: home.id } }));
    await arrive();
    // The test makes no further request, so the favourite can only appear if the client looks
    // again by itself after the shortened wait.
    await client.until(() => client.state().api.sitter.favourites.results.includes(home.id));
  });
});
