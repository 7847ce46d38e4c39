/*
 * Runs the load workflows against a test server and checks both the requests they send and the
 * records they leave in the store. `make` creates records on the server, `perform` runs a workflow
 * and `request` sends a single API request. `control().fail`, `delayReplies` and `holdReply` make
 * replies fail or come late. In the tests with late replies the order of steps matters: whether a
 * record is made before or after a request decides which reply can contain it.
 */
import axios from 'axios';
import { actions, actionsSettings, settings } from '../../../actions/actions';
import { createNextPageLoad } from '../../../actions/requests/nextPage';
import { storeReview } from '../../../platform/storeReview';
import { selectors } from '../../../selectors/selectors';
import { type Client, delayReplies } from '../../../testing/client';
import { marketplaceForTests } from '../../../testing/marketplace';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control, start } = marketplaceForTests();

/**
 * A query without `starting_after` asks for a first page, so the queries show where a load has
 * begun.
 */
const queries = (part: string) => sent(part).map(({ query }) => query);
const times = <Made>(count: number, make: (index: number) => Made) =>
  Array.from({ length: count }, (_, index) => make(index));

describe('a list', () => {
  const APPLICATIONS = '*/applications/';

  it('loads page by page, only once if it is requested again meanwhile, and from its first page the next time', async () => {
    const { make, sit, home, sitter, signIn } = createOwnerAndSitter();
    // One more than fits on a page of 100, so that the list needs a second page.
    const ids = times(101, () => make.application(sit, sitter, { message: null }).id);
    const client = await signIn('owner');
    const load = app.owner.loadAssignmentApplications({
      id: sit.id,
      data: { assignmentId: sit.id, listingId: home.id },
    });
    // Keeps the first load running until the second one has been tried.
    const release = control().fail({ path: APPLICATIONS, effect: 'stall' });
    const first = client.perform(load);
    // Ends although the first load is still stalled. If it waited for that load, the test would
    // hang here, because `release` comes later.
    await client.perform(load);
    release();
    await first;
    // The newest application comes first. The first page holds those with index 100 down to 1, so
    // the second continues after `ids[1]` and brings `ids[0]`.
    expect(queries('/applications/')).toEqual([{ limit: '100' }, { limit: '100', starting_after: ids[1] }]);
    expect(selectors.getOwnerAssignmentApplications(client.state(), sit.id)).toHaveLength(101);

    await client.perform(load);
    // The third request has no cursor: a finished list starts again instead of continuing after
    // its last row.
    expect(queries('/applications/')[2]).toEqual({ limit: '100' });
  });

  it('is requested again after news, even while it is still loading', async () => {
    const { make, sit, owner, sitter, signIn } = createOwnerAndSitter();
    const client = await signIn('sitter');
    const load = app.sitter.loadSitterOwnerApplications({ data: { id: owner.id } });
    const path = `/api/v3/sitter/owner/${owner.id}/applications/`;
    const release = await delayReplies({ client, control }, { path, effect: 'late' }, load);
    make.application(sit, sitter);
    // Without this, the load below would end at once, as in the test above, because the first one
    // is still running.
    client.store.dispatch(app.reloadAll());
    // Ends before the old reply is released, so the application must come from a new request. The
    // old reply then must not remove it.
    await client.perform(load);
    await release();
    expect(selectors.getSitterOwnerApplications(client.state(), owner.id)).toHaveLength(1);
  });

  it.each([
    ['a rejection', { effect: 'refuse' }],
    ['a broken connection', { effect: 'fail' }],
    [
      'an empty page that promises more',
      { effect: 'refuse', status: 200, body: { results: [], hasMore: true } },
    ],
    ['a reply that is no list', { effect: 'refuse', status: 200, body: { results: 5, hasMore: true } }],
  ] as const)('can be loaded again after %s', async (_what, failure) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { make, sit, owner, sitter, signIn } = createOwnerAndSitter();
    make.application(sit, sitter);
    const client = await signIn('sitter');
    const load = app.sitter.loadSitterOwnerApplications({ data: { id: owner.id } });
    const stopFailing = control().fail({ path: APPLICATIONS, ...failure });
    await client.perform(load);
    // One request also for the empty page with `hasMore`. Such a page gives no row to continue
    // after, so the load has to stop there.
    expect(sent('/applications/')).toHaveLength(1);
    stopFailing();
    await client.perform(load);
    expect(selectors.getSitterOwnerApplications(client.state(), owner.id)).toHaveLength(1);
  });

  it('fails if its request has failed, without an error message of its own', async () => {
    const { owner, signIn } = createOwnerAndSitter();
    const client = await signIn('sitter');
    const load = app.sitter.loadSitterOwnerApplications({ data: { id: owner.id } });
    control().fail({ path: APPLICATIONS, effect: 'refuse', status: 500, times: 1 });
    // The server refuses just one request, so the first round fails and the second succeeds. The
    // second round also shows that a failure doesn't stick to the load.
    for (const hasFailed of [true, false]) {
      await client.perform(load);
      expect(selectors.app.getProgress(client.state(), load).hasFailed).toBe(hasFailed);
    }
    expect(selectors.app.getApp(client.state()).error.count).toBe(0);
  });

  it('ends even if the same load was dispatched again meanwhile', async () => {
    const { owner, signIn } = createOwnerAndSitter();
    const client = await signIn('sitter');
    const load = app.sitter.loadSitterOwnerApplications({ data: { id: owner.id } });
    client.store.dispatch(load);
    // The copy is a second action for the same load, dispatched before the first has ended. The
    // progress must not stay at running because of it.
    client.store.dispatch({ ...load });
    await client.settled();
    expect(selectors.app.getProgress(client.state(), load)).toMatchObject({ isRunning: false });
  });

  it('can be loaded by the next member after a logout has cancelled its load', async () => {
    const { make, sit, sitter, signIn } = createOwnerAndSitter();
    make.invitation(sit, sitter);
    const client = await signIn('sitter');
    // The load is still waiting for its reply when the logout cancels it. If its lock were left
    // behind, the load after the next sign-in would end without a request, and the list would stay
    // empty.
    const release = control().fail({ path: '*/invitations/', effect: 'stall' });
    client.store.dispatch(app.sitter.loadInvitations());
    await client.perform(app.logout());
    release();
    await client.signIn(sitter.settings.email);
    await client.perform(app.sitter.loadInvitations());
    expect(selectors.getSitterProfileInvitations(client.state())).toHaveLength(1);
  });

  it('of applications with messages loads only further pages for an hour, and then starts again', async () => {
    const { make, sit, sitter, signIn } = createOwnerAndSitter();
    const { id } = make.application(sit, sitter);
    const client = await signIn('sitter');
    // Stores the application on its own. The list hasn't been loaded yet, so its first load must
    // still begin without a cursor.
    await client.perform(app.sitter.loadApplication({ data: { id } }));
    const began = Date.now();
    // Minutes since the start: 0, 59 and 120. The second load comes within an hour of the first
    // and continues after the known row. The third comes 61 minutes after the second, so it begins
    // again.
    for (const minutes of [0, 59, 59 + 61]) {
      jest.spyOn(Date, 'now').mockReturnValue(began + minutes * 60_000);
      await client.perform(app.sitter.loadApplicationsWithMessages());
    }
    expect(queries('/messages/')).toEqual([
      { limit: '25' },
      { limit: '25', starting_after: id },
      { limit: '25' },
    ]);
  });
});

