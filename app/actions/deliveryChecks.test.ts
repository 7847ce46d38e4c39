import { marketplaceForTests } from '../testing/marketplace';
import { actions } from './actions';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { owner, sitter } = actions.api;

test.each([
  ['owner', 'feedback', owner.updatePastAssignmentFeedback],
  ['sitter', 'review', sitter.updatePastAssignmentReview],
] as const)(
  'a reply of the %s that has only spaces, and that the server rejects, doesn’t count as sent',
  async (side, kind, update) => {
    const pair = createOwnerAndSitter();
    const sit = pair.make.sit(pair.home, { from: -20, to: -13, sitter: pair.sitter });
    pair.make[kind](sit);
    const client = await pair.signIn(side);
    control().fail({ method: 'PUT', path: `*/${kind}/`, effect: 'refuse', status: 400 });
    const data = { assignmentId: sit.id, listingId: pair.home.id, reply: '  ' };
    expect(await client.request(update({ data }))).toMatchObject({ statusCode: 400 });
  },
);
