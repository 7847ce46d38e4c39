/*
 * Sends real requests through the sagas and reducers to a sandbox server, and checks the `api`
 * tree that they produce. The tests share one sandbox, but `signIn` gives each its own store and
 * session. Each test loads records in a fixed order, because later requests use ids from earlier
 * replies or check that a reload keeps what was stored before.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { type Sandbox, startSandbox } from '../../../sandbox/start';
import { PASSWORD } from '../../../sandbox/worlds/builders';
import { actions } from '../../actions/actions';
import type { ApiAction } from '../../actions/actionTypes';
import { request } from '../../actions/requests/request';
import { watchApiRequests } from '../../actions/requests/watchApiRequests';
import { ApiConfig } from '../../config/ApiConfig';
import { createRootReducer } from '../root';

const { owner, session, sitter } = actions.api;

let sandbox: Sandbox;
// The address is known only once the sandbox has started, so `siteUrl` has to be set here, before
// a test sends its first request.
beforeAll(async () => {
  sandbox = await startSandbox();
  ApiConfig.siteUrl = sandbox.url;
});
afterAll(() => sandbox.close());

/** Signs a member in. The returned function sends requests, fails if one isn't successful, and returns the `api` tree. */
async function signIn(username: string) {
  const sagas = createSagaMiddleware();
  // The store has to be created before `sagas.run`, because the middleware refuses to run a saga
  // until it is mounted.
  const store = createStore(createRootReducer({}, true), applyMiddleware(sagas));
  sagas.run(watchApiRequests);
  const sendAll = async (...requests: ApiAction[]) => {
    for (const action of requests) {
      // Waits for each request to finish before the next starts, so that a request can rely on
      // what the previous ones stored.
      const done = await sagas
        .run(function* () {
          return yield* call(request, action);
        } as Saga)
        .toPromise();
      // This also fails if the saga returns nothing.
      expect(done?.status).toContain('SUCCESS');
    }
    return store.getState().api;
  };
  // The sign-in uses the same store as the requests that follow, so they run with its session.
  await sendAll(session.create({ data: { username, password: PASSWORD } }));
  return sendAll;
}

test("all ids in an owner's lists and groups have records, also after reloads", async () => {
  const sendAll = await signIn('owner@example.com');
  const first = await sendAll(
    owner.loadListings(),
    owner.loadOpenAssignments(),
    owner.loadConfirmedAssignments(),
  );
  const [listingId] = Object.keys(first.owner.listings.data);
  const [assignmentId] = first.owner.openAssignments.results;
  // The ids are sent as a pair, so the first open sit is taken to belong to the first listing.
  const ofSit = { data: { listingId, assignmentId } };
  const ofListing = { data: { listingId } };
  // The order matters: the groups and the guide are loaded first, and the forced reloads of the
  // listing and the sit come after them.
  const loaded = await sendAll(
    owner.loadOpenAssignmentApplications(ofSit),
    owner.loadOpenAssignmentInvitations(ofSit),
    owner.loadWelcomeGuide(ofListing),
    owner.loadListing({ data: { id: listingId }, forceReload: true }),
    owner.loadAssignment({ data: { id: assignmentId }, forceReload: true }),
  );
  const { applications, assignments, confirmedAssignments, listings } = loaded.owner;
  // The guide was stored before the listing was reloaded, so this fails if the reload loses it.
  expect(listings.data[listingId].welcomeGuide).toBeDefined();

  const confirmed = Object.values(confirmedAssignments.results).flat();
  // Without this check the loop below would pass on an empty list.
  expect(confirmed.length).toBeGreaterThan(2);
  for (const id of confirmed) {
    expect(assignments.data[id]).toMatchObject({ listingId, sitterName: expect.any(String) });
  }
  const groups = assignments.data[assignmentId].applications;
  expect(groups?.allApplications.length).toBeGreaterThan(2);
  for (const id of groups?.allApplications ?? []) {
    expect(applications.data[id]).toMatchObject({ assignmentId, sitterName: expect.any(String) });
  }
});

test("loading a sitter's applications and sits stores the latest message with each owner, and a sent message replaces it", async () => {
  const sendAll = await signIn('sitter@example.com');
  const { sitter: tree } = await sendAll(
    sitter.loadApplications(),
    sitter.loadInvitations(),
    sitter.loadConfirmedAssignments(),
  );
  const ids = [...tree.applications.results, ...tree.invitations.results];
  expect(ids.length).toBeGreaterThan(2);
  const records = [
    ...ids.map((id) => tree.applications.data[id]),
    ...(tree.confirmedAssignments.results ?? []).map((id) => tree.assignments[id]),
  ].filter(({ lastMessage }) => lastMessage);
  // Not every record has a message, so this makes sure that enough are left after the filter for
  // the loop to prove something.
  expect(records.length).toBeGreaterThan(2);
  for (const { ownerId = '' } of records) expect(tree.owner.messages[ownerId]).toHaveProperty('sendDate');

  const [{ ownerId = '' }] = records;
  const contact = { contactId: ownerId, recipientId: ownerId, ownerId, listingId: records[0].listingId };
  const send = (body: string) => sitter.createConversation({ data: { ...contact, body }, forceReload: true });
  // One stored message is loaded first, so the two sent ones have to be placed before it, the
  // newest at the top.
  const { sitter: after } = await sendAll(
    sitter.loadConversations({ data: { contactId: ownerId }, filters: { limit: 1 } }),
    send('one'),
    send('two'),
  );
  const bodies = after.conversations[ownerId].results.map(({ body }) => body);
  expect(bodies.slice(0, 2)).toEqual(['two', 'one']);
  // The second message must also have replaced the first as the latest one with this owner.
  expect(after.owner.messages[ownerId]).toMatchObject({ body: 'two', sentBy: 'me' });
});

test('a home or profile that is loaded again unchanged stays the same object, so that its page does not re-render', async () => {
  const sendAll = await signIn('combined@example.com');
  const { listings, profiles } = sandbox.control.marketplace;
  const load = () =>
    sendAll(
      actions.api.search.loadListing({ data: { id: listings.all()[0].id }, forceReload: true }),
      actions.api.search.loadProfile({ data: { id: profiles.all()[0].id }, forceReload: true }),
    );
  const { listing, profile } = (await load()).search;
  const again = (await load()).search;
  // `toBe` compares identity. `toEqual` would also accept an equal copy, which is what this test
  // has to rule out.
  expect(again.listing).toBe(listing);
  expect(again.profile).toBe(profile);
});