it('loads all open sits of an owner, and all applications of a regular sitter', async () => {
  const { make, home, sitter, profileId, signIn } = createOwnerAndSitter();
  for (let week = 0; week < 30; week += 1) {
    // The sits are a week apart and last three days, for example days 20 to 23 and then 27 to 30,
    // so none of them overlap.
    make.application(make.sit(home, { from: 7 * week + 20, to: 7 * week + 23 }), sitter);
  }
  const client = await signIn('owner');
  await client.request(api.owner.loadOpenAssignments());
  await client.request(api.owner.loadOwnerSitterApplications({ data: { id: profileId } }));
  // The 30 sits made above and the one that `createOwnerAndSitter` has made. That one has no
  // application, hence 30 below.
  expect(selectors.getOwnerOpenAssignments(client.state())).toHaveLength(31);
  expect(selectors.getOwnerSitterApplications(client.state(), profileId)).toHaveLength(30);
});

it('shows after a restart that the owner has declined while the app was closed', async () => {
  const { make, sit, owner, sitter, signIn } = createOwnerAndSitter();
  const application = make.application(sit, sitter);
  const load = app.sitter.loadSitterOwnerApplications({ data: { id: owner.id } });
  await (await signIn('sitter')).perform(load);
  // Changes the record on the server only. Neither client is told about it.
  application.hasOwnerDeclined = true;
  const client = await start();
  await client.open();
  const [storedApplication] = selectors.getSitterOwnerApplications(client.state(), owner.id);
  // Still the old value, which shows that the application was restored from the device. The load
  // must replace it although a copy is there.
  expect(storedApplication.hasOwnerDeclined).toBe(false);
  await client.perform(load);
  expect(selectors.getSitterOwnerApplications(client.state(), owner.id)).toMatchObject([
    { hasOwnerDeclined: true },
  ]);
});

