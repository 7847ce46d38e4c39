import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { delayReplies } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';
import { actions } from '../actions';
import type { ApiAction } from '../actionTypes';

const { createOwnerAndSitter, control, sent } = marketplaceForTests();
const { account, messages, notifications, owner, search, sitter } = actions.api;

/** Gus has applied for the open dates of Ada's home, and the two have talked. */
function begin() {
  const world = createOwnerAndSitter();
  const { make, sit, home } = world;
  const { id } = make.application(sit, world.sitter);
  return { ...world, application: { id, assignmentId: sit.id, listingId: home.id } };
}
type World = ReturnType<typeof begin>;

interface Race {
  side?: 'owner' | 'sitter';
  load: ApiAction;
  path: string;
  change: ApiAction;
}

/** The load is answered from what the server had before the change, but arrives after the change has succeeded. */
async function race(prepare: (world: World) => Race) {
  const world = begin();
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
  const asked = sent(path).filter((request) => request.path.endsWith(path) && request.method === 'GET');
  return { state: client.state(), world, asked: asked.length };
}

test.each<[string, (world: World) => Race, (state: RootState, world: World) => unknown, unknown]>([
  [
    'their account',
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
    'the dates of a list',
    ({ sit, home }) => ({
      load: owner.loadOpenAssignments(),
      path: 'owner/assignments/open/',
      change: owner.pauseOpenAssignment({ data: { id: sit.id, listingId: home.id } }),
    }),
    (state, { sit }) => selectors.getOwnerAssignment(state, sit.id).isReviewing,
    true,
  ],
  [
    'their favourites',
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
])('nobody sees %s as it was before their change', async (_name, prepare, read, expected) => {
  const { state, world, asked } = await race(prepare);
  expect(read(state, world)).toEqual(expected);
  expect(asked).toBe(2);
});

const thread = ({ sitter: { id: contactId } }: World) => ({
  load: owner.loadConversations({ data: { contactId } }),
  path: `owner/conversations/${contactId}/`,
});
const results = { load: search.loadListings(), path: 'search/listings/', side: 'sitter' } as const;

test.each<[string, (world: World) => Race]>([
  [
    'a thread behind a text, which it takes in by itself',
    (world) => ({
      ...thread(world),
      change: owner.createConversation({ data: { contactId: world.sitter.id, body: 'Hi' } }),
    }),
  ],
  [
    'a thread behind a change of the inbox',
    (world) => ({
      ...thread(world),
      change: owner.archiveConversations({ data: { contactId: world.sitter.id } }),
    }),
  ],
  ['results behind a heart', ({ home }) => ({ ...results, change: sitter.createFavourite({ data: home }) })],
  [
    'what is loaded while the app changes something by itself',
    ({ owner: { id: reader } }) => {
      const [{ id }] = control().marketplace.notifications.where(({ memberId }) => memberId === reader);
      const change = notifications.acknowledgeNotification({ data: { id } });
      return { load: notifications.load(), path: 'notifications/', change };
    },
  ],
])('%s is not asked for again', async (_name, prepare) => {
  expect((await race(prepare)).asked).toBe(1);
});

test.each(['refuse', 'fail'] as const)(
  'after a change that ends with "%s" the next visit asks again: it may have been carried out',
  async (effect) => {
    const { sit, home, signIn } = begin();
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
