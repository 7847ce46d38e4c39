import { marketplaceForTests } from '../../testing/marketplace';
import { actions } from '../actions';

const { createOwnerAndSitter, sent, control } = marketplaceForTests();

test.each([
  ['a short one with one request', 2, [undefined]],
  ['a long one with few', 30, [undefined, '100']],
])(
  'a list that is shown whole comes whole, %s, though no page tells of others',
  async (_how, length, limits) => {
    const { make, home, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    for (let nth = 1; nth < length; nth += 1) make.sit(home, { from: 20 + nth, to: 20 + nth });
    control().dialect = { pages: 'bare' };
    const done = await client.request(
      actions.api.owner.loadListingOpenAssignments({ data: { listingId: home.id } }),
    );
    expect(done?.data).toMatchObject({ results: { length }, hasMore: false });
    expect(sent('/open/').map(({ query }) => query.limit)).toEqual(limits);
  },
);