it('loads an invitation that was requested as an application, and the reverse, with a second request', async () => {
  const { make, sit, home, sitter, newSitter, signIn } = createOwnerAndSitter();
  const invitation = make.invitation(sit, sitter);
  const application = make.application(sit, newSitter('Ida Finch'));
  const statuses = () =>
    control()
      .requests.entries()
      .map(({ status }) => status);

  const owner = await signIn('owner');
  const at = (id: string) => ({ data: { id, assignmentId: sit.id, listingId: home.id } });
  await owner.perform(app.owner.loadApplication(at(invitation.id)));
  await owner.perform(app.owner.loadInvitation(at(application.id)));
  await owner.perform(app.owner.loadApplication(at(application.id)));
  // Each of the first two loads tries the wrong kind first, gets 404 and finds the record with its
  // second request. The last load asks for the right kind at once and needs only one.
  expect(statuses()).toEqual([404, 200, 404, 200, 200]);
  expect(selectors.getOwnerApplication(owner.state(), invitation.id)).toMatchObject({ isInvited: true });

  await owner.perform(app.logout());
  const invited = await signIn('sitter');
  await invited.perform(app.sitter.loadApplication({ data: { id: invitation.id } }));
  expect(statuses()).toEqual([404, 200]);

  // The server now reports a missing record with status 200 instead of 404. The failed first try
  // must not show an error message in that case either.
  control().dialect = { missingStatus: 200 };
  await invited.perform(app.sitter.loadApplication({ data: { id: invitation.id } }));
  expect(invited.state().app.app.error.count).toBe(0);
});

