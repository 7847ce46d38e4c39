import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { type Client, delayReplies } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';
import { actions } from '../actions';
import type { ApiAction } from '../actionTypes';
import { invalidateLoads } from './invalidation';

const { createOwnerAndSitter, control, sent } = marketplaceForTests();
const { account, messages, notifications, owner, search, sitter } = actions.api;

/** The sitter has applied for the open dates of the owner's home, and the two have exchanged messages. */
function createWorld() {
  const world = createOwnerAndSitter();
  const { make, sit, home } = world;
  const { id } = make.application(sit, world.sitter);
  return { ...world, application: { id, assignmentId: sit.id, listingId: home.id } };
}
type World = ReturnType<typeof createWorld>;

interface Race {
  side?: 'owner' | 'sitter';
  load: ApiAction;
  path: string;
  change: ApiAction;
}

/** The reply to the load has the data from before the change, but arrives after the change has succeeded. */
async function race(prepare: (world: World) => Race) {
  const world = createWorld();
  const { side = 'owner', load, path, change } = prepare(world);
  const client = await world.signIn(side);
  const release = await delayReplies(
    { client, control },
    { path: `/api/v3/${path}`, effect: 'late' },
    { ...load, forceReload: true },
  );
  const changed = await client.request(change);
  expect(changed?.status).toBe(changed?.apiAction.SUCCESS);
  await release();
  const requests = sent(path).filter((request) => request.path.endsWith(path) && request.method === 'GET');
  return { state: client.state(), world, requestCount: requests.length };
}

test.each<[string, (world: World) => Race, (state: RootState, world: World) => unknown, unknown]>([
  [
    'the account',
    () => ({
      load: account.load(),
      path: 'account/',
      change: account.updateSettings({ data: { firstName: 'Adele' } }),
    }),
    (state) => selectors.getAccountSettings(state).firstName,
    'Adele',
  ],
  [
    'an application',
    ({ application }) => ({
      load: owner.loadOpenAssignmentApplications({ data: application }),
      path: `owner/listings/${application.listingId}/assignments/${application.assignmentId}/applications/`,
      change: owner.shortlistOpenAssignmentApplication({ data: application }),
    }),
    (state, { application }) => selectors.getOwnerApplication(state, application.id).isShortlisted,
    true,
  ],
  [
    'open dates',
    ({ sit, home }) => ({
      load: owner.loadOpenAssignments(),
      path: 'owner/assignments/open/',
      change: owner.pauseOpenAssignment({ data: { id: sit.id, listingId: home.id } }),
    }),
    (state, { sit }) => selectors.getOwnerAssignment(state, sit.id).isReviewing,
    true,
  ],
  [
    'the favourites',
    ({ home }) => ({
      side: 'sitter',
      load: search.loadListingsFavourites({ data: { id: 'favourite' } }),
      path: 'search/listings/favourites/',
      change: sitter.createFavourite({ data: { id: home.id } }),
    }),
    (state) => selectors.getSearchListingsFavourites(state).length,
    1,
  ],
  [
    'the inbox',
    (world) => ({
      load: messages.load(),
      path: 'messages/',
      change: owner.archiveConversations({ data: { contactId: world.sitter.id } }),
    }),
    (state) => selectors.getInboxMessages(state).length,
    0,
  ],
])(
  'a change to %s is not undone by the reply to a load that was in flight',
  async (_name, prepare, read, expected) => {
    const { state, world, requestCount } = await race(prepare);
    expect(read(state, world)).toEqual(expected);
    expect(requestCount).toBe(2);
  },
);

const thread = ({ sitter: { id: contactId } }: World) => ({
  load: owner.loadConversations({ data: { contactId } }),
  path: `owner/conversations/${contactId}/`,
});
const results = { load: search.loadListings(), path: 'search/listings/', side: 'sitter' } as const;

test.each<[string, (world: World) => Race]>([
  [
    'a thread while a message is sent, because the store adds that message',
    (world) => ({
      ...thread(world),
      change: owner.createConversation({ data: { contactId: world.sitter.id, body: 'Hi' } }),
    }),
  ],
  [
    'a thread while it is archived',
    (world) => ({
      ...thread(world),
      change: owner.archiveConversations({ data: { contactId: world.sitter.id } }),
    }),
  ],
  [
    'search results while a favourite is added',
    ({ home }) => ({ ...results, change: sitter.createFavourite({ data: home }) }),
  ],
  [
    'notifications while the app marks one as read by itself',
    ({ owner: { id: reader } }) => {
      const [{ id }] = control().marketplace.notifications.where(({ memberId }) => memberId === reader);
      const change = notifications.acknowledgeNotification({ data: { id } });
      return { load: notifications.load(), path: 'notifications/', change };
    },
  ],
])('a load is not sent again: %s', async (_name, prepare) => {
  expect((await race(prepare)).requestCount).toBe(1);
});

test.each(['refuse', 'fail'] as const)(
  'after a change that ends with "%s", the next visit loads again, because the change may have been carried out',
  async (effect) => {
    const { sit, home, signIn } = createWorld();
    const client = await signIn('owner');
    const path = `/api/v3/owner/listings/${home.id}/assignments/open/${sit.id}/`;
    const visit = () => client.request(owner.loadOpenAssignments());
    await visit();
    expect(await visit()).toBeNull();
    control().fail({ path, effect });
    await client.request(owner.pauseOpenAssignment({ data: { id: sit.id, listingId: home.id } }));
    expect(await visit()).not.toBeNull();
    expect(await visit()).toBeNull();
  },
);

describe('a load that is in flight', () => {
  const visit = owner.loadOpenAssignments();
  const path = '/api/v3/owner/assignments/open/';
  const startLoad = (client: Client) =>
    delayReplies({ client, control }, { path, effect: 'late' }, { ...visit, forceReload: true });

  test('when everything becomes out of date is sent again, and its second reply is valid', async () => {
    const client = await createWorld().signIn('owner');
    const release = await startLoad(client);
    client.store.dispatch(actions.app.reloadAll());
    await release();
    expect(sent(path)).toHaveLength(2);
    expect(await client.request(visit)).toBeNull();
  });

  test('when a push about a message comes is not sent again, and no longer holds back the same load', async () => {
    const client = await createWorld().signIn('owner');
    const release = await startLoad(client);
    invalidateLoads('message');
    await release();
    expect(sent(path)).toHaveLength(1);
    await startLoad(client);
    invalidateLoads('message');
    expect(await client.request(visit)).not.toBeNull();
  });
});
