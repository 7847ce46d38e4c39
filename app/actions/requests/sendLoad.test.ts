/*
 * Loads an owner's open assignments from a simulated server that answers with bare pages, and
 * checks that all rows arrive and which requests that took.
 */
import { marketplaceForTests } from '../../testing/marketplace';
import { actions } from '../actions';

const { createOwnerAndSitter, sent, control } = marketplaceForTests();

test.each([
  ['a short list with one request', 2, [undefined]],
  ['a long list with two requests', 30, [undefined, '100']],
])('loads all rows of %s, although no page says that more follow', async (_name, length, limits) => {
  const { make, home, signIn } = createOwnerAndSitter();
  const client = await signIn('owner');
  // Starts at 1 because the setup already brings one open assignment: 29 more make 30.
  for (let nth = 1; nth < length; nth += 1) make.sit(home, { from: 20 + nth, to: 20 + nth });
  control().dialect = { pages: 'bare' };
  const done = await client.request(
    actions.api.owner.loadListingOpenAssignments({ data: { listingId: home.id } }),
  );
  expect(done?.data).toMatchObject({ results: { length }, hasMore: false });
  // Only the follow-up request sets a limit.
  expect(sent('/open/').map(({ query }) => query.limit)).toEqual(limits);
});