describe.each(['owner', 'sitter'] as const)('past sits of the %s', (side) => {
  const PAST = '/confirmed/past/';

  it('continue after the earliest one that is loaded', async () => {
    const { make, home, sitter, signIn } = createOwnerAndSitter();
    const client = await signIn(side);
    // Made after the sign-in. The second sit began 30 days ago and is the earlier one, so its id
    // is the cursor in the second query.
    const sits = [-10, -30].map((from) => make.sit(home, { from, to: from + 5, sitter }));
    await client.perform(app[side].loadPastAssignments());
    await client.perform(app[side].loadPastAssignments());
    expect(queries(PAST)).toEqual([
      { limit: '100' },
      { limit: '100', starting_after: sits[1].id, order_by: '-start_date' },
    ]);
  });

  it('load completely, even if one of them was loaded separately before', async () => {
    const { make, home, sitter, signIn } = createOwnerAndSitter();
    const sits = times(30, (index) =>
      make.sit(home, { from: -10 * index - 10, to: -10 * index - 5, sitter }),
    );
    const client = await signIn(side);
    await client.request(api[side].loadPastAssignments());
    const data = { id: sits[29].id, assignmentId: sits[29].id, listingId: home.id };
    // Stores the earliest sit, which began 300 days ago, apart from the first page. If paging
    // continued after this one, the sits between it and that page would stay missing.
    await client.request(api[side].loadAssignment({ data, forceReload: true }));
    await client.perform(app[side].loadPastAssignments());
    const getSits =
      side === 'owner' ? selectors.getOwnerPastAssignments : selectors.getSitterProfilePastAssignments;
    expect(getSits(client.state()).map(({ id }) => id)).toEqual(sits.map(({ id }) => id));
  });

  it('are not loaded again while the last reply is valid', async () => {
    const client = await createOwnerAndSitter().signIn(side);
    const loadRecent = () => client.perform(app[side].loadRecentPastAssignments());
    // Only the first request is refused. A refused reply isn't a valid one, so the next call has
    // to send a request again.
    control().fail({ path: `*${PAST}`, effect: 'refuse', times: 1 });
    await loadRecent();
    // Two calls at the same time share one request. The second must not end before the reply is
    // there, which the check of the status proves.
    await Promise.all([loadRecent(), loadRecent().then(() => expect(sent(PAST)[1].status).toBe(200))]);
    await loadRecent();
    // Four calls have sent two requests: the refused one and the shared one. The last call found a
    // valid reply.
    expect(queries(PAST)).toEqual([{ limit: '20' }, { limit: '20' }]);
  });
});

it('asks a member who has rated a recent sit well to review the app', async () => {
  const { make, home, sitter, signIn } = createOwnerAndSitter();
  make.review(make.sit(home, { from: -20, to: -10, sitter }));
  const client = await signIn('owner');
  client.store.dispatch(app.settings.incrementUserAuthenticatedCount());
  const ask = jest.spyOn(storeReview, 'request').mockResolvedValue();
  const wait = setTimeout;
  // Skips the workflow's pause of 30 seconds. Other timers keep their time, and `wait` holds the
  // real function because the global one is replaced.
  const skipPause = (then: () => void, ms: number) => wait(then, ms === 30_000 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(skipPause as typeof setTimeout);
  await client.perform(app.requestAppReviewPopup());
  expect(ask).toHaveBeenCalledTimes(1);
});

// Two ways in which an earlier answer could hide the new sit: 31 seconds have passed without a
// request for the sits, or they were requested just before the sit was confirmed.
it.each([
  ['for the first time, long after the start', false, 31_000],
  ['again', true, 0],
])(
  'finds a sit that was confirmed on another device if the sits are requested %s',
  async (_when, isKnown, passed) => {
    const pair = createOwnerAndSitter();
    const client = await pair.signIn('sitter');
    // This reply doesn't contain the sit, which is made afterwards. The load below must not be
    // content with it.
    if (isKnown) await client.perform(app.sitter.loadConfirmedAssignments());
    pair.make.sit(pair.home, { from: 30, to: 35, sitter: pair.sitter });
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + passed);
    await client.perform(app.sitter.loadConfirmedAssignments());
    expect(selectors.app.getSitterHasEverHadAConfirmedAssignment(client.state())).toBe(true);
  },
);

it('finds a sit that was confirmed while the past sits were loading', async () => {
  const { make, home, sitter, signIn } = createOwnerAndSitter();
  const client = await signIn('sitter');
  const load = app.sitter.loadConfirmedAssignments({ forceReload: true });
  const path = '/api/v3/sitter/assignments/confirmed/past/';
  // Holds back the past sits, which are requested after the confirmed ones. The load has therefore
  // already received a list of confirmed sits without the new one.
  const release = await delayReplies({ client, control }, { path }, load);
  make.sit(home, { from: 30, to: 35, sitter });
  // Makes the running load out of date. The next one then asks for the confirmed sits again
  // instead of leaving the work to it.
  client.store.dispatch(app.reloadAll());
  await client.perform(load);
  await release();
  expect(selectors.app.getSitterHasEverHadAConfirmedAssignment(client.state())).toBe(true);
});

it("loads a sitter's past sits after the confirmed ones, unless those fail", async () => {
  const client = await createOwnerAndSitter().signIn('sitter');
  // The pattern ends with `/confirmed/`, so it doesn't match the past sits.
  control().fail({ path: '*/confirmed/', effect: 'refuse', times: 1 });
  const refresh = app.sitter.loadConfirmedAssignments({ forceReload: true });
  await client.perform(refresh);
  await client.perform(refresh);
  // The first refresh stops after the refused request. The second one gets the confirmed sits and
  // goes on to the past ones.
  expect(sent('/confirmed/').map(({ path }) => path.split('/').at(-2))).toEqual([
    'confirmed',
    'confirmed',
    'past',
  ]);
});

it("loads the photos of a listing's other pets if one load fails, and doesn't reload valid ones", async () => {
  const { home, signIn } = createOwnerAndSitter();
  const client = await signIn('owner');
  const load = async (forceReload?: boolean) => {
    control().requests.clear();
    await client.perform(app.owner.loadListing({ data: { id: home.id }, forceReload }));
    // Returns what follows the listing's own path: an empty string for the listing itself, and
    // `pets/<id>/photos/` for a pet.
    return sent('/listings/').map(({ path }) => path.split(`/listings/${home.id}/`)[1]);
  };
  const [cat, dog] = home.pets.map(({ id }) => `pets/${id}/photos/`);
  control().fail({ path: `*/${cat}`, effect: 'refuse', status: 500, times: 1 });
  const hasLastTryFailed = () =>
    selectors.app.hasLastTryFailed(client.state(), app.owner.loadListing({ data: { id: home.id } }));
  // The listing is stored already, so only photos are requested. The cat's fail, the dog's load
  // all the same, and the action as a whole counts as failed.
  expect([await load(), hasLastTryFailed()]).toEqual([[cat, dog], true]);
  // The forced reload applies to the listing but not to the photos. The dog's are still valid, so
  // only the cat's are requested again.
  expect([await load(true), hasLastTryFailed()]).toEqual([['', cat], false]);
  expect(await load()).toEqual([]);
  control().fail({ path: `*/listings/${home.id}/`, effect: 'refuse' });
  // Without the listing no photos are requested, even though an older copy of it is stored.
  expect(await load(true)).toEqual(['']);
});

it("gives the sitter a pet's vet, both with the listing and with the list of its pets", async () => {
  const { home, signIn } = createOwnerAndSitter();
  const veterinaryInformation = { name: 'Old Mill', phoneNumber: '01225 000000' };
  home.pets[0].details = { veterinaryInformation };
  const client = await signIn('sitter');
  const data = { id: home.id };
  await client.request(actions.api.search.loadListing({ data }));
  await client.request(actions.api.sitter.loadSitterOwnerListingPets({ data }));
  // The two selectors read what the two requests above have stored, so both replies have to be
  // converted in the same way.
  for (const getPets of [selectors.getSearchListingPets, selectors.getSitterOwnerListingPets]) {
    expect(getPets(client.state(), home.id)?.[0].veterinaryInformation).toEqual(veterinaryInformation);
  }
});

describe('a thread', () => {
  it('shows that the contact has read the member’s message, even if nobody has written since', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    make.message(owner, sitter, { by: 'sitter', body: 'Hello' });
    const { id } = make.message(owner, sitter, { by: 'owner', body: 'Welcome' });
    const client = await signIn('owner');
    const newest = async () => {
      await client.perform(app.owner.refreshConversation({ data: { contactId: sitter.id } }));
      return selectors.getOwnerConversation(client.state(), sitter.id)[0];
    };
    expect(await newest()).toMatchObject({ id, isRead: false });
    // Changes messages that the app already has and adds none. A refresh that asked only for newer
    // messages would miss this.
    for (const message of control().marketplace.messagesBetween(owner.id, sitter.id)) message.isRead = true;
    expect(await newest()).toMatchObject({ id, isRead: true });
  });

  it('that has only the member’s own unread messages keeps its earlier pages when it reloads', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    // The ages run from 90 down to 51 minutes, so the message with index 39 is the newest.
    times(40, (index) =>
      make.message(owner, sitter, { by: 'owner', body: `${index}`, minutesAgo: 90 - index }),
    );
    const client = await signIn('owner');
    const load = api.owner.loadConversations({ data: { contactId: sitter.id } });
    await client.request(load);
    const thread = () => selectors.getOwnerConversation(client.state(), sitter.id);
    // Continues after the oldest message of the first page, so that the thread consists of two
    // pages before it is refreshed.
    await client.request(createNextPageLoad(load, thread().at(-1)?.id ?? ''));
    const [newest] = control().marketplace.messagesBetween(owner.id, sitter.id);
    newest.isRead = true;
    await client.perform(app.owner.refreshConversation({ data: { contactId: sitter.id } }));
    // The refresh has updated the newest message and kept the second page. Replacing the thread
    // with the new first page would leave fewer than 40.
    expect([thread().length, thread()[0].isRead]).toEqual([40, true]);
  });

  const loadNew = async (client: Client, contactId: string) => {
    await client.perform(app.owner.loadNewConversation({ data: { contactId } }));
    await client.settled();
  };
  const bodies = (client: Client, contactId: string) =>
    selectors.getOwnerConversation(client.state(), contactId).map(({ body }) => body);

  it('loads in parallel with another one, and both are complete', async () => {
    const { make, owner, sitter, newSitter, signIn } = createOwnerAndSitter();
    const contacts = [sitter, newSitter('Ida Finch')];
    const client = await signIn('owner');
    for (const contact of contacts) {
      // Loading one old message first makes the thread known. The 210 that follow are newer and
      // count as new messages, which take more than one page.
      make.message(owner, contact, { by: 'sitter', body: '0', minutesAgo: 500 });
      await loadNew(client, contact.id);
      times(210, (index) =>
        make.message(owner, contact, { by: 'sitter', body: `${index + 1}`, minutesAgo: 400 - index }),
      );
    }
    expect(queries('/conversations/')).toEqual([{}, {}]);
    await Promise.all(contacts.map(({ id }) => loadNew(client, id)));
    // Newest first, from 210 down to the old message 0. A gap or a repeated message would show, as
    // would a thread that has stopped because the other one was loading.
    for (const { id } of contacts)
      expect(bodies(client, id)).toEqual(times(211, (index) => `${210 - index}`));
  });

  it('counts as failed if a further page of new messages fails', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    make.message(owner, sitter, { by: 'sitter', body: '0', minutesAgo: 500 });
    await loadNew(client, sitter.id);
    // Enough new messages to need a further page.
    times(110, (index) =>
      make.message(owner, sitter, { by: 'sitter', body: `${index}`, minutesAgo: 400 - index }),
    );
    // Taken before the spy is set. Otherwise the first mocked call would call the mock itself.
    const { request } = axios;
    // The first page gets through, and the request for the second one fails.
    jest
      .spyOn(axios, 'request')
      .mockImplementationOnce(request)
      .mockRejectedValueOnce(new Error('Network Error'));
    const action = app.owner.loadNewConversation({ data: { contactId: sitter.id, shadowUpdate: false } });
    await client.perform(action);
    // One page has arrived, but the thread is incomplete, so the action has to end with an error.
    expect(client.seen.map(({ type }) => type)).toContain(action.statuses.ERROR);
  });

  it('adds what the contact wrote just before the member’s own message, and keeps a photo that is uploading', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 9 });
    const client = await signIn('owner');
    const photo = { id: '77', type: 'message-photo', body: 'photo', uploading: true, recipientId: sitter.id };
    // Adds a photo that exists only in the app. The server's replies don't contain it, so a load
    // must not take its absence as a reason to drop it.
    client.store.dispatch({ type: actionsSettings.app.owner.createConversation.REQUEST, data: photo });
    await loadNew(client, sitter.id);
    // The app isn't told about this message, and the member's own one below is newer. If the next
    // load asked only for what came after "Hi", it would skip this message.
    make.message(owner, sitter, { by: 'sitter', body: 'Are you there?', minutesAgo: 1 });
    await client.request(api.owner.createConversation({ data: { contactId: sitter.id, body: 'Hi' } }));
    await loadNew(client, sitter.id);
    expect(bodies(client, sitter.id)).toEqual(['photo', 'Hi', 'Are you there?', 'Hello']);
  });

  /**
   * The server replies to the next request at once, but the app gets the reply only when the returned function is
   * called.
   */
  function holdReply(sendRequest: () => void) {
    // The real function, kept because the mock has to call it.
    const send = axios.request;
    return new Promise<() => void>((onReply) => {
      jest.spyOn(axios, 'request').mockImplementationOnce(async (config) => {
        // The server's answer is complete here, before the caller goes on. Records made after
        // `holdReply` has resolved are therefore not in it.
        const reply = await send(config);
        // Resolves the outer promise with the function that ends this wait, so the caller decides
        // when the app gets the reply.
        await new Promise<void>((release) => onReply(release));
        return reply;
      });
      sendRequest();
    });
  }

  it.each([
    ['newer messages', true],
    ['its first page', false],
  ])('misses no message that comes while the reply with %s is in flight', async (_what, wasLoaded) => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 9 });
    const client = await signIn('owner');
    const data = { contactId: sitter.id };
    if (wasLoaded) await loadNew(client, sitter.id);
    // The reply that is held back has been made before the message below, so it can't contain it.
    const release = await holdReply(() => client.store.dispatch(app.owner.loadNewConversation({ data })));
    make.message(owner, sitter, { by: 'sitter', body: 'Are you there?' });
    await client.perform(app.owner.refreshConversation({ data }));
    const refreshed = bodies(client, sitter.id);
    release();
    await client.settled();
    // The thread must be complete after the refresh, and must stay so when the older reply arrives
    // last.
    expect([refreshed, bodies(client, sitter.id)]).toEqual(Array(2).fill(['Are you there?', 'Hello']));
    // The held request and the refresh make two. With `wasLoaded`, the load before them is the
    // third.
    expect(sent('/conversations/')).toHaveLength(wasLoaded ? 3 : 2);
  });

  it.each([
    ['the sit alone', api.owner.loadAssignment, 'applicant'],
    ['the open sits', api.owner.loadOpenAssignments, 'applicant'],
    ['the confirmed sits', api.owner.loadConfirmedAssignments, 'sitter'],
    ['the past sits', api.owner.loadPastAssignments, 'former sitter'],
  ])(
    'on screen resets the count of new messages that a late reply with %s brings',
    async (_what, load, role) => {
      const { make, home, owner, sit: openSit, sitter, signIn, showThread } = createOwnerAndSitter();
      // The sit of a former sitter ran from 9 to 5 days ago. That of a confirmed sitter runs from
      // day 9 to day 12.
      const isPast = role === 'former sitter';
      const sit =
        role === 'applicant'
          ? openSit
          : make.sit(home, { from: isPast ? -9 : 9, to: isPast ? -5 : 12, sitter });
      // An application brings a new message of its own. In the other roles one has to be written,
      // or the count would be 0 from the beginning.
      if (role === 'applicant') make.application(sit, sitter);
      else make.message(owner, sitter, { by: 'sitter', body: 'Hello' });
      const client = await signIn('owner');
      showThread(client, 'owner');
      const data = { id: sit.id };
      // This reply was made before the thread is read below, so it still counts the message as
      // new.
      const release = await holdReply(() => client.store.dispatch(load({ data, forceReload: true })));
      await client.perform(app.owner.refreshConversation({ data: { contactId: sitter.id } }));
      release();
      await client.settled();
      // The late reply must not bring the old count back, because the owner has the thread on
      // screen and has loaded it since.
      expect(selectors.getOwnerAssignment(client.state(), sit.id)).toMatchObject({
        id: sit.id,
        newMessagesCount: 0,
      });
    },
  );

  it('on screen does not clear the sit’s count of new messages if it has failed to load', async () => {
    const { make, sit, sitter, profileId, signIn, showThread } = createOwnerAndSitter();
    make.application(sit, sitter);
    const client = await signIn('owner');
    showThread(client, 'owner');
    // The thread is open but can't load, so the owner hasn't seen the message.
    control().fail({ path: '*/conversations/*', effect: 'refuse', status: 503 });
    await client.perform(app.owner.refreshConversation({ data: { contactId: sitter.id } }));
    await client.request(api.owner.loadOwnerSitterApplications({ data: { id: profileId } }));
    await client.request(api.owner.loadAssignment({ data: { id: sit.id }, forceReload: true }));
    await client.settled();
    // The application's own message is still unread, so the count from the server has to stay.
    expect(selectors.getOwnerAssignment(client.state(), sit.id).newMessagesCount).toBe(1);
  });

  it('keeps a message that the member has sent while the first page was in flight', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 9 });
    const client = await signIn('owner');
    const data = { contactId: sitter.id };
    // The first page is made before "Hi" is sent, so it contains only "Hello". When it arrives, it
    // has to be merged with the stored message and not replace it.
    const release = await holdReply(() => client.store.dispatch(app.owner.loadNewConversation({ data })));
    await client.request(api.owner.createConversation({ data: { ...data, body: 'Hi' } }));
    release();
    await client.settled();
    expect(bodies(client, sitter.id)).toEqual(['Hi', 'Hello']);
  });

  it('loads its latest page if only messages older than the member’s own were loaded', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 9 });
    const client = await signIn('owner');
    const data = { contactId: sitter.id };
    // The thread now has one stored message, although its first page has not been loaded.
    await client.request(api.owner.createConversation({ data: { ...data, body: 'Hi' } }));
    const [{ id }] = selectors.getOwnerConversation(client.state(), sitter.id);
    // Loads what is older than "Hi". The thread then looks filled, but its latest page is still
    // unknown.
    await client.request(createNextPageLoad(api.owner.loadConversations({ data }), id));
    make.message(owner, sitter, { by: 'sitter', body: 'Are you there?' });
    await loadNew(client, sitter.id);
    expect(bodies(client, sitter.id)).toEqual(['Are you there?', 'Hi', 'Hello']);
  });

  it('is refreshed without showing progress', async () => {
    const { make, owner, sitter, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    // The first round loads a thread that isn't stored yet, and the second one refreshes a stored
    // thread.
    for (const body of ['One', 'Two']) {
      make.message(owner, sitter, { by: 'sitter', body });
      await client.perform(app.owner.refreshConversation({ data: { contactId: sitter.id } }));
      expect(bodies(client, sitter.id)[0]).toBe(body);
    }
    const withoutProgress = { action: { shadowUpdate: true } };
    // `toMatchObject` also compares the length of the list, so this allows exactly one request for
    // each round, both without progress.
    expect(client.dispatched({ type: settings.owner.loadConversations.REQUESTED })).toMatchObject([
      withoutProgress,
      withoutProgress,
    ]);
  });
});
